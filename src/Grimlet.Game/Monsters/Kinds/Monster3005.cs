namespace Grimlet.Game;

/// <summary>King Sludge, the boss that leaves a trail of poison.</summary>
public sealed class Monster3005 : SkillMonster
{
    /// <summary>Seconds of walking between two puddles.</summary>
    [Tunable] public float PoisonTime = 1f;

    /// <summary>The puddle.</summary>
    [Tunable] public Template PosionBllet = null!;

    private float m_CurTime;

    public override void Init(Node player, Wave wave, MonsterItem monsterItem)
    {
        base.Init(player, wave, monsterItem);
        m_CurTime = 0f;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (UsingSkill() || InDeath)
            return;

        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime <= PoisonTime)
            return;

        m_CurTime -= PoisonTime;
        Arena.Spawn(PosionBllet, Node.Position);
    }
}
