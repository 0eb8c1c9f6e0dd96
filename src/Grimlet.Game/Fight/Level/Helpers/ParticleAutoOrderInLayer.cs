namespace Grimlet.Game;

/// <summary>Moves a whole effect in front of its neighbours, or behind them.</summary>
public sealed class ParticleAutoOrderInLayer : Component
{
    /// <summary>Added to the sort order of all particles below the node.</summary>
    [Tunable] private int m_BaseOrderInLayer;

    protected override void OnCreate()
    {
        foreach (var particles in Node.GetAllInChildren<Particles>(includeInactive: true))
            particles.SortOrder += m_BaseOrderInLayer;
    }
}
