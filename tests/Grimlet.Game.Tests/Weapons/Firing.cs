namespace Grimlet.Game.Tests;

/// <summary>What the tests that fire weapons share.</summary>
internal static class Firing
{
    public const double Unkillable = 1e6;

    /// <summary>What the camp adds to every gun, even in a new game.</summary>
    public static double CampBonus(TestGame game) => 1 + game.Hero.GetBuffMgr().GetIncFireAtk();

    /// <summary>Once the fire stops, only pooled things remain, and they are parked.</summary>
    public static void AssertNothingIsLeft(TestGame game, Gun gun)
    {
        gun.Node.Active = false;
        IEnumerable<string> Litter() => game.App.gBulletNode.Children
            .Where(node => node.Name != "arena_border" && node.Get<BaseProp>() is null)
            .Where(node =>
                node.Position != App.ParkingSpot || node.Get<EffectNode>() is null && !BulletConfig.BulletPath.ContainsKey(node.Name))
            .Select(node => node.Name);

        game.TryRunUntil(() => !Litter().Any(), 20f);
        Assert.Empty(Litter());
    }

    /// <summary>Runs for a while, and answers in how many frames the source dealt its column's value once or twice.</summary>
    public static int AssertHitsFor(TestGame game, WeaponBulletId source, string column, float seconds)
    {
        double unit = game.Fight.GetGunPassDataItem().Column<double[]>(column)![0];
        double booked = game.DamageBy(source);
        int frames = 0;
        game.TryRunUntil(() =>
        {
            frames += Math.Round((game.DamageBy(source) - booked) / unit, 3) is 1 or 2 ? 1 : 0;
            booked = game.DamageBy(source);
            return false;
        }, seconds);
        Assert.True(frames > 0, $"{source} never dealt {unit}; in all it dealt {booked}");
        return frames;
    }
}
