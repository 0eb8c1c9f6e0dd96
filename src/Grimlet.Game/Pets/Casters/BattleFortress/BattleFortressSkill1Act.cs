namespace Grimlet.Game;

/// <summary>Missiles that fall around random monsters on screen. Those not yet due when the skill ends stay in the rack.</summary>
public sealed class BattleFortressSkill1Act : CooldownAct
{
    private const float FirstLaunchDelay = 0.4f;

    /// <summary>One missile.</summary>
    [Tunable] public Template BulletNode = null!;

    /// <summary>The launch points, emptied one after another.</summary>
    [Tunable] public Node[] FireNodes = [];

    /// <summary>The missiles of each launch point.</summary>
    [Tunable] public int[] BulletCounts = [];

    /// <summary>A missile lands within this distance of its monster.</summary>
    [Tunable] public float Radius = 1f;

    /// <summary>Seconds that the skill lasts.</summary>
    [Tunable] private float m_AnimTime = 2f;

    private Node[] m_Rack = [];
    private int m_Idx;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    public override void Init(BasePet pet, PetAtkState controller)
    {
        base.Init(pet, controller);
        m_Rack = [.. FireNodes.Zip(BulletCounts, Enumerable.Repeat).SelectMany(missiles => missiles)];
    }

    public override void StartSkill()
    {
        base.StartSkill();
        m_Idx = 0;
        m_Pet.PlayAnim(GameConstVal.Skill01);
        FaceRandomMonster();
    }

    public override void MUpdate()
    {
        AdvanceAimed();
        if (m_Idx > 0 && m_CurTime > m_AnimTime)
            Finish();
        else if (m_CurTime > FirstLaunchDelay + m_Idx * m_AnimTime / (m_Rack.Length + 1))
            InstalceBullet(m_Idx++);
    }

    private void InstalceBullet(int missile)
    {
        if (missile >= m_Rack.Length || m_LockState.SerachRandomMonster() is not { } monster)
            return;

        var miss = Rng.Range(0f, Radius) * Maths.Direction(Rng.Range(0f, 360f));
        NewBullet<PetPatriotBullet>(BulletNode).Init(m_Damage, m_Rack[missile].Position, monster.Node.Position + miss.WithZ());
    }
}
