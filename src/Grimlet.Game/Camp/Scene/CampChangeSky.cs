namespace Grimlet.Game;

/// <summary>Turns the camp's light from day to night and back as its clock says, and runs the cinema through the night.</summary>
public sealed class CampChangeSky : DayNightBlend
{
    private const float CheckSoonTime = 0.5f;

    /// <summary>The cinema's film switch.</summary>
    [Tunable] public MovieCheckTools? MMovioTools;

    [Bind(".")] private Sunlight m_Sun = null!;
    [Bind] private Node m_NightLights = null!;

    private List<Renderer> m_Lights = [];

    protected override float CheckDayDtTime => 30f;

    protected override float ChangeTime => 4f;

    protected override void OnStart()
    {
        m_Lights = m_NightLights.GetAllInChildren<Renderer>(includeInactive: true);
        base.OnStart();
    }

    protected override void OnEnable() => CheckIn(CheckSoonTime);

    protected override void OnFocusChanged(bool focused) => CheckIn(CheckSoonTime);

    protected override void Show(float night)
    {
        m_Sun.Night = night;
        m_NightLights.Active = night > 0f;
        foreach (var light in m_Lights)
            light.Alpha = night;

        if (night >= 1f)
            MMovioTools?.StartMovie();
        else
            MMovioTools?.EndMovie();
    }
}
