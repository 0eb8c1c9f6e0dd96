namespace Grimlet.Game;

/// <summary>Turns the camp's light from day to night and back as its clock says, and runs the cinema through the night.</summary>
public sealed class CampChangeSky : DayNightBlend
{
    /// <summary>The cinema's film switch.</summary>
    [Tunable] public MovieCheckTools? MMovioTools;

    /// <summary>The lamps and pools of light that come up at dusk.</summary>
    [Tunable] private Node[] m_NightLights = [];

    /// <summary>Darkens the land more than the sun does, so that the people and their lights stand out from it.</summary>
    [Tunable] private Color m_LandAtNight = Color.White;

    [Bind(".")] private Sunlight m_Sun = null!;
    [Bind] private Node m_Land = null!, m_DayLife = null!;

    private List<Renderer> m_Lights = [];
    private List<MeshRenderer> m_MeshRenderers = [];

    protected override float CheckDayDtTime => 30f;

    protected override float ChangeTime => 4f;

    protected override void OnStart()
    {
        m_Lights = [.. m_NightLights.SelectMany(lights => lights.GetAllInChildren<Renderer>(includeInactive: true))];
        m_MeshRenderers = m_Land.GetAllInChildren<MeshRenderer>(includeInactive: true);
        base.OnStart();
    }

    protected override void OnEnable() => CheckSoon();

    protected override void OnFocusChanged(bool focused) => CheckSoon();

    protected override void Show(float night)
    {
        m_Sun.Night = night;
        m_DayLife.Active = night < 1f;
        foreach (var lights in m_NightLights)
            lights.Active = night > 0f;
        foreach (var land in m_MeshRenderers)
            land.Tint = Color.Lerp(Color.White, m_LandAtNight, night);
        foreach (var light in m_Lights)
            light.Alpha = night;

        if (night >= 1f)
            MMovioTools?.StartMovie();
        else
            MMovioTools?.EndMovie();
    }
}
