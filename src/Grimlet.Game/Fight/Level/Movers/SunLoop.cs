namespace Grimlet.Game;

/// <summary>A day cycle. At night the dark closes in on the hero, who then locks on only as far as the light goes.</summary>
public sealed class SunLoop : Component
{
    /// <summary>The lit area at full sight, in HUD units.</summary>
    public static readonly Vector2 LitSize = new(820f, 720f);

    /// <summary>Seconds in one cycle.</summary>
    [Tunable] private float m_MaxSecond;

    /// <summary>The phases; the first whose span holds the time counts.</summary>
    [Tunable] private List<TimeState> m_TimeState = [];

    private TimeState? m_CurState;
    private FightUI_FightClip? m_FightClip;
    private float m_CurTime;

    protected override void OnUpdate()
    {
        if (!m_FightClip.IsAlive())
        {
            m_FightClip = Panels.GetPanelCompent<FightUI>(Wndid.FightPanel)?.GetFightClip();
            m_FightClip?.CloseFightClip();
            return;
        }

        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime >= m_MaxSecond)
            m_CurTime -= m_MaxSecond;
        if (PhaseAt(m_CurTime) is { } next && next != m_CurState)
            SetClipState(m_FightClip, next);
        if (m_CurState is { m_IsShowClip: true, m_IsLinear: true } phase)
            Show(m_FightClip, phase, Maths.InverseLerp(phase.m_StartSecond, phase.m_EndSecond, m_CurTime));
    }

    private static void Show(FightUI_FightClip clip, TimeState phase, float fraction)
    {
        var color = Color.Lerp(phase.m_StartColor, phase.m_EndColor, fraction);
        clip.SetClipColor(color.R, color.G, color.B, color.A);

        var sight = FightScene.Current.GetMainPlayerComp().GetFight();
        sight.SetRadiusScaleAndSynRadius(phase.m_IsShowClip ? Maths.Lerp(phase.m_StartScale, phase.m_EndScale, fraction) : 1f);
        var size = LitSize * sight.GetRadiusLocalScale();
        clip.SetClipLocalScale(size.X, size.Y);
    }

    private TimeState? PhaseAt(float time)
    {
        foreach (var phase in m_TimeState)
        {
            if (phase.m_StartSecond <= time && time <= phase.m_EndSecond)
                return phase;
        }
        return null;
    }

    private void SetClipState(FightUI_FightClip clip, TimeState phase)
    {
        m_CurState = phase;
        Show(clip, phase, 0f);
        if (phase.m_IsShowClip)
            clip.OpenFightClip();
        else
            clip.CloseFightClip();
    }
}
