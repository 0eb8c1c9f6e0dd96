namespace Grimlet.Game;

/// <summary>Brings up the pools of light below its node as night falls on a defence.</summary>
public sealed class CampTaskModeTools : DayNightBlend
{
    private List<SpriteRenderer> m_Lights = [];

    protected override void OnCreate() => m_Lights = Node.GetAllInChildren<SpriteRenderer>(includeInactive: true);

    protected override void Show(float night)
    {
        foreach (var light in m_Lights)
            light.Alpha = night;
    }
}
