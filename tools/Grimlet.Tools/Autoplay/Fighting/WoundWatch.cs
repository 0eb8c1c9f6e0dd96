namespace Grimlet.Tools;

/// <summary>Notes who hurts the hero in one fight: whichever monster, shot or trap touched him last.</summary>
public sealed class WoundWatch(GameDriver game)
{
    private const float Reach = 1.5f;

    private readonly List<Collider> _near = [];
    private readonly Dictionary<string, int> _hearts = [];
    private string _nearest = "?";

    /// <summary>Call it every frame with the hearts that it cost. A shot is gone by then, so the frame before tells.</summary>
    public void Look(int heartsLost)
    {
        if (heartsLost > 0)
            _hearts[_nearest] = _hearts.GetValueOrDefault(_nearest) + heartsLost;

        var hero = game.Hero.Node.Position.XY();
        _near.Clear();
        Physics.OverlapCircle(hero, Reach, Physics.AllLayers, _near);
        if (_near.Select(thing => thing.Node).Where(Hurts).MinBy(node => Vector2.Distance(node.Position.XY(), hero)) is { } nearest)
            _nearest = NameOf(nearest);
    }

    public override string ToString() => string.Join(", ", _hearts.OrderByDescending(wound => wound.Value).Select(wound => $"{wound.Value} {wound.Key}"));

    private static bool Hurts(Node node) => node.Tag == GameConstVal.MonsterTag || Lookout.Hurts(node);

    private static string NameOf(Node node) => node.GetInParents<Monster>() is not { } monster ? node.Name
        : node == monster.Node ? $"{monster.GetMonsterId()}" : $"{monster.GetMonsterId()} {node.Name}";
}
