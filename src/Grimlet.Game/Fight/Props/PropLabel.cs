namespace Grimlet.Game;

/// <summary>
/// The name that floats over a pickup or a trapped survivor, except where it would cover the hero or a crystal he guards. Where it would cover an older one, it steps
/// up, and it stays away from a heap that has names enough. At a side of the screen it slides inwards.
/// </summary>
public sealed class PropLabel : Component
{
    /// <summary>In screen units, which at the fight camera's distance are also the label's own.</summary>
    private const float LineHeight = 40f;

    /// <summary>More of them would hide the monsters, and nobody could tell what lies where.</summary>
    private const int MostInHeap = 3;

    /// <summary>How near to each other the things of one heap lie on the screen.</summary>
    private const float HeapReach = 400f;

    private const float SideGap = 16f;
    private const float CameraDistance = 46f;

    /// <summary>Half the hero's width and height on the screen, with half a line of text.</summary>
    private static readonly Vector2 s_heroHalf = new(45f, 95f);

    /// <summary>The same of a crystal with its health bar.</summary>
    private static readonly Vector2 s_crystalHalf = new(75f, 125f);

    private static readonly PerGame<List<PropLabel>> s_shown = new(() => []);

    /// <summary>How near the hero has to be for it to show, in metres; 0 for always.</summary>
    [Tunable] public float Reach;

    [Bind(".")] private Text m_Text = null!;

    private Vector2 m_RestPosition;
    private Vector2 m_Rest;
    private Vector2 m_ScreenSpot;
    private float m_HalfWidth;

    protected override void OnStart() => m_RestPosition = Node.Rect!.AnchoredPosition;

    protected override void OnEnable() => s_shown.Value.Add(this);

    protected override void OnDisable() => s_shown.Value.Remove(this);

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera)
            return;

        var spot = camera.WorldToScreen(Node.Parent!.Position);
        m_Rest = spot.XY() + m_RestPosition;
        float scale = CameraDistance / spot.Z;
        m_HalfWidth = (m_Text.Extent.X + SideGap) / 2 * scale;
        m_Text.Enabled = !BossTitle.IsShown && Global.gApp.CurScene is not FightScene { Ended: true }
            && m_Rest.X >= 0f && m_Rest.X <= Screen.Width && m_Rest.Y < Screen.Height - FightUI.BarsHeight
            && (Reach <= 0f || IsHeroNear())
            && !IsHeapNamed();
        if (!m_Text.Enabled)
            return;

        float slide = Math.Clamp(m_HalfWidth - m_Rest.X, 0f, m_HalfWidth) - Math.Clamp(m_HalfWidth + m_Rest.X - Screen.Width, 0f, m_HalfWidth);
        m_ScreenSpot = m_Rest + new Vector2(slide, 0f);
        while (OlderOneInTheWay() is { } other)
            m_ScreenSpot.Y = other.m_ScreenSpot.Y + LineHeight + 1f;
        m_Text.Enabled = !CoversHero(camera) && !CoversCrystal(camera);
        Node.Rect!.AnchoredPosition = m_RestPosition + (m_ScreenSpot - m_Rest) / scale;
    }

    private bool IsHeroNear() => Global.gApp.CurScene.GetMainPlayer() is not { } hero
        || Vector2.DistanceSquared(hero.Position.XY(), Node.Parent!.Position.XY()) < Reach * Reach;

    private bool CoversHero(Camera camera) => Global.gApp.CurScene.GetMainPlayer() is { } hero && Covers(hero, s_heroHalf, camera);

    private bool CoversCrystal(Camera camera)
    {
        if ((Global.gApp.CurScene as FightScene)?.GetCrytalCtrl() is not { } crystals)
            return false;

        foreach (var crystal in crystals.GetAllCrystal())
        {
            if (!crystal.GetICrystalDestroyed() && Covers(crystal.Node, s_crystalHalf, camera))
                return true;
        }

        return false;
    }

    private bool Covers(Node standing, Vector2 half, Camera camera)
    {
        var gap = Vector2.Abs(camera.WorldToScreen(standing.Position).XY() + new Vector2(0f, half.Y) - m_ScreenSpot);
        return gap.X < m_HalfWidth + half.X && gap.Y < half.Y;
    }

    private bool IsHeapNamed()
    {
        int names = 0;
        foreach (var other in s_shown.Value)
        {
            if (other == this)
                break;
            if (other.m_Text.Enabled && Vector2.DistanceSquared(other.m_Rest, m_Rest) < HeapReach * HeapReach)
                names++;
        }

        return names >= MostInHeap;
    }

    private PropLabel? OlderOneInTheWay()
    {
        foreach (var other in s_shown.Value)
        {
            if (other == this)
                break;
            if (!other.m_Text.Enabled)
                continue;

            var gap = Vector2.Abs(other.m_ScreenSpot - m_ScreenSpot);
            if (gap.X < other.m_HalfWidth + m_HalfWidth && gap.Y < LineHeight)
                return other;
        }

        return null;
    }
}
