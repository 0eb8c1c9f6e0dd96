/*
 * Checks the camp's own clock and the things that hang on it: day and night, pay for activities,
 * the bonfire, repairs after an attack and the daily limits. The tests move time in two ways, by
 * advancing the running game's clock through PlayUntil and by restarting the game after an
 * absence, and then read the results from the camp and drop managers.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class CampClockTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so each has its own game, which Dispose ends.
    /// </summary>
    private readonly TestGame _game = CampSetup.WithBonfire();

    private CampNpcBehaviorMgr Camp => _game.Data.GetCampNpcBehaviorMgr();

    private CampResDropMgr Drops => _game.Data.GetCampResDropMgr();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_clock_runs_only_while_the_game_does()
    {
        PlayUntil(1000);
        // This lies ahead of the camp time of 1000; after the restart it has to read as 1000, so a
        // time in the future is drawn back to the present.
        Camp.GetData().LastTriggerWarmTime = 9000;
        _game.Restart(TimeSpan.FromHours(5));

        Assert.Equal(1000, Camp.GetCampCurTime(), 1.0);
        Assert.Equal(1000, Camp.GetLastWarmTime(), 1.0);
        Assert.Equal(800, Camp.GetToLightTime(), 1.0);
        // Day and night last 900 seconds each and include their upper bound: 900 is still day,
        // 900.001 is night, 1800 is still night and 1800.5 is day again.
        Assert.Equal(
            [CurTimeEnum.None, CurTimeEnum.DayTime, CurTimeEnum.Night, CurTimeEnum.Night, CurTimeEnum.DayTime],
            new[] { 0, 900, 900.001, 1800, 1800.5 }.Select(Camp.GetCurDayTimeByTime));
    }

    [Fact]
    public void An_activity_pays_whole_periods_once_and_nothing_while_its_building_is_broken()
    {
        Camp.GetData().BonFireOkTime = 2000;
        PlayUntil(899);
        Assert.False(Camp.CalcWarmReward(false));

        PlayUntil(5000);
        Assert.True(Camp.CalcWarmReward(false));
        Assert.False(Camp.CalcWarmReward(false));
        int paid = 2 * GeneralSetting.Int(GeneralConfigConstVal.CAMP_FIREWARMBEHAVIORHEARTFALL);
        Assert.Equal(paid, Drops.GetCurDropResCount());

        _game.Grant(WOOD, 100);
        Assert.True(Camp.RepairBonFire());
        // The repair at 5000 brings no pay for the time after 2000 in which the fire was out; the
        // count rises by just 8 in this step.
        Assert.False(Camp.CalcWarmReward(false));
        Assert.Equal(paid + 8, Drops.GetCurDropResCount());
    }

    // The bonfire takes 12 wood or 4 of the premium currency, and half as much again for the day's second repair.
    [Theory]
    [InlineData(0, 20, 0, true, 8, 0)]
    [InlineData(1, 20, 0, true, 2, 0)]
    [InlineData(1, 0, 7, true, 0, 1)]
    [InlineData(0, 4, 5, true, 1, 2)]
    [InlineData(0, 4, 2, false, 4, 2)]
    [InlineData(0, 0.5, 4, true, 0.5, 0)]
    public void Premium_currency_makes_up_for_missing_material(
        int repairsToday, double wood, int vex, bool repaired, double woodLeft, int vexLeft)
    {
        // Each earlier repair first needs the fire to have burnt out, and it raises the price of
        // the one under test.
        for (int repair = 0; repair < repairsToday; repair++)
        {
            PlayUntil(Camp.GetBonFireOkTime() + 1);
            _game.SetAmount(WOOD, 100);
            Assert.True(Camp.RepairBonFire());
        }

        PlayUntil(Camp.GetBonFireOkTime() + 1);
        _game.SetAmount(WOOD, wood);
        _game.SetAmount(VEX, vex);

        // One premium coin replaces 3 wood, rounded up to whole coins. With 4 wood, 8 are missing:
        // 3 coins cover 9, so 3 wood are used and 1 is left. With 0.5 wood, 11.5 are missing and 4
        // coins cover all 12. A second repair costs 18 wood or 6 coins. If the coins fall short,
        // nothing is taken.
        Assert.Equal(repaired, Camp.RepairBonFire());

        Assert.Equal(!repaired, Camp.GetNeedRepairBonFire());
        Assert.Equal((woodLeft, vexLeft), (_game.Amount(WOOD), (int)_game.Amount(VEX)));
    }

    [Fact]
    public void An_attack_that_is_let_go_ruins_the_camp_until_all_of_the_repair_is_paid()
    {
        Camp.RecordCampWaitTime();
        Assert.True(Camp.CalcGetCampWaitState());
        Camp.AwayFromCampFight();
        Assert.False(Camp.CalcGetCampWaitState());

        _game.SetAmount(WOOD, 20);
        _game.SetAmount(STONE, 6);
        _game.SetAmount(VEX, 4);
        // One coin too few refuses the repair and leaves the wood untouched; with the fifth, all
        // three stocks are used up exactly.
        Assert.False(Camp.RepairBuild());
        Assert.Equal((0, 20.0), (Camp.GetCampBuildActiveSelf(), _game.Amount(WOOD)));

        _game.SetAmount(VEX, 5);
        Assert.True(Camp.RepairBuild());
        Assert.Equal(1, Camp.GetCampBuildActiveSelf());
        Assert.Equal(0, _game.Amount(WOOD) + _game.Amount(STONE) + _game.Amount(VEX));
        Assert.Equal(20, _game.Data.GetNpcMgr().GetData().npcRedHeartList.Sum(record => record.forceAddHeartNumCount));
    }

    [Fact]
    public void Videos_start_afresh_at_midnight_and_repairs_at_six()
    {
        Camp.GetData().BonFireRepairTimes = 2;
        Drops.CampResAdComplet();
        Assert.Equal((false, 1), (Drops.GetHasDropResAd(), Drops.GetCampAdDropResWatchTimes()));

        // Thirteen hours have to cross midnight but not six, and five more have to cross six, so
        // this holds for a start between noon and five in the afternoon.
        _game.Restart(TimeSpan.FromHours(13));
        int drops = GeneralSetting.Int(GeneralConfigConstVal.CAMP_AD_FALL_HEART);
        Assert.Equal((drops, 0, 2), (Drops.GetCurDropResCount(), Drops.GetCampAdDropResWatchTimes(), Camp.GetBornFireRepairTimes()));

        _game.Restart(TimeSpan.FromHours(5));
        Assert.Equal(0, Camp.GetBornFireRepairTimes());
    }

    [Fact]
    public void A_grown_players_videos_drop_more()
    {
        const int level = 40;
        _game.Train(level);
        Drops.CampResAdComplet();

        double drops = GeneralSetting.Double(GeneralConfigConstVal.CAMP_AD_FALL_HEART)
            * _game.Tables.CampResDropParamsConfig[level].adDropTimesParam;
        // The product need not be whole while the drops are counted in whole pieces, hence the
        // tolerance of half a piece.
        Assert.Equal(drops, Drops.GetCurDropResCount(), 0.5);
    }

    /// <summary>
    /// Advances by the distance from the present camp time, so targets must not lie in the past.
    /// </summary>
    private void PlayUntil(double campTime) => _game.Clock.Advance(TimeSpan.FromSeconds(campTime - Camp.GetCampCurTime()));
}
