namespace Grimlet.Game;

/// <summary>An objective that is complete when a set of waves has ended.</summary>
public abstract class ClearWavesMode : HuntingMode
{
    /// <summary>The waves to clear; empty for all of the pass.</summary>
    [Tunable] private List<int> m_Waves = [];

    private List<Wave> m_AllWave = [];
    private bool m_DirtyFresh;
    private bool m_FacesBoss;

    protected int QuarryCount => m_AllWave.Sum(static wave => wave.GetRealTotalMonsterCount());

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        base.Init(mgr, playerGo);
        m_Waves = m_Waves.Count > 0 ? [.. m_Waves] : [.. Scene.GetPassData().waveID];
        m_AllWave = [.. m_Waves.Select(Scene.GetWaveMgr().GetWavesById).OfType<Wave>()];
        Listeners.Add(MsgIds.WaveEnded, WaveEnded);
        Listeners.Add(MsgIds.MonsterDead, (_, _, _) => m_DirtyFresh = true);
    }

    public override void BeginTask()
    {
        base.BeginTask();
        if (!IsUnderWay)
            return;

        FreshTarget();
        if (m_Waves.Count == 0)
        {
            BroadPlotTips(0);
            EndTask();
            return;
        }

        ContinuePlotTips();
    }

    /// <param name="ratio">The share of its monsters that is dead; not a number if it has none.</param>
    protected virtual void ShowProgress(float ratio)
    {
    }

    /// <summary>The last of its waves has ended while it was under way.</summary>
    protected virtual void OnCleared()
    {
    }

    /// <summary>A boss's company would keep the arrow from leading to him.</summary>
    protected override bool IsQuarry(Wave wave, Monster monster) => m_Waves.Contains(wave.GetWaveId()) && (monster.IsBoss || !m_FacesBoss);

    protected override void Step()
    {
        m_FacesBoss = Scene.GetWaveMgr().GetWaves().Values.Any(static wave => wave.GetMonsters().Exists(static monster => monster.IsBoss));
        GuideToQuarry();
        TimeLimitUp();
    }

    protected override void OnLateUpdate()
    {
        if (m_DirtyFresh && IsUnderWay)
            FreshTarget();
        m_DirtyFresh = false;
    }

    private void WaveEnded(int guid, int waveId)
    {
        m_Waves.Remove(waveId);
        if (m_Waves.Count == 0 && IsUnderWay)
            Complete();
    }

    private void Complete()
    {
        OnCleared();
        FreshTarget();
        EndTask();
    }

    private void FreshTarget()
    {
        int total = QuarryCount;
        int dead = total - m_AllWave.Sum(static wave => wave.GetRealMonsterCount());
        if (total >= 1)
            Progress = dead * 100 / total;
        ShowProgress((float)dead / total);
    }
}
