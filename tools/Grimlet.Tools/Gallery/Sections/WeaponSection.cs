namespace Grimlet.Tools;

/// <summary>Each weapon in both forms, without the HUD: a shot on its way to a pack of walkers, and its impact.</summary>
public sealed class WeaponSection : IGallerySection
{
    private const string Raised = "+";
    private const double Unkillable = 1e6;
    private const float Bearing = 8f;
    private const float ShareOfRange = 0.8f;
    private const float FurthestPack = 6.8f;
    private const float ThrowingDistance = 4.6f;
    private const float StepBack = 1.6f;
    private const float WarmUp = 1.2f;
    private const float Patience = 15f;
    private const int FramesOfFlight = 3;
    private const int FramesOfThrow = 6;
    private const int FramesOfImpact = 2;
    private const int FramesOfBlast = 4;

    private static readonly ScreenRect s_picture = new(new Vector2(360, 780), new Vector2(1080, 1500));

    /// <summary>Where the walkers stand: ahead of the first one, and to the left of the line of fire.</summary>
    private static readonly Vector2[] s_pack = [new(0f, 0f), new(0.9f, 1.7f), new(0.5f, -1.7f), new(2f, 0.2f), new(1.2f, 3.4f)];

    public string Name => "weapons";

    public IEnumerable<string> Items(ContentLibrary content) =>
        FiringRange.Weapons(content).SelectMany(item => new[] { item.name, item.name + Raised });

    public void Show(string item, Gallery gallery)
    {
        using var game = new GameDriver();
        game.SkipLogoAndTutorial();
        var range = new FiringRange(game, item.Replace(Raised, ""), item.EndsWith(Raised) ? MainGun.TopStep : 0, Unkillable);
        game.Panel<FightUI>().Node.Active = false;
        game.Hero.GetWeaponMgr().GetFirstGun().Node.Active = range.IsMain;
        var spots = PackAt(range.IsMain ? MathF.Min(range.Gun.AtkRange * ShareOfRange, FurthestPack) : ThrowingDistance);
        var pack = spots.ConvertAll(spot => game.Spawn(GameDriver.Shambler, spot.X, spot.Y));
        void Hold() => pack.ForEach(walker => walker.Node.Position = spots[pack.IndexOf(walker)].WithZ());
        game.BeforeFrame += Hold;

        game.Run(WarmUp);
        AwaitShot(game);
        if (range.IsMain)
            game.Step(FramesOfFlight);
        else
            StepOff(game);
        gallery.Shoot(item, s_picture);

        // What is laid on the ground needs the walkers to come.
        if (!range.IsMain)
            game.BeforeFrame -= Hold;
        double before = game.DamageBy(range.Gun.SourceId);
        if (!game.TryRunUntil(() => game.DamageBy(range.Gun.SourceId) > before, Patience))
            gallery.Fault("it dealt no damage");
        game.Step(range.IsMain ? FramesOfImpact : FramesOfBlast);
        gallery.Shoot(item + " hit", s_picture);
    }

    private static List<Vector2> PackAt(float distance) =>
        [.. s_pack.Select(spot => Maths.Direction(Bearing) * (distance + spot.X) + Maths.Direction(Bearing + 90f) * spot.Y)];

    /// <summary>Runs until a shot leaves, which the shove that comes with each one gives away.</summary>
    private static void AwaitShot(GameDriver game)
    {
        bool IsShoving() => game.Hero.RoleNode.GetInChildren<ExternBullet>() is not null;
        game.TryRunUntil(() => !IsShoving(), WarmUp);
        game.TryRunUntil(IsShoving, Patience);
    }

    /// <summary>Takes the hero off what he has just thrown or laid.</summary>
    private static void StepOff(GameDriver game)
    {
        for (int i = 0; i < FramesOfThrow; i++)
        {
            game.Hero.Node.Position -= Maths.Direction(Bearing).WithZ() * (StepBack / FramesOfThrow);
            game.Step();
        }
    }
}
