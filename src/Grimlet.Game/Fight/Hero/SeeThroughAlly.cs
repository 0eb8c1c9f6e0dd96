namespace Grimlet.Game;

/// <summary>A pet or turret of the hero's own, through which the player sees him while it stands right before him.</summary>
public sealed class SeeThroughAlly : Component
{
    private const float Alpha = 0.45f;
    private const float FadeSeconds = 0.15f;

    /// <summary>The fight is seen from 55 degrees above the ground, so a metre of height hides this much of the ground behind it.</summary>
    private const float GroundHiddenByHeight = 0.7f;

    /// <summary>What the hero's own figure takes up to every side of him.</summary>
    private const float HeroRadius = 0.5f;

    /// <summary>How tall it is.</summary>
    [Tunable] private float m_Height = 2.4f;

    /// <summary>How far its figure reaches to the side.</summary>
    [Tunable] private float m_Radius = 0.7f;

    private List<MeshRenderer> m_Renderers = [];
    private float m_Alpha = 1f;

    /// <summary>How far it is to the right of the hero while it is level with him or below him on the screen, and rises into his picture.</summary>
    private float? SideInFrontOfHero
    {
        get
        {
            if (Global.gApp.CurScene.GetMainPlayerComp() is not { } hero)
                return null;

            var offset = Node.Position - hero.Node.Position;
            return offset.Y < HeroRadius && -offset.Y < m_Height * GroundHiddenByHeight ? offset.X : null;
        }
    }

    protected override void OnStart() => m_Renderers = Node.GetAllInChildren<MeshRenderer>(includeInactive: true);

    protected override void OnUpdate()
    {
        bool hides = SideInFrontOfHero is { } side && Math.Abs(side) < HeroRadius + m_Radius;
        float alpha = Maths.MoveTowards(m_Alpha, hides ? Alpha : 1f, Time.Delta / FadeSeconds);
        if (alpha == m_Alpha)
            return;

        m_Alpha = alpha;
        foreach (var renderer in m_Renderers)
            renderer.Alpha = alpha;
    }
}
