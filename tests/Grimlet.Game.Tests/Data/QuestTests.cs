/*
 * Drives the quest manager through a running test game: events go in by QuestChange, rewards come
 * out by ReceiveQuest or ReceiveQuestPro, and the quest's record and the player's amounts show the
 * result. Most tests add a single quest to the shipped tables through WithQuest, so condition and
 * award stand in the test itself. Restarts with a time span move the clock on, and one test asks
 * the condition filters directly.
 */
using static Grimlet.Game.FilterTypeConstVal;
using static Grimlet.Game.QuestStateConstVal;
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class QuestTests
{
    /// <summary>
    /// WithQuest writes this id into the table and Record looks it up, so both always mean the same
    /// quest.
    /// </summary>
    private const int Quest = 1;

    private static QuestMgr Quests => Managers.GetQuestMgr();

    /// <summary>
    /// Looked up at each use, so what is read after a restart is not a record kept from before it.
    /// </summary>
    private static QuestItemDTO Record => Quests.GetQuestItemDTO(Quest)!;

    [Fact]
    public void A_daily_quest_counts_its_own_events_pays_once_and_resets_at_midnight()
    {
        // The quest wants 10 events for 1001. The 50 for 1002 do not count, 9 are too few and the
        // tenth opens the claim, which pays 5 times the factor 2, so 10 diamonds.
        using var game = WithQuest(QuestConst.TYPE_DAY, "5|1001|10", "7002|5");
        Quests.QuestChange(KILL_ZOMBIE, 1002, 50);
        Quests.QuestChange(KILL_ZOMBIE, 1001, 9);
        Assert.False(Quests.ReceiveQuest(Quest, 1, 0));
        Quests.QuestChange(KILL_ZOMBIE, 1001, 1);
        Assert.True(Quests.ReceiveQuest(Quest, 2, 0));
        Assert.False(Quests.ReceiveQuest(Quest, 1, 0));
        Assert.Equal(10, game.Amount(DIAMOND));

        // Eleven hours on it is still the same day and the quest stays received; two more cross
        // midnight and clear both state and count.
        game.Restart(TimeSpan.FromHours(11));
        Assert.Equal(RECEIVED, Record.state);
        game.Restart(TimeSpan.FromHours(2));
        Assert.Equal((UNFINISH, 0), (Record.state, Record.cur));
    }

    [Fact]
    public void A_malformed_award_leaves_the_quest_untaken()
    {
        // The award ends in an id without an amount. Its first pair is well formed, yet must not
        // be paid, or a later claim could pay it again.
        using var game = WithQuest(QuestConst.TYPE_ACHIEVE, "2|1", "7002|5|7001");
        Assert.False(Quests.ReceiveQuest(Quest, 1, 0));
        Assert.False(Quests.ReceiveQuestPro(Quest, 1, 0));
        Assert.Equal((CAN_RECEIVE, UNFINISH, 0), (Record.state, Record.proState, game.Amount(DIAMOND)));
    }

    [Fact]
    public void Login_gold_is_worth_passes_and_the_bonus_track_closes_both()
    {
        using var game = WithQuest(QuestConst.TYPE_LOGIN, "4|1", "7001|2");
        Assert.Equal(Quest, Quests.GetShouldReceiveId4SevenDay(false));
        Assert.True(Quests.ReceiveQuestPro(Quest, 2, BehaviorTypeConstVal.OPT_SEVEN_DAY_LOGIN));
        Assert.Equal(4 * Tables.PassData[100001].totalGold, game.Amount(GOLD));
        Assert.Equal((RECEIVED, RECEIVED), (Record.state, Record.proState));
    }

    [Theory]
    [InlineData(CAN_RECEIVE, 300)]
    [InlineData(RECEIVED, 0)]
    public void A_crate_that_was_earned_and_has_left_the_game_since_still_pays_once(int state, double vex)
    {
        // The record is put straight into the saved map, as an old save would bring it. The first
        // restart settles it, and the second shows that the 300 are not paid again.
        using var game = TestGame.Started();
        double before = game.Amount(VEX);
        Quests.GetQuestTypeDTO(QuestConst.TYPE_LEVEL_DETAIL)!.questItemDTOMap["4036"] = new QuestItemDTO(4036, 30) { state = state };
        Quests.SaveData();

        game.Restart();
        game.Restart();
        Assert.Equal(before + vex, game.Amount(VEX));
    }

    [Theory]
    [InlineData("11|7002|100", 11)]
    [InlineData("14|7002|100", 51)]
    public void An_amount_held_can_fall_but_an_amount_received_cannot(string condition, double progress)
    {
        // Condition 11 follows the amount held: 50, then 10, then 11. Condition 14 adds up what
        // came in: 50 and 1 make 51, and the drop to 10 takes nothing off.
        using var game = WithQuest(QuestConst.TYPE_ACHIEVE, condition, "7001|1");
        game.SetAmount(DIAMOND, 50);
        game.SetAmount(DIAMOND, 10);
        game.Grant(DIAMOND, 1);
        Assert.Equal(progress, Record.cur);
    }

    [Fact]
    public void Conditions_read_the_players_state_and_say_what_is_missing()
    {
        // At pass 5, a condition on pass 4 is met and one on pass 5 is not, since that pass is
        // still to be won. Pass 7 therefore leaves 5, 6 and 7, which are the 3 levels in the tip.
        using var game = TestGame.AtPass(5);
        var filters = FilterFactory.GetInstance();
        float[][] met = [[NONE], [PASS_ID, 4], [TRY_PASS_ID, 4], [SUM_LOGIN_DAY, 1], [WEAPON_UNLOCK, 1, 3], [HAVE_QUALEVEL_GUN, 0, 3]];
        float[][] unmet =
            [[PASS_ID, 5], [TRY_PASS_ID, 5], [WEAPON_UNLOCK, 1, 4], [WEAPON_UNLOCK, 1, 0], [HAVE_QUALEVEL_GUN, 2, 1], [31, 1]];
        Assert.All(met, condition => Assert.True(filters.Filter(condition)));
        Assert.All(unmet, condition => Assert.False(filters.Filter(condition)));
        Assert.Equal("Levels to go: 3", filters.GetLeftTips([PASS_ID, 7]));
        Assert.Equal("Tomorrow", filters.GetTinyUnfinishTips([SUM_LOGIN_DAY, 2]));
        Assert.Equal("Collect 30 Weapon Parts to unlock", filters.GetLeftTips([CUR_ITEM_NUM, WEAPON_CHIP, 30]));
    }

    private static TestGame WithQuest(int type, string condition, string award) => TestGame.Started(new DriveOptions
    {
        Content = ContentLibrary.Shipped.With(
            ("tables/Quest/test.csv", $"quest_id,type,condition,award\n{Quest},{type},{condition},{award}")),
    });
}
