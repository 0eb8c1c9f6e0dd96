namespace Grimlet.Tools;

/// <summary>
/// The curves that every per-level table is made from. They describe a par player: one who wins each pass once, spends what it pays
/// and switches to each new gun. Such a player's gun level and player level keep the same pace.
/// </summary>
public static class Economy
{
    public const int TopPlayerLevel = 100;
    public const int TopGunLevel = 120;
    public const int TopHelperLevel = 30;

    /// <summary>Damage a second of the first gun at level 1. A health factor of 1 is matched to it.</summary>
    public const double BaseDamagePerSecond = 100;

    /// <summary>
    /// How much more health the hard line's monsters have than those of a normal pass, since its player also has its gold and takes six
    /// pets along.
    /// </summary>
    public const double HardLineHealth = 1.1;

    /// <summary>
    /// A hard pass beside the normal line teaches little new: the player's level keeps pace with that line, and so do the gifts that
    /// follow it.
    /// </summary>
    public const double HardLineExperience = 0.1;

    private const double LevelsPerPass = 1;

    /// <summary>So many hard passes are a match for who is still on the normal line. The others wait beyond its end.</summary>
    private const int HardPassesBeside = 10;

    /// <summary>The level of a player who has taken all that is free when both lines are won.</summary>
    private const double CampaignEndLevel = 67;

    private const double DamageGrowth = 1.04;
    private const double FirstPassGold = 250;
    private const double GoldGrowth = 1.25;
    private const int LastNormalPass = 60;

    /// <summary>
    /// How much more gold each level earns after the campaign, be it the player's or that of a hard pass. Prices keep their growth until
    /// both lines are won.
    /// </summary>
    private const double LateGoldGrowth = 1.08;

    /// <summary>
    /// How many times as much a win pays after the campaign, measured by the player's level: that no longer runs three ahead of his pass.
    /// What is paid beside the lines catches up over the campaign's last levels.
    /// </summary>
    private const double LateWinGold = 1.7;

    /// <summary>The gun level of a player who has taken all that is free when both lines are won.</summary>
    private const int LinesEndGunLevel = 84;

    /// <summary>How much dearer each upgrade is from there on, where no win pays more than the one before.</summary>
    private const double LatePriceGrowth = 1.065;

    private const double LevelsToCatchUp = 4;

    /// <summary>The steps of a main gun: level cap, attack factor and the chip that leads to the step.</summary>
    public static readonly (int Cap, double Attack, int Chip)[] Steps =
    [
        (10, 1, 0),
        (20, 1.1, SpecialItemIdConstVal.GREENCHIP),
        (30, 1.21, SpecialItemIdConstVal.BLUECHIP),
        (45, 1.33, SpecialItemIdConstVal.PURPLECHIP),
        (60, 1.46, SpecialItemIdConstVal.ORANGECHIP),
        (80, 1.6, SpecialItemIdConstVal.COLORCHIP),
    ];

    /// <summary>The gun level, and the player level, with which a par player starts a normal pass.</summary>
    public static double ParLevel(double pass) => 1 + LevelsPerPass * (pass - 1);

    /// <summary>The same for a player who takes all that is free, as autoplay measures him.</summary>
    public static double GiftedLevel(double pass) => Math.Max(ParLevel(pass), Math.Min(5 + 2 * pass, 10 + 1.07 * pass));

    public static double ParPass(double level) => 1 + (level - 1) / LevelsPerPass;

    /// <summary>The normal pass that a hard pass is as hard as, if the normal line went on.</summary>
    public static double HardPassAsNormal(int hardPass) => hardPass <= HardPassesBeside
        ? 18 + 4 * hardPass
        : LastNormalPass + 2 + 0.75 * (hardPass - HardPassesBeside);

    public static int StepOf(double level) => Math.Min(Steps.Count(step => step.Cap < level), Steps.Length - 1);

    public static double GunDamagePerSecond(double level) => BaseDamagePerSecond * Math.Pow(DamageGrowth, level - 1);

    public static double RankFactor(double rank) => Math.Pow(1.15, rank - 1);

    public static double HeroAttack(double playerLevel) => 1 + 0.01 * (playerLevel - 1);

    /// <summary>The damage factor of a second weapon's or pet's own level and quality.</summary>
    public static double HelperFactor(int level, int quality) => (1 + 0.08 * (level - 1)) * (quality == 2 ? 1.25 : 1);

    /// <summary>A par player's damage at a gun level, as a multiple of a new player's.</summary>
    public static double ParPower(double level)
    {
        double rank = Math.Min(6, 1 + ParPass(level) / 12);
        double talentsAndHelpers = 1 + 0.02 * (level - 1);
        return GunDamagePerSecond(level) / BaseDamagePerSecond * Steps[StepOf(level)].Attack * RankFactor(rank)
            * HeroAttack(Math.Min(level, TopPlayerLevel)) * talentsAndHelpers;
    }

