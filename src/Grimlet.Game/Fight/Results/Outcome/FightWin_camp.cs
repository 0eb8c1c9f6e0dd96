namespace Grimlet.Game;

/// <summary>The win of a camp defence. It counts up how well the crystals were guarded, and the finishing drops that this has brought.</summary>
public sealed class FightWin_camp : OutcomePanel
{
    private const float m_DtDelayTime = 0.35f;
    private const float m_StartDelayTime = 0.8f;

    [Bind] private Node m_CampRewardProgress = null!;
    [Bind] private Image m_passProgress = null!;
    [Bind] private Text m_prNum = null!, m_boxNum = null!;

    private int m_DropCount;

    /// <summary>The share of their health that the crystals have left.</summary>
    private float m_CurProgress;

    /// <summary>What remains of the start delay and the count-up together.</summary>
    private float m_DropTotalTime;

    /// <summary>The length of the count-up.</summary>
    private float m_MaxDropTime;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        if (FightScene.Current is CampFightScene { Finish: var finish })
            (m_CurProgress, m_DropCount) = finish;
        m_MaxDropTime = m_DropCount < 1 ? m_StartDelayTime : (m_DropCount - 1) * m_DtDelayTime;
        m_DropTotalTime = m_DropCount < 1 ? 0f : m_StartDelayTime + m_MaxDropTime;
        ReduceShow(0f);

        var pickups = FightTally.Pickups(win: true);
        Rng.Shuffle(pickups);
        AddResIcon(pickups.Concat(FightTally.Bags()), m_StartDelayTime, m_DtDelayTime);
        m_CalcDelayTime = Math.Max(m_DropTotalTime, m_StartDelayTime + m_DtDelayTime * (pickups.Count - 1));
        m_DelayCloseTime = HoldSeconds + m_CalcDelayTime;
    }

    protected override void Leave()
    {
        FightResultManager.instance.ShowCampResultPopup();
        OfferRating();
    }

    protected override void Skip()
    {
        if (m_CurTime < m_CalcDelayTime)
            m_DropTotalTime = 0f;
        base.Skip();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        ReduceShow(Time.Delta);
    }

    private void ReduceShow(float dt)
    {
        m_DropTotalTime = Math.Max(m_DropTotalTime - dt, 0f);
        m_CampRewardProgress.Active = m_DropTotalTime <= m_MaxDropTime;
        float toGo = m_DropTotalTime == 0f ? 0f : Math.Min(1f, m_DropTotalTime / m_MaxDropTime);
        m_boxNum.Value = $"{m_DropCount - MathF.Ceiling(toGo * m_DropCount)}";
        m_passProgress.Fill = (1f - toGo) * m_CurProgress;
        m_prNum.Value = $"{MathF.Ceiling((1f - toGo) * m_CurProgress * 100f)}%";
    }
}
