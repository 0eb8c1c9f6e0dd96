namespace Grimlet.Game;

/// <summary>Shows one of two decorations, so that the camp differs a little from visit to visit.</summary>
public sealed class RandomCampShowEffect : Component
{
    private const int SecondInHundred = 51;

    [Bind] private Node m_FirstEffect = null!, m_SecondEffect = null!;

    protected override void OnStart() => (Rng.Range(0, 100) < SecondInHundred ? m_SecondEffect : m_FirstEffect).Active = true;
}
