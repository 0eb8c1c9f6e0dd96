namespace Grimlet.Game;

/// <summary>
/// The name that floats over a pickup or a trapped survivor. Only what lies next to the hero is named: so no name ever lies over another, or reaches the HUD's own
/// words. It hides where it would cover the hero, his hearts or a crystal he guards.
/// </summary>
public sealed class PropLabel : Component
{
    /// <summary>How near the hero has to be for it to show, in metres.</summary>
    private const float Reach = 5f;

    /// <summary>Half the width and height of what it keeps off, in screen units, with half a line of text.</summary>
    private static readonly Vector2 s_heroHalf = new(45f, 95f), s_heartsHalf = new(130f, 42f), s_crystalHalf = new(75f, 125f);

    private static readonly PerGame<List<PropLabel>> s_shown = new(() => []);

    [Bind(".")] private Text m_Text = null!;

    private Vector3 Spot => Node.Parent!.Position;

    protected override void OnEnable() => s_shown.Value.Add(this);

    protected override void OnDisable() => s_shown.Value.Remove(this);

    protected override void OnLateUpdate() => m_Text.Enabled = !BossTitle.IsShown
        && Global.gApp.CurScene is FightScene { Ended: false } fight
        && fight.GetMainPlayer() is { } hero
        && IsNextTo(hero)
        && !CoversHero(hero)
        && !CoversCrystal(fight);

    private bool IsNextTo(Node hero)
    {
        float distance = DistanceTo(hero);
        if (distance > Reach)
            return false;

        foreach (var other in s_shown.Value)
        {
            if (other != this && other.DistanceTo(hero) < distance)
                return false;
        }

        return true;
    }

    private float DistanceTo(Node hero) => Vector2.Distance(hero.Position.XY(), Spot.XY());

    private bool CoversHero(Node hero) => Covers(OnScreen(hero.Position) + new Vector2(0f, s_heroHalf.Y), s_heroHalf)
        || Covers(OnScreen(hero.Position + Maths.Up * FightUI.HeartHeight), s_heartsHalf);

    private bool CoversCrystal(FightScene fight)
    {
        if (fight.GetCrytalCtrl() is not { } crystals)
            return false;

        foreach (var crystal in crystals.GetAllCrystal())
        {
            if (!crystal.GetICrystalDestroyed() && Covers(OnScreen(crystal.Node.Position) + new Vector2(0f, s_crystalHalf.Y), s_crystalHalf))
                return true;
        }

        return false;
    }

    private bool Covers(Vector2 middle, Vector2 half)
    {
        var gap = Vector2.Abs(OnScreen(Node.Position) - middle);
        return gap.X < m_Text.Extent.X / 2 + half.X && gap.Y < half.Y;
    }

    private static Vector2 OnScreen(Vector3 position) => Camera.Main!.WorldToScreen(position).XY();
}
