namespace Grimlet.Game;

/// <summary>
/// Find its survivors in the dark; the light widens with each. An arrow leads only to the last, or where no monster keeps the hero company.
/// Target tip: the goal, with found and total.
/// </summary>
public sealed class CollectNpcShadeMode : CollectingMode
{
    /// <summary>Seconds without a monster before the arrow comes.</summary>
    private const float PatienceTime = 3f;

    /// <summary>The colour of the dark.</summary>
    [Tunable] private Color m_ClipColor = Color.Black;

    /// <summary>The size of the light at the start, and during the camera's acts.</summary>
    [Tunable] private float m_ClipDefaultStartScale;

    /// <summary>Its size with nobody found.</summary>
    [Tunable] private float m_ClipDefaultScale;

    /// <summary>Its size with everybody found.</summary>
    [Tunable] private float m_ClipMaxScale = 1f;

    /// <summary>Seconds that each change of size takes.</summary>
    [Tunable] private float m_ClipScaleTime = 1f;

    private float m_ClipCurScale;
    private float m_ClipTargetStartScale;
    private float m_ClipTargetScale;
    private float m_ClipScaleResidueTime;
    private float m_AloneTime;

    /// <summary>A camera act keeps the light small.</summary>
    private bool m_IsForce;

    protected override FightTaskUiType FightArrowType => FightTaskUiType.Empty;

    protected override bool ShowsTheWay => m_Props.Count == 1 || m_AloneTime > PatienceTime;

    private static FightUI_FightClip? Overlay => Panels.GetPanelCompent<FightUI>(Wndid.FightPanel)?.GetFightClip();

    private float EarnedScale => Maths.Lerp(m_ClipDefaultScale, m_ClipMaxScale, (float)Collected / Total);

    public override void Init(TaskModeMgr mgr, Node playerGo)
    {
        base.Init(mgr, playerGo);
        Overlay?.CloseFightClip();
        Events.Broadcast(MsgIds.FightUiProgress, 0f);
        Events.Broadcast(MsgIds.FightUiRedProgress, NoBar);
    }

    public override void BeginTask()
    {
        Listeners.Add(MsgIds.ChangeShadeModeState, ChangeShadeModeState);
        base.BeginTask();
        if (Total == 0)
        {
            EndTask();
            return;
        }

        Resize(m_ClipDefaultStartScale);
        SetClipScaleData(m_ClipDefaultScale, m_ClipDefaultStartScale, isForce: false);
        Overlay?.SetClipColor(m_ClipColor.R, m_ClipColor.G, m_ClipColor.B, m_ClipColor.A);
        Overlay?.OpenFightClip();
    }

    /// <summary>Starts a change of the light's size.</summary>
    public void SetClipScaleData(float clipTargetScale, float clipCurScale, bool isForce)
    {
        if (m_IsForce && !isForce)
            return;

        m_IsForce = isForce;
        m_ClipTargetStartScale = m_ClipCurScale = clipCurScale;
        m_ClipTargetScale = clipTargetScale;
        m_ClipScaleResidueTime = m_ClipScaleTime;
    }

    protected override void Step()
    {
        m_AloneTime = Scene.GetWaveMgr().CurCreateMonsterCount == 0 ? m_AloneTime + BaseScene.GetDtTime() : 0f;
        base.Step();
        if (m_ClipScaleResidueTime <= 0f)
            return;

        m_ClipScaleResidueTime -= BaseScene.GetDtTime();
        m_IsForce &= m_ClipScaleResidueTime > 0f;
        Resize(Maths.Lerp(m_ClipTargetStartScale, m_ClipTargetScale, 1f - m_ClipScaleResidueTime / m_ClipScaleTime));
    }

    protected override void OnCollected(BaseProp prop)
    {
        Events.Broadcast(MsgIds.FightUiProgress, (float)Collected / Total);
        (prop as NpcProp)?.GetFightNpcPlayer()?.SetBehavior(FightNpcPlayer.NpcBehaviorType.FollowRole);
        SetClipScaleData(EarnedScale, m_ClipCurScale, isForce: false);
        if (m_Props.Count == 0)
            EndTask();
    }

    protected override void OnEnding()
    {
        Overlay?.CloseFightClip();
        Events.Broadcast(MsgIds.FightUiProgress, NoBar);
    }

    private void Resize(float scale)
    {
        m_ClipCurScale = scale;
        Overlay?.SetClipLocalScale(SunLoop.LitSize.X * scale, SunLoop.LitSize.Y * scale);
    }

    private void ChangeShadeModeState(bool shaded)
    {
        m_IsForce = false;
        SetClipScaleData(shaded ? EarnedScale : m_ClipDefaultStartScale, m_ClipCurScale, isForce: !shaded);
        if (shaded)
            Overlay?.OpenFightClip();
        else
            Overlay?.CloseFightClip();
    }
}
