namespace Grimlet.Game.Tests;

/// <summary>Tests of monsters, each in a fresh <see cref="Sparring"/> ring.</summary>
public abstract class SparringTests : IDisposable
{
    protected const int Shambler = 1001;
    protected const int Dozer = 1005;
    protected const int Totem = 1101;
    protected const int Gridlock = 3001;
    protected const int Marshal = 3009;

    protected readonly Sparring m_ring = new();

    protected TestGame Game => m_ring.Game;

    public void Dispose() => m_ring.Dispose();
}
