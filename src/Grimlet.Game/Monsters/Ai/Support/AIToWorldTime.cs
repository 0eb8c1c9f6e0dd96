namespace Grimlet.Game;

/// <summary>On a level: enrages every monster during a window of fight time, and from then on each new one.</summary>
public sealed class AIToWorldTime : Component
{
    /// <summary>The fight time at which the window opens.</summary>
    [Tunable] public float MinTime;

    /// <summary>The fight time at which it closes.</summary>
    [Tunable] public float MaxTime;

    /// <summary>Seconds between two looks at the clock.</summary>
    [Tunable] public float CheckTime = 0.5f;

    /// <summary>Seconds that the rage lasts.</summary>
    [Tunable] public float BuffTime = 20f;

    /// <summary>What it adds to the speed factor.</summary>
    [Tunable] public float BuffVal = 0.8f;

    private readonly Subscriptions m_Listeners = new();
    private float m_CurTime;
    private bool m_TriggerBuff;

    public void CreateMonster(Monster monster)
    {
        if (m_TriggerBuff)
            monster.AddBuff(AiBuffType.MoveSpeedB, BuffTime, BuffVal);
    }

    protected override void OnStart() => m_Listeners.Add(MsgIds.CreateMonster, CreateMonster);

    protected override void OnDestroy() => m_Listeners.Clear();

    protected override void OnUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime < CheckTime)
            return;

        m_CurTime -= CheckTime;
        if (Arena.Scene is not { } scene || scene.GetCurTime() < MinTime || scene.GetCurTime() > MaxTime)
            return;

        m_TriggerBuff = true;
        m_CurTime = -BuffTime;
        foreach (var monster in scene.GetWaveMgr().Monsters)
            CreateMonster(monster);
    }
}
