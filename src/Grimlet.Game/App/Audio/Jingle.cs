namespace Grimlet.Game;

/// <summary>Plays a sound once when its node appears, on the game's own channel, so that the player's sound setting holds for it.</summary>
public sealed class Jingle : Component
{
    /// <summary>What it plays.</summary>
    [Tunable] private Sound? m_Clip;

    protected override void OnStart() => Global.gApp.gAudioSource.PlayOneShot(m_Clip);
}
