namespace Grimlet.Game;

/// <summary>A ring of light that spreads from the hero, and then a dome over the hero's place.</summary>
public sealed class HolyAngelSkill2Act : CooldownAct
{
    /// <summary>The ring.</summary>
    [Tunable] public Template BulletNode = null!;

    /// <summary>The dome.</summary>
    [Tunable] public Template CoverNode = null!;

    /// <summary>Seconds that the skill lasts.</summary>
    [Tunable] private float m_AnimTime = 2.1f;

    /// <summary>When the dome appears.</summary>
    [Tunable] private float m_Skill2Time = 2f;

    /// <summary>When the pet goes back to its standing clip.</summary>
    [Tunable] private float m_Skill3Time = 4f;

    private Node? m_Cover;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Second;

    public override void StartSkill()
    {
        base.StartSkill();
        m_Pet.PlayAnim(GameConstVal.Skill02);
        if (FaceRandomMonster() is not null)
            NewBullet<HolyAngelSuperBullet>(BulletNode).Init(m_Damage, m_Pet.GetPlayer().Node, 0f, 0f, 0f);
    }

    public override void MUpdate()
    {
        AdvanceAimed();
        if (m_CurTime > m_Skill2Time && !m_Cover.IsAlive())
            ShowCover();
        else if (m_CurTime > m_Skill3Time)
            m_Pet.PlayAnim(GameConstVal.Idle);

        if (m_CurTime <= m_AnimTime)
            return;

        m_Controller.EndSkill();
        m_Pet.ChangeToPursueState();
        m_Cover?.Destroy();
    }

    protected override void OnDestroy() => m_Cover?.Destroy();

    private void ShowCover()
    {
        m_Pet.PlayAnim(GameConstVal.Skill03);
        m_Cover = CoverNode.Instantiate(Global.gApp.gBulletNode);
        m_Cover.Position = m_Pet.GetPlayer().Node.Position;
    }
}