    /// <summary>What a par player's damage does to a horde: later guns, gadgets and pets waste less of their fire.</summary>
    public static double Firepower(double level) => ParPower(level) * (1 + 0.02 * (level - 1));

    /// <summary>
    /// Monster health starts below par, so that the first passes are easy, and is beyond it from the second chapter on, where a player
    /// who takes all that is free has to meet his match; most of all in the last two.
    /// </summary>
    public static double MonsterHealth(double pass) => Firepower(ParLevel(pass))
        * Math.Min(1, 0.7 + 0.0125 * (pass - 1)) * Math.Clamp(1 + 0.07 * (pass - 9), 1, 1.6)
        * (1 + 0.006 * Math.Max(0, pass - 5) + 0.035 * Math.Max(0, pass - 40));

    /// <summary>
    /// Ordinary monsters toughen beyond that, since later guns, gadgets and pets hit whole packs at once. After the campaign they alone
    /// press a strong player: a tougher boss would only last longer.
    /// </summary>
    public static double HordeToughness(double pass) =>
        Math.Max(1, 1 + Math.Min(0.03 * (pass - 5), 1.2)) + 0.05 * Math.Max(0, pass - LastNormalPass);

    /// <summary>How gold grows along the campaign, in what passes pay and in what upgrades cost.</summary>
    public static double GoldFactor(double level) => Math.Pow(GoldGrowth, level - 1);

    /// <summary>How the prices of gun levels and talents grow.</summary>
    public static double PriceFactor(int level)
    {
        int onTheLines = Math.Min(level, LinesEndGunLevel);
        return GoldFactor(onTheLines) * Math.Pow(LatePriceGrowth, level - onTheLines);
    }

    /// <summary>What every amount of gold that goes by the player's level is multiplied by.</summary>
    public static double EarnedFactor(double level)
    {
        double inCampaign = Math.Min(level, ParLevel(LastNormalPass));
        return GoldFactor(inCampaign) * Math.Pow(LateGoldGrowth, level - inCampaign);
    }

    /// <summary>What a pass pays a par player of this level. Whatever else goes by the player's level is a multiple of it.</summary>
    public static double PassGold(double level) => FirstPassGold * EarnedFactor(level);

    /// <summary>The same for fights beside the lines, which are to be worth as many wins at every level.</summary>
    public static double SideFightGold(int level) =>
        PassGold(level) * Math.Pow(LateWinGold, Math.Clamp((level - ParLevel(LastNormalPass)) / LevelsToCatchUp, 0, 1));

    public static double GunLevelCost(int level) => 100 * PriceFactor(level);

    public static double TalentCost(int upgrade) => 35 * PriceFactor(upgrade);

    /// <summary>Helpers arrive later than the gun and rise a level for every two and a half of its.</summary>
    public static double HelperLevelCost(int level, int quality) => 0.3 * quality * GunLevelCost(1) * GoldFactor(5 + 2.5 * level);

    public static double PassExperience(double pass) => 100 + 20 * (pass - 1);

    /// <summary>The hard passes after the campaign are there to be replayed, and teach as much as the normal line's.</summary>
    public static double HardPassExperience(int hardPass) =>
        PassExperience(HardPassAsNormal(hardPass)) * (hardPass > HardPassesBeside ? 1 : HardLineExperience);

    /// <summary>
    /// The experience at which a level is complete: what the passes before the next level's par pass pay together. After the campaign
    /// each level takes more replays than the one before, so that the top one is two months away.
    /// </summary>
    public static double TotalExperience(int level)
    {
        double passesWon = ParPass(level + 1) - 1;
        double beyond = Math.Max(0, level - CampaignEndLevel);
        return passesWon * (PassExperience(1) + PassExperience(passesWon)) / 2 + 1800 * beyond * beyond;
    }

    /// <summary>The damage of one hit that gives an item its share of a damage rate.</summary>
    public static double HitDamage(ItemItem item, double damagePerSecond) => damagePerSecond * item.dtime / item.showParam;

    /// <summary>Rounds to three significant digits, which reads well and is finer than a player notices.</summary>
    public static double Tidy(double value) => (double)(decimal)Round(value, Math.Pow(10, Math.Floor(Math.Log10(value)) - 2));

    /// <summary>A tidy whole amount.</summary>
    public static double Whole(double value) => Math.Round(Tidy(value));

    private static double Round(double value, double unit) => Math.Round(value / unit) * unit;
}
