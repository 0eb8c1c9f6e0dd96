using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>Turns the camp's light from day to night and back as its clock says, and runs the cinema through the night.</summary>
public sealed class CampChangeSky : Component
{
    private const float CheckDayDtTime = 30f;
    private const float ChangeTime = 4f;
    private const float CheckSoonTime = 0.5f;

    /// <summary>A frame this long would make the blend jump, so it does not count.</summary>
    private const float LateFrame = 0.034f;

    /// <summary>The cinema's film switch.</summary>
    [Tunable] public MovieCheckTools? MMovioTools;

    [Bind(".")] private Sunlight m_Sun = null!;
    [Bind] private Node m_NightLights = null!;

    private List<Renderer> m_Lights = [];
    private CurTimeEnum m_CurTimeRealState;
    private float m_CheckTime;

    private float Goal => m_CurTimeRealState == CurTimeEnum.Night ? 1f : 0f;

    protected override void OnStart()
    {
        m_Lights = m_NightLights.GetAllInChildren<Renderer>(includeInactive: true);
        CheckDay();
        Show(Goal);
    }

    protected override void OnEnable() => m_CheckTime = CheckDayDtTime - CheckSoonTime;

    protected override void OnFocusChanged(bool focused) => OnEnable();

    protected override void OnUpdate()
    {
        m_CheckTime += Time.Delta;
        if (m_CheckTime > CheckDayDtTime)
        {
            m_CheckTime = 0f;
            CheckDay();
        }

        if (m_Sun.Night != Goal && Time.Delta < LateFrame)
            Show(Maths.MoveTowards(m_Sun.Night, Goal, Time.Delta / ChangeTime));
    }

    private void CheckDay()
    {
        m_CurTimeRealState = Managers.GetCampNpcBehaviorMgr().GetCurDayTime();
        if (m_CurTimeRealState == CurTimeEnum.DayTime)
            MMovioTools?.EndMovie();
    }

    private void Show(float night)
    {
        m_Sun.Night = night;
        m_NightLights.Active = night > 0f;
        foreach (var light in m_Lights)
            light.Alpha = night;
        if (night >= 1f)
            MMovioTools?.StartMovie();
    }
}
