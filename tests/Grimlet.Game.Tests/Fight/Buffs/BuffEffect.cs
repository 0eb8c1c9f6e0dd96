/*
 * Pairs a measure taken by FightProbe with a function from the normal value to the expected one,
 * so that the buff tests and the gem tests can state their expectations as short rows. The
 * factories build on three shapes: Scaled multiplies the normal value, Added adds to it, and
 * Likely adds a chance with a tolerance fitted to the number of tries. A test runs Measure without
 * and with the effect and passes both results to AssertChange.
 */
namespace Grimlet.Game.Tests;

/// <summary>One thing that a buff or a gem does: what to measure, and what the measure should become from its normal value.</summary>
public sealed record BuffEffect(Func<FightProbe, double> Measure, Func<double, double> Expected, double Tolerance = 0.001)
{
    /// <summary>
    /// Slack in seconds for durations, which are read off in whole steps of the game and so end a
    /// little late.
    /// </summary>
    private const double TwoFrames = 0.07;

    public static BuffEffect Attack(double gain) => Scaled(probe => probe.BulletDamage(FightProbe.Walker), gain);

    public static BuffEffect BossDamage(double gain) => Scaled(probe => probe.BulletDamage(FightProbe.Boss), gain);

    /// <summary>
    /// Takes the share that is left, not a gain: 0.6 becomes a gain of -0.4, and the normal damage
    /// is expected to fall to 0.6 of itself.
    /// </summary>
    public static BuffEffect ShotStrength(double share) => Scaled(probe => probe.ShotDamage(), share - 1);

    /// <summary>
    /// The tolerance is in hits, since the measure counts whole hits in ten seconds.
    /// </summary>
    public static BuffEffect FireSpeed(double gain) => Scaled(probe => probe.HitsInTenSeconds(), gain, tolerance: 2.5);

    public static BuffEffect Bullets(double more) => Added(probe => probe.Volley().Count, more);

    /// <summary>
    /// Bullets that share a rounded heading count as one line, whereas Bullets counts them all.
    /// </summary>
    public static BuffEffect Lines(double more) => Added(probe => probe.Volley().Distinct().Count(), more);

    public static BuffEffect RunSpeed(double gain) => Scaled(probe => probe.RunningDistance(), gain, tolerance: 0.25);

    public static BuffEffect Absorbs(int ofThreeHits) => Added(probe => probe.Escapes(3), ofThreeHits);

    /// <summary>
    /// For a chance of 0.3 and 1000 tries, Likely allows 4 * sqrt(0.3 * 0.7 / 1000), about 0.058
    /// either way.
    /// </summary>
    public static BuffEffect Dodge(double chance) => Likely(probe => probe.Escapes(FightProbe.Tries) / (double)FightProbe.Tries, chance);

    public static BuffEffect CritChance(double chance) => Likely(probe => probe.CritShare(), chance);

    public static BuffEffect InstantKill(double chance) => Likely(probe => probe.InstantKillShare(), chance);

    public static BuffEffect CritDamage(double gain) => Scaled(probe => probe.CritFactor(), gain);

    public static BuffEffect CritFreeze(double seconds) => Added(probe => probe.SecondsFrozenByCrit(), seconds, TwoFrames);

    public static BuffEffect CritSplash(double share) => Added(probe => probe.CritSplash(), share);

    public static BuffEffect CritBurn(double share) => Added(probe => probe.CritBurn(), share);

    public static BuffEffect BurnDamage(double gain) => Scaled(probe => probe.BurnTick(), gain);

    public static BuffEffect BurnTime(double gain) => Scaled(probe => probe.BurnSeconds(), gain, 2 * TwoFrames);

    public static BuffEffect Slows(double share) => Scaled(probe => probe.WalkAfterHit(), -share, tolerance: 0.1);

    public static BuffEffect SlowsFor(double seconds) => Added(probe => probe.SecondsSlowedByHit(), seconds, TwoFrames);

    /// <summary>
    /// The probe lowers the health by one percent at a time, so a line that falls between two steps
    /// reads up to 0.01 too low.
    /// </summary>
    public static BuffEffect Executes(int kind, double line) => Added(probe => probe.ExecutionLine(kind), line, tolerance: 0.011);

    public static BuffEffect PickupTime(double gain) => Scaled(probe => probe.PickupSeconds(), gain, 2 * TwoFrames);

    public static BuffEffect Bags(GameProp bag, int count) => Added(probe => probe.BagsDropped(bag), count);

    public static BuffEffect Helper(WeaponBulletId source, Action<TestGame> call, double gain) =>
        Scaled(probe => probe.HelperDamage(source, call), gain);

    /// <summary>A turret takes some five seconds to come down and unfold, and a moment more to land its first hit.</summary>
    public static BuffEffect Turrets(WeaponBulletId source, float every, float seconds) =>
        Added(probe => probe.TurretSeconds(source, within: every + 5f), seconds, tolerance: 0.5);

    public static BuffEffect Added(Func<FightProbe, double> measure, double more, double tolerance = 0.001) =>
        new(measure, normal => normal + more, tolerance);

    /// <summary>Asserts the change from the normal measure, and that it is large enough to be told from none.</summary>
    public void AssertChange(double normal, double buffed)
    {
        // Without this a buff that does nothing could pass on a wide tolerance. It also means that
        // a Scaled effect needs a normal value other than zero, because zero times any gain is
        // still zero.
        Assert.NotEqual(normal, Expected(normal), Tolerance);
        Assert.Equal(Expected(normal), buffed, Tolerance);
    }

    private static BuffEffect Scaled(Func<FightProbe, double> measure, double gain, double tolerance = 0.001) =>
        new(measure, normal => normal * (1 + gain), tolerance);

    /// <summary>Allows four standard deviations.</summary>
    private static BuffEffect Likely(Func<FightProbe, double> measure, double chance) =>
        Added(measure, chance, 4 * Math.Sqrt(chance * (1 - chance) / FightProbe.Tries));
}
