/*
 * Lets an Autoplayer play the game from a new device under different plans and checks how far it
 * gets and with what. A plan limits the passes or days and sets habits such as upgrading or
 * standing still; Play leaves Records, which the tests read together with the game's own managers.
 * A plan that is meant to fail ends in a DriveException, which PassThatStops turns into the number
 * of the pass. Results are checked mainly as ranges.
 */
using Grimlet.Platform;

namespace Grimlet.Game.Tests;

/// <summary>The start of the campaign as different players meet it. test.sh plays the whole line.</summary>
public class AutoplayTests
{
    [Fact]
    public void A_new_player_wins_the_first_eight_passes_at_once_and_is_taught_all_they_bring()
    {
        using var game = NewGame();
        var player = new Autoplayer(game, new AutoplayPlan(Passes: 9));
        player.Play();

        // Nine passes are planned but eight promised, so the record of the last is left out.
        Assert.All(player.Records.SkipLast(1), record => Assert.Equal(1, record.Tries));
        Assert.Equal(0, game.Data.GetNewbieGuideMgr().GetCurGuideId());
        Assert.NotEmpty(game.Data.GetWeaponMgr().GetCurSubWeapon());
        Assert.NotEmpty(game.Data.GetWeaponMgr().GetCurEquipPet());
        Assert.True(game.Data.GetCampGuidMgr().GetStepFinished(1));
        Assert.Equal(0, game.Data.GetMiscMgr().SumPurchaseTimes);
    }

    [Fact]
    public void A_player_who_takes_all_that_is_free_signs_in_and_has_the_better_gun()
    {
        var plan = new AutoplayPlan(Passes: 4);
        int thriftyLevel = GunLevelAfter(plan, VideoMode.Skip, out _);
        int richLevel = GunLevelAfter(plan with { TakesAll = true, TendsCamp = true }, VideoMode.Reward, out int signedIn);

        // The upper bound matters too: what is free should help, but not lift the gun by more than
        // ten levels.
        Assert.InRange(richLevel, thriftyLevel + 1, thriftyLevel + 10);
        Assert.Equal(QuestStateConstVal.RECEIVED, signedIn);
    }

    [Fact]
    public void A_player_who_comes_back_every_day_goes_on_where_he_was()
    {
        using var game = new TestGame(new DriveOptions { Platform = AutoplayVerb.NewDevice() });
        var player = new Autoplayer(game, new AutoplayPlan(Passes: 0) { TakesAll = true, Days = 2, MinutesADay = 6 });
        player.Play();

        Assert.Equal(2 + 1, game.Data.GetMiscMgr().GetSumLoginDayNum());
        // A day has 6 minutes of play, so a last record at minute 7 or later shows that play went
        // on after the first day.
        Assert.InRange(player.Records[^1].Minute, 7, 16);

        // He may lose some, even the last, but fights none again that he has won.
        Assert.All(player.Records, record => Assert.InRange(record.Tries - record.Defeats.Count, 0, 1));
    }

    [Fact]
    public void A_player_who_never_upgrades_is_stopped_after_the_easy_passes() =>
        Assert.InRange(PassThatStops(new AutoplayPlan(Passes: 20) { NoUpgrades = true, Patience = 3 }), 8, 20);

    [Fact]
    public void A_hero_who_stands_still_soon_falls() =>
        Assert.InRange(PassThatStops(new AutoplayPlan(Passes: 5) { StandsStill = true, Patience = 1 }), 2, 5);

    [Fact]
    public void A_player_whose_shots_all_hit_a_corner_goes_nearer()
    {
        const int dozer = 1005;
        using var game = TestGame.InArena();
        var wall = new Node("Wall", game.App.gMapNode) { Tag = GameConstVal.MapTag, Layer = GameConstVal.StaticMapLayer };
        // The wall is 4 wide, so its left end lies at 2.05 - 2 = 0.05, just beside the line x = 0
        // on which the sleeper stands. The way looks open, but shots catch on the corner until the
        // hero moves.
        wall.Position = new Vector3(2.05f, 2f, 0f);
        wall.Add<BoxCollider>(box => box.Size = new Vector2(4f, 0.4f));
        var sleeper = game.Spawn(dozer, 0f, 6f);

        Assert.True(new FightBot(game).Play(30f, () => sleeper.InDeath));
    }

    private static TestGame NewGame() => new(new DriveOptions { Platform = AutoplayVerb.NewDevice() });

    private static int GunLevelAfter(AutoplayPlan plan, VideoMode videos, out int signedIn)
    {
        const int FirstDay = 3001;
        using var game = new TestGame(new DriveOptions { Platform = AutoplayVerb.NewDevice(videos) });
        var player = new Autoplayer(game, plan);
        player.Play();
        signedIn = game.Data.GetQuestMgr().GetQuestItemDTO(FirstDay)!.proState;
        return player.Records[^1].GunLevel;
    }

    private static int PassThatStops(AutoplayPlan plan)
    {
        // The message is checked as well, so that a drive which broke off for another reason does
        // not pass for a defeat.
        using var game = NewGame();
        var fault = Assert.Throws<DriveException>(new Autoplayer(game, plan).Play);
        Assert.Contains("was lost", fault.Message);
        return game.Data.GetPassMgr().GetPassSerial();
    }
}
