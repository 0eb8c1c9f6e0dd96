namespace Grimlet.Game;

/// <summary>Every few seconds, starts the activities whose buildings work and offers a repair for those that do not.</summary>
public sealed class NPCBhvrCtroller : Component
{
    private const float CheckSeconds = 5f;

    /// <summary>The working slide and the broken one.</summary>
    [Tunable] public Node MSlider1Go = null!, MSlider2Go = null!;

    /// <summary>What the cinema has only while it works.</summary>
    [Tunable] public Node MMovieGo = null!;

    /// <summary>The grounds of the slide and the cinema, which stand a while after they are earned.</summary>
    [Tunable] public CampPlot MSliderPlot = null!, MMoviePlot = null!;

    /// <summary>The bonfire's flames.</summary>
    [Tunable] public Node MFireEffect = null!;

    [Bind("Taletelling")] public NPCBhvrTaletelling MNPCBhvrTaletelling = null!;
    [Bind("Dance")] public NPCBhvrDance MNPCBhvrCDance = null!;
    [Bind("Warm")] public NPCBhvrWarm MNPCBhvrWarm = null!;
    [Bind("Slider")] public NPCBhvrPlaySlider MNPCBhvrPlaySlider = null!;
    [Bind("Movie")] public NPCBhvrWatchMovie MNPCBhvrWatchMovie = null!;
    [Bind("Cook")] public NPCBhvrCook MNPCBhvrCook = null!;

    private float m_CurTime;

    public NPCBhvrBase[] All => [.. AtBonfire, MNPCBhvrWatchMovie, MNPCBhvrPlaySlider, MNPCBhvrCook];

    /// <summary>In the order in which they are tried.</summary>
    private NPCBhvrBase[] AtBonfire => [MNPCBhvrTaletelling, MNPCBhvrCDance, MNPCBhvrWarm];

    public void SetSliderState(bool ok)
    {
        MSlider1Go.Active = ok;
        MSlider2Go.Active = !ok;
    }

    protected override void OnEnable() => m_CurTime = CheckSeconds;

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        if (m_CurTime <= CheckSeconds)
            return;

        m_CurTime = 0f;
        var panel = CampsiteUI.Current;
        if (NpcMgr.StepFinished(CampNpcBehaviorMgr.BoneFireStep))
            Check(AtBonfire, Camp.GetNeedRepairBonFire(), panel?.RepariBonFire, works => MFireEffect.Active = works);
        if (MMoviePlot.IsBuilt)
            Check([MNPCBhvrWatchMovie], Camp.GetNeedRepairMovie(), panel?.RepariMovie, works => MMovieGo.Active = works);
        if (MSliderPlot.IsBuilt)
            Check([MNPCBhvrPlaySlider], Camp.GetNeedRepairSlider(), panel?.RepariSlider, SetSliderState);
        if (NpcMgr.StepFinished(CampNpcBehaviorMgr.CookStep))
            Check([MNPCBhvrCook], Camp.GetNeedRepairCook(), panel?.RepairCook, null);
    }

    /// <summary>A building hosts one activity at a time, and does not break while it is in use.</summary>
    private static void Check(NPCBhvrBase[] activities, bool needsRepair, Button? repairButton, Action<bool>? showWorking)
    {
        bool inUse = activities.Any(activity => activity.IsActInProgress())
            || (!needsRepair && activities.Any(activity => activity.TriggerAct()));
        if (inUse && needsRepair)
            return;

        repairButton?.Node.Active = needsRepair;
        showWorking?.Invoke(!needsRepair);
    }
}
