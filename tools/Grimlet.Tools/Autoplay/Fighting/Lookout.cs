namespace Grimlet.Tools;

/// <summary>
/// What a player sees around the hero: monsters and the rings that announce them, shots, puddles and warnings. Speeds are judged from one look to the next.
/// </summary>
public sealed class Lookout(GameDriver game)
{
    private const float Sight = 11f;
    private const float MonsterComfort = 2.6f;
    private const float BossComfort = 4f;
    private const float ShotComfort = 0.7f;

    /// <summary>What seems faster than this has been put somewhere else.</summary>
    private const float TopSpeed = 40f;

    private readonly List<Collider> _near = [];
    private readonly List<GroundWarning> _warnings = [];
    private Dictionary<Node, Vector2> _seenBefore = [], _seen = [];
    private double _lastLook;
    private float _sinceLastLook;

    public List<Threat> Threats { get; } = [];

    /// <summary>Every live monster, since the HUD points to those out of sight.</summary>
    public List<Monster> Monsters { get; } = [];

    /// <summary>The pickups in sight that help in the fight, and the survivors who wait to be freed.</summary>
    public List<Vector2> Pickups { get; } = [];

    /// <summary>Whether it is a shot, a blow or a trap that costs the hero a heart.</summary>
    public static bool Hurts(Node node) =>
        node.Tag == GameConstVal.MonsterBulletTag || node.Get<HostileBullet>() is not null || node.Get<AiElePitBullet>() is not null;

    public void Look(Vector2 from)
    {
        (_seenBefore, _seen) = (_seen, _seenBefore);
        (_sinceLastLook, _lastLook) = ((float)(Time.ElapsedExact - _lastLook), Time.ElapsedExact);
        _seen.Clear();
        Threats.Clear();
        Monsters.Clear();
        Pickups.Clear();
        _warnings.Clear();

        foreach (var monster in game.Fight.GetWaveMgr().Monsters)
            NoteMonster(monster, from);
        foreach (var (_, wave) in game.Fight.GetWaveMgr().GetWaves())
        {
            Threats.AddRange(wave.GetDelayMonsters().Where(coming => Vector2.Distance(coming.Spot.XY(), from) < Sight)
                .Select(coming => new Threat(coming.Spot.XY(), default, Aiming.RadiusOf(coming.monster), default, ShotComfort)));
        }

        _near.Clear();
        Physics.OverlapCircle(from, Sight, Physics.AllLayers, _near);
        foreach (var collider in _near)
            NoteCollider(collider);

        game.World.Get<RenderSystem>().CollectVisible(_warnings);
        foreach (var warning in _warnings)
            NoteWarning(warning);
    }

    private void NoteMonster(Monster monster, Vector2 from)
    {
        if (monster.InDeath)
            return;

        Monsters.Add(monster);
        var spot = monster.Node.Position.XY();
        bool isBoss = monster.GetMonsterItem().type == (int)Monster.MonsterType.Boss;
        if (Vector2.Distance(spot, from) < Sight)
            Threats.Add(new Threat(spot, default, Aiming.RadiusOf(monster), Track(monster.Node), isBoss ? BossComfort : MonsterComfort));
    }

    private void NoteCollider(Collider collider)
    {
        var node = collider.Node;
        if (node.Get<TimedProp>() is { } prop && (prop is not (CureProp or MedicalKitProp) || game.Hero.GetPlayerData().CheckCanAddHp()))
            Pickups.Add(node.Position.XY());
        if (node.Get<NpcProp>() is not null)
            Pickups.Add(node.Position.XY());
        if (!Hurts(node))
            return;

        var centre = Vector2.Transform(collider.Offset, node.ToWorld);
        var size = node.Scale.XY() * (collider is CircleCollider circle ? new Vector2(2 * circle.Radius) : ((BoxCollider)collider).Size);
        var span = (size.X > size.Y ? node.AxisX : node.AxisY).XY() * Math.Abs(size.X - size.Y);
        Threats.Add(new Threat(centre - span / 2, span, Math.Min(size.X, size.Y) / 2, Track(node), ShotComfort));
    }

    private void NoteWarning(GroundWarning warning)
    {
        // Other colours show the way or mark a place to stand.
        if (warning.Color.R < 2 * warning.Color.G)
            return;

        var node = warning.Node;
        float reach = warning.Reach * node.Scale.X;
        var (start, ahead) = (node.Position.XY(), node.AxisX.XY() * reach);
        float halfCone = reach * MathF.Sin(float.DegreesToRadians(Math.Min(warning.Angle, 180f) / 2)) * 0.75f;
        Threats.Add(warning.Shape switch
        {
            WarningShape.Lane => new Threat(start, ahead, warning.Width * node.Scale.Y / 2, default, ShotComfort),
            WarningShape.Cone => new Threat(start + ahead * 0.4f, ahead * 0.25f, halfCone, default, ShotComfort),
            _ => new Threat(start, default, reach, default, ShotComfort),
        });
    }

    private Vector2 Track(Node node)
    {
        var spot = _seen[node] = node.Position.XY();
        var velocity = _seenBefore.TryGetValue(node, out var before) ? (spot - before) / _sinceLastLook : default;
        return velocity.Length() < TopSpeed ? velocity : default;
    }
}
