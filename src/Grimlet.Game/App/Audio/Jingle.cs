namespace Grimlet.Game;

/// <summary>Plays a sound each time its node appears, on the game's own channel, so that the player's sound setting holds for it.</summary>
public sealed class Jingle : Component
{
    /// <summary>What it plays.</summary>
    [Tunable] private Sound? m_Clip;

    private bool m_IsDue;

    protected override void OnEnable() => m_IsDue = true;

    // Not at once: whoever shows the node may go on to silence everything that was playing.
    protected override void OnUpdate()
    {
        if (m_IsDue)
            Global.gApp.gAudioSource.PlayOneShot(m_Clip);
        m_IsDue = false;
    }
}
