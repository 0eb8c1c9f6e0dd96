namespace Grimlet.Tools;

// Where the hero would stand if nothing were dangerous.
public sealed partial class FightBot
{
    /// <summary>The share of the gun's reach up to which it walks at a monster.</summary>
    private const float ShootingShare = 0.85f;

    private const float PickupReach = 8f;
    private const float FindReach = 30f;
    private const float GuardReach = 12f;

    /// <summary>A find that takes longer to reach lies behind something.</summary>
    private const float FindPatience = 12f;

    private readonly HashSet<Vector2> _leftBehind = [];
    private Vector2 _soughtFind;
    private double _soughtSince;
    private Vector2 _shotFrom;
    private double _dealt;
    private float _dealtAt;

    private float ShootingDistance => Math.Min(game.Hero.GetFight().LockRadius * ShootingShare, 8f);

    private static Vector2 Spot(Component thing) => thing.Node.Position.XY();

    /// <summary>Where the nearest such thing below a node is that the hero can still stand on.</summary>
    private Vector2? Waiting<T>(Node root) where T : Component =>
        Nearest(root.GetAllInChildren<T>().Where(thing => thing.Node.Get<Collider>() is { Enabled: true }).Select(Spot), Here);

    private static Vector2? Nearest(IEnumerable<Vector2> spots, Vector2 to) =>
        spots.Select(spot => (Vector2?)spot).MinBy(spot => Vector2.DistanceSquared(spot!.Value, to));

    private Vector2 Goal()
    {
        var objective = game.Fight.GetTaskMgr().GetCurTaskMode();
        var monsters = _lookout.Monsters.Select(Spot);
        if (objective is TowerMode && objective.Node.GetInChildren<TowerBorder>() is { } gate)
            return new Vector2(Nearest(monsters, Spot(gate))?.X ?? 0f, Spot(gate).Y + 2f);

        // What stands in the way of a vehicle falls at once.
        if (game.Hero.HasCarrier() && Nearest(_lookout.Monsters.Where(monster => monster is MonsterElement).Select(Spot), Here) is { } fixture)
            return fixture;

        bool isOnGuard = objective is KillMonstersGuardCrystalMode or CountDownGuardCrystalMode;
        float reach = isOnGuard ? PickupReach / 2 : PickupReach;
        if (Nearest(_lookout.Pickups, Here) is { } pickup && Vector2.Distance(pickup, Here) < reach && Ground.IsClear(Here, pickup))
            return pickup;
        if (Rescues && Nearest(CampFinds().Where(spot => !_leftBehind.Contains(spot)), Here) is { } find && IsWorthTheWay(find))
            return find;
        if (Errand(objective) is { } errand)
            return errand;

        if (objective?.Target?.Get<Monster>() is { } wanted)
            return Approach(Spot(wanted));
        if (isOnGuard && game.Fight.GetCrytalCtrl() is { } crystals)
        {
            var home = Spot(crystals);
            return Nearest(monsters, home) is { } raider && Vector2.Distance(raider, home) < GuardReach
                ? Approach(raider)
                : home + Vector2.UnitY * 2f;
        }

        // The objective's arrow goes out once a boss is in sight, but nobody forgets him over his company.
        var bosses = _lookout.Monsters.Where(monster => monster.GetMonsterItem().type == (int)Monster.MonsterType.Boss).Select(Spot);
        return (Nearest(bosses, Here) ?? Nearest(monsters, Here)) is { } quarry ? Approach(quarry) : Vector2.Zero;
    }

    /// <summary>Survivors and camp materials land out of sight, so it looks farther for them than for anything else.</summary>
    private IEnumerable<Vector2> CampFinds()
    {
        List<Collider> near = [];
        Physics.OverlapCircle(Here, FindReach, Physics.AllLayers, near);
        return near.Where(thing => thing.Node.Get<BaseProp>() is NpcProp or CampResProp).Select(Spot);
    }

    private bool IsWorthTheWay(Vector2 find)
    {
        if (find != _soughtFind)
            (_soughtFind, _soughtSince) = (find, Time.ElapsedExact);
        return Time.ElapsedExact - _soughtSince < FindPatience || !_leftBehind.Add(find);
    }

    private Vector2? Errand(BaseTaskMode? objective)
    {
        if (objective?.Target is { } target && target.Get<Monster>() is null)
            return target.Position.XY();
        if (objective is CollectNpcShadeMode)
            return Waiting<NpcProp>(objective.Node);
        return objective is ActiveTurretMode ? Waiting<ActivateTurret>(objective.Node.Parent!.Parent!) : null;
    }

    private Vector2 Approach(Vector2 quarry)
    {
        float distance = Vector2.Distance(quarry, Here);
        bool isHidden = Physics.Raycast(Here, (quarry - Here).Normalized(), distance, 1 << GameConstVal.StaticMapLayer, out _);
        return distance > ShootingDistance || isHidden || ShootsInVain() ? quarry : Here;
    }

    /// <summary>Whether it has stood for long without hurting anything, since a corner takes all its shots.</summary>
    private bool ShootsInVain()
    {
        if (Vector2.Distance(Here, _shotFrom) > 0.5f || game.DamageDealt > _dealt)
            (_shotFrom, _dealt, _dealtAt) = (Here, game.DamageDealt, game.Fight.GetCurTime());
        return game.Fight.GetCurTime() - _dealtAt > StuckSeconds;
    }
}
