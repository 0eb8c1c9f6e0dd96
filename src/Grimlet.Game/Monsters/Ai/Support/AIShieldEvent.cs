namespace Grimlet.Game;

/// <summary>On a shield's collider: rings and sparks when it stops a projectile.</summary>
public sealed class AIShieldEvent : Component
{
    /// <summary>The sparks.</summary>
    [Tunable] public Particles? m_Particle;

    public void AddHittedEffect(Vector3 position)
    {
        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Shield);
        m_Particle?.Play();
    }
}
