namespace Grimlet.Game;

/// <summary>
/// Clear as many waves as the time allows; the list loops, tougher each round.
/// Target tips: the count; the countdown's label.
/// </summary>
public sealed class ZhiBaMode : HuntingMode
{
    /// <summary>The waves in the order they come.</summary>
    [Tunable] private int[] m_WaveIds = [];

    /// <summary>The position in the list, from 1, at which each further round starts.</summary>
    [Tunable] private int m_LoopStartWave = 1;

    /// <summary>Round k has k times this factor on the monsters' health.</summary>
    [Tunable] private int m_LoopHpFactor = 1;

    private int m_CurWaveIndex;
    private int m_CurWaveId;

    protected override bool HiddenUntilBegun => true;

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        m_Tips = TextAt(m_TargetTipsId, 1);
        base.Init(mgr, playerGo);
        if (m_WaveIds.Length == 0)
            Log.Error("严重错误 m_Waves.Count  ==  0");
    }

    public override void BeginTask()
    {
        base.BeginTask();
        if (m_WaveIds.Length == 0)
        {
            EndTask();
            return;
        }

        FeedWave();
        Listeners.Add(MsgIds.WaveEnded, WaveEnded);
    }

    public void SycNetRank() => EndTask();

    protected override bool IsQuarry(Wave wave, Monster monster) => m_WaveIds.Contains(wave.GetWaveId());

    protected override void Step()
    {
        GuideToQuarry();
        if (m_CountDownTime > 0f && BroadCoolDown())
            EndTask();
    }

    protected override void OnEnding() => Events.Broadcast(MsgIds.FightUiProgress, NoBar);

    protected override void OnEnded() => Node.Active = false;

    private void WaveEnded(int guid, int waveId)
    {
        if (waveId != m_CurWaveId)
            return;

        Events.Broadcast(MsgIds.FightEvilOriginWaveUpdate, ++m_CurWaveIndex);
        FeedWave();
    }

    private void FeedWave()
    {
        int position = m_CurWaveIndex;
        if (position >= m_WaveIds.Length)
        {
            var (rounds, step) = Math.DivRem(position - m_WaveIds.Length, m_WaveIds.Length - m_LoopStartWave + 1);
            position = m_LoopStartWave - 1 + step;
            Scene.GetWaveMgr().UpdateUnNormalPassInfo((rounds + 1) * m_LoopHpFactor);
        }

        m_CurWaveId = m_WaveIds[position];
        Scene.GetWaveMgr().CreateWaveById(m_CurWaveId);
        Events.Broadcast(MsgIds.ZhiBaFightUiTopTips, Tip.Text(m_TargetTipsId[0], m_CurWaveIndex), m_CurWaveIndex > 0);
    }
}
