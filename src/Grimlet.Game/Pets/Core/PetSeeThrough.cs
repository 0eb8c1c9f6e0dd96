namespace Grimlet.Game;

/// <summary>Lets the player see the hero through a pet that works or squeezes by right in front of him.</summary>
public sealed class PetSeeThrough : Component
{
    private const float Alpha = 0.45f;
    private const float FadeSeconds = 0.15f;

    /// <summary>What the hero's own figure takes up to either side of him.</summary>
    private const float HeroWidth = 0.5f;

    [Bind(".")] private BasePet m_Pet = null!;

    private List<MeshRenderer> m_Renderers = [];
    private float m_Alpha = 1f;

    protected override void OnStart() => m_Renderers = Node.GetAllInChildren<MeshRenderer>(includeInactive: true);

    protected override void OnUpdate()
    {
        float side = Math.Abs(Node.Position.X - m_Pet.GetPlayer().Node.Position.X);
        bool hides = m_Pet.IsInFrontOfHero && side < HeroWidth + m_Pet.CircleRadio;
        float alpha = Maths.MoveTowards(m_Alpha, hides ? Alpha : 1f, Time.Delta / FadeSeconds);
        if (alpha == m_Alpha)
            return;

        m_Alpha = alpha;
        foreach (var renderer in m_Renderers)
            renderer.Alpha = alpha;
    }
}
