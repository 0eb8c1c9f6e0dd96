namespace Grimlet.Game;

/// <summary>Lights a scene by day or by night, as it is in the camp at the moment that the scene is made.</summary>
public sealed class SynCampDay : Component
{
    [Bind(".")] private Sunlight m_Sun = null!;

    protected override void OnCreate() => m_Sun.Night = DayNightBlend.NightByClock;
}
