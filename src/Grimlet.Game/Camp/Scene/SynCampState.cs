namespace Grimlet.Game;

/// <summary>A building that is shown outside the camp's page: of its children "Lv1" to "Lv3", that of the camp's level stands.</summary>
public sealed class SynCampState : Component
{
    [Bind("Lv")] private Node[] m_Levels = [];

    protected override void OnCreate() => CampLevelLook.ShowOnly(m_Levels, Survivors.CalCampLevel());
}
