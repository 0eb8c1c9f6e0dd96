namespace Grimlet.Game;

/// <summary>Snaps at the target from where it stands, and stays there.</summary>
public sealed class AIWormBiteAct() : AITriggerSkill(cooldown: 2f)
{
    /// <summary>The jaws' hit area.</summary>
    [Tunable] public Node BitBullet = null!;

    /// <summary>When the jaws close.</summary>
    [Tunable] public float DelayTime;

    /// <summary>Seconds that the bite lasts.</summary>
    [Tunable] public float EndTime = 1f;

    public override void Init(Node player, Wave wave, Monster monster)
    {
        base.Init(player, wave, monster);
        FacePlayer();
    }

    protected override void Begin()
    {
        m_Monster.SetRightBodyType(BodyType.Static);
        PlaySkillAnim(MonsterAnim.Skill03);
    }

    protected override void Run()
    {
        FacePlayer();
        BitBullet.Active = m_CurTime >= DelayTime;
        StandUntil(EndTime);
    }

    protected override void Restore() => BitBullet.Active = false;
}
