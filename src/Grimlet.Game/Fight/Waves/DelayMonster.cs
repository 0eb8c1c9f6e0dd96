namespace Grimlet.Game;

/// <summary>Keeps a new monster off the map for a second, while a ring on the ground shows where it will appear.</summary>
public sealed class DelayMonster
{
    private const float DelayTime = 1f;
    private const int EffectLimit = 150;

    private readonly Vector3 m_RecordPos;
    private readonly Wave m_Wave;

    public DelayMonster(Monster held, Vector3 spot, Wave wave, TimerMgr timers)
    {
        monster = held;
        m_RecordPos = spot;
        m_Wave = wave;
        monster.NoDamage = true;
        timers.After(DelayTime, Release);
        ShowEffect(EffectConfig.Monsterchuxian_guangquan);
    }

    public Monster monster { get; }

    /// <summary>Where it will appear.</summary>
    public Vector3 Spot => m_RecordPos;

    private void Release()
    {
        ShowEffect(EffectConfig.Monsterchuxian_yanchen);
        monster.Node.Position = m_RecordPos;
        m_Wave.AddDelayMonster(this);
        monster.NoDamage = false;
    }

    private void ShowEffect(string name) =>
        Global.gApp.gGameCtrl.EffectCache.GetEffect(name, EffectLimit, true)?.Node.Position = m_RecordPos;
}
