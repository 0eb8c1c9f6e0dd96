namespace Grimlet.Game;

/// <summary>A volley of beams from the left and the right hand in turn, each at a random monster on screen.</summary>
public sealed class HolyAngelSkill1Act : CooldownAct
{
    /// <summary>One beam.</summary>
    [Tunable] public Template BulletNode = null!;

    /// <summary>Beams in a volley.</summary>
    [Tunable] public int AtkTimes = 20;

    /// <summary>Seconds between two beams.</summary>
    [Tunable] private float m_BulletTick = 0.1f;

    /// <summary>Seconds that the skill lasts. Beams that are left by then make up the next volley.</summary>
    [Tunable] private float m_AnimTime = 2.1f;

    [Bind] private Node m_LeftFirePoint = null!;
    [Bind] private Node m_RightFirePoint = null!;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    public override void StartSkill()
    {
        base.StartSkill();
        if (m_AtkTimes == 0)
            m_AtkTimes = AtkTimes;
    }

    public override void MUpdate()
    {
        AdvanceAimed();
        if (m_CurTime > m_AnimTime)
            Finish();
        else if (m_AtkTimes > 0 && m_CurTime > m_BulletTick * (AtkTimes - m_AtkTimes))
            InstalceBullet();
    }

    private void InstalceBullet()
    {
        m_AtkTimes--;
        if (FaceRandomMonster() is not { } monster)
        {
            m_Pet.PlayAnim(GameConstVal.Idle);
            return;
        }

        bool left = m_AtkTimes % 2 == 1;
        var hand = left ? m_LeftFirePoint : m_RightFirePoint;
        m_Pet.PlayAnim(left ? GameConstVal.Skill01_left : GameConstVal.Skill01_right);
        float distance = Vector2.Distance(hand.Position.XY(), monster.Node.Position.XY());
        NewBullet<HolyAngelBullet>(BulletNode).Init(m_Damage, hand, 0f, 0f, distance);
    }
}
