/*
 * Plays a well-advanced save for weeks and checks that daily limits renew at their hour, that
 * rewards are paid once, and that records come back unchanged from disk and from the remote save.
 * StartVeteran builds the save, PlayADay uses up allowances and makes progress, and
 * ClaimEverything then takes whatever is due and saves it. The tests move the clock through
 * RestartAt or RestartAfterDays, which makes the managers load again, so anything not saved before
 * a restart is lost. Holdings and Records take the snapshots that are compared.
 */
using System.Reflection;
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>All data managers together, over weeks of the injected clock and through both ways of saving.</summary>
public class LongLifeTests
{
    /// <summary>
    /// The expected totals depend on this length: it spans five finished weekly rounds and the turn
    /// of a 28-day season, so a change here means working them out again.
    /// </summary>
    private const int Days = 40;

    /// <summary>A Monday, and so the first day of an evil-origin round.</summary>
    private static readonly DateTime s_firstDay = new(2027, 3, 1);

    /// <summary>The fields that count what the player has used up of a day's allowances, which midnight renews.</summary>
    private static readonly string[] s_midnightCounts =
    [
        nameof(MiscDTO.AdBoxTimes), nameof(MiscDTO.AdEnegyTimes), nameof(MiscDTO.VideoVEXDatatTimes), nameof(MiscDTO.fastToday),
        nameof(MiscDTO.curFastLv), nameof(MiscDTO.EveryDayFP), nameof(MiscDTO.showTimeGiftToday),
        nameof(MiscDTO.passRewardRed), nameof(MiscDTO.dailyGiftRed), nameof(MiscDTO.survivalBadgeTimes),
        nameof(WeaponGiftBgDTO.TodayOpen), nameof(CampDropDTO.dropResAdWatchTimes),
    ];

    /// <summary>Those that wait for 06:00.</summary>
    private static readonly string[] s_morningCounts =
    [
        nameof(PassDTO.chllengeDayTimes), nameof(PassDTO.challengeResult), nameof(PassDTO.chellengeDropFreshTimes),
        nameof(PassDTO.enterCarPassTimes), nameof(NPCBhvrDTO.CampFightTimes), nameof(NPCBhvrDTO.BonFireRepairTimes),
        nameof(NPCBhvrDTO.SliderRepairTimes), nameof(NPCBhvrDTO.MovieRepairTimes), nameof(NPCBhvrDTO.CookRepairTimes),
    ];

    [Fact]
    public void In_forty_days_everything_resets_once_a_day_and_nothing_pays_twice()
    {
        using var game = StartVeteran();
        game.Clock.Tick = TimeSpan.FromMicroseconds(1);
        int dailyOffer = Tables.DiamondOffer_data.items.First(offer => offer.diamondOfferReset == 1).id;
        int cardPayments = 0;
        for (int day = 0; day < Days; day++)
        {
            // Midnight starts the day for offers and quests, but challenge attempts wait for 06:00.
            var midnight = s_firstDay.AddDays(day);
            game.RestartAt(midnight.AddHours(5.9));
            Assert.Equal(day + 1, Misc.GetSumLoginDayNum());
            Assert.Equal((0, 0), (Misc.adBoxTimes, Managers.GetSaleActivityMgr().GetBuyCountById(dailyOffer)));
            // At 05:54 yesterday's attempt still counts, except on the first day, which has no
            // yesterday.
            Assert.Equal(day == 0 ? 0 : 1, Passes.GetChallengeTimes());
            game.RestartAt(midnight.AddHours(6.1));
            Assert.Equal(0, Passes.GetChallengeTimes());

            // Must be read before PlayADay, which claims the card's reward and so would hide that
            // it was due.
            cardPayments += Misc.HasVEXReward() ? 1 : 0;
            Managers.GetSaleActivityMgr().AddBuyCountById(dailyOffer);
            PlayADay(game);
            // Badges grow by 30 a day and start over with the season: 840 on day 27, then 30 again
            // on day 28.
            Assert.Equal(30 * (day % 28 + 1), game.Amount(SURVIVAL_BADGE_ID));
            // The index starts at 900,000,000 and rises by two for each finished week: 0 up to day
            // 6, 2 from day 7 and 10 at the end.
            Assert.Equal(2 * (day / 7), Misc.ClientMailIdx - 900_000_000);

            var held = Holdings(game);
            Assert.All(held, item => Assert.True(item.Value >= 0, $"day {day}: {item}"));
            // Every third day the clock first goes back two and a half days and then returns to
            // 07:00. Neither jump may renew an allowance or pay again, and on the other days the
            // plain restart at 07:00 is tried alone.
            DateTime[] laterStarts = day % 3 == 2 ? [midnight.AddDays(-2.5), midnight.AddHours(7)] : [midnight.AddHours(7)];
            foreach (var start in laterStarts)
            {
                game.RestartAt(start);
                ClaimEverything();
                // The amounts are compared exactly, so even a fraction of gold paid twice or lost
                // in saving would show.
                Assert.Equal(held, Holdings(game));
                Assert.Equal((day + 1, 1, 1), (Misc.GetSumLoginDayNum(), Misc.adBoxTimes, Passes.GetChallengeTimes()));
            }
        }

        // The card is due on exactly MonthCardDays days, and its own counter has to agree with the
        // days counted here.
        Assert.Equal((MiscMgr.MonthCardDays, MiscMgr.MonthCardDays), (cardPayments, Misc.VexMonthCard!.rewardNum));
        Assert.True(Misc.CanBuySurvivalBadge());

        // Five rounds mailed two rewards each; the first round's ran out after thirty days and paid by themselves.
        Assert.Equal(8, Misc.ClientMails.Count);
    }

    [Fact]
    public void Each_count_of_the_day_starts_afresh_at_its_hour_and_at_no_restart()
    {
        using var game = StartVeteran();
        // Starts after both the midnight and the 06:00 renewal, so the next one to come is the
        // following midnight.
        game.RestartAt(s_firstDay.AddHours(7));
        string[] all = [.. s_midnightCounts, .. s_morningCounts];
        foreach (string count in all)
            FieldOf(count, out object record).SetValue(record, 1);
        // The fields were set behind the managers' backs, so they have to be saved here or the
        // restart would load the old values.
        foreach (var manager in Managers.ProgressManagers)
            manager.SaveData();

        game.RestartAt(s_firstDay.AddHours(23.9));
        Assert.Equal(all, Used());
        // At 00:06 the midnight counts are back to zero while the morning ones still stand; 06:06,
        // in the next step, clears those too.
        game.RestartAt(s_firstDay.AddHours(24.1));
        Assert.Equal(s_morningCounts, Used());
        game.RestartAt(s_firstDay.AddHours(30.1));
        Assert.Empty(Used());

        // Evaluated anew at each call, so it sees the records loaded by the latest restart.
        // Equals(0) compares a boxed int, so a listed field must be an int; one of another number
        // type would look used even at zero.
        IEnumerable<string> Used() => all.Where(count => !FieldOf(count, out object record).GetValue(record)!.Equals(0));

        static FieldInfo FieldOf(string name, out object record)
        {
            // The first record with a public field of this name is taken, so a name in the lists
            // above should exist in one record only.
            record = Managers.ProgressManagers.Select(LiveRecords.RecordOf).First(record => record.GetType().GetField(name) is not null);
            return record.GetType().GetField(name)!;
        }
    }

    [Fact]
    public void Every_record_survives_the_disk_and_the_remote_save_unchanged()
    {
        using var game = StartVeteran();
        for (int day = 0; day < 13; day++)
        {
            game.RestartAfterDays(day == 0 ? 0 : 1);
            PlayADay(game);
        }

        // These two records are filled by hand, as playing leaves them at their defaults and the
        // check after ClearData demands that every record differ from its blank state.
        Managers.GetCampGuidMgr().SetData(new CampGuidDTO { curStep = 2, curStepFinished = false });
        Managers.GetNewbieGuideMgr().GetData().map["9999"] = 1;
        Managers.GetNewbieGuideMgr().SaveData();
        var played = Records();
        // Drops the state in memory and loads it again, so the comparison sees what was written to
        // disk.
        Managers.ResetData();
        AssertRecordsAre(played);

        var remote = Managers.GetRemoteSaveMgr();
        remote.Pack();
        // Takes the same steps as an upload: JSON, unescaping, then compression. Reading it back
        // below runs them in reverse.
        string upload = GZipUtils.Compress(GameJson.Unescape(GameJson.ToJson(new RoleDTO { other = remote.GetData() })));
        Managers.ClearData();
        // A record that looks the same when blank would pass the remote comparison even if it had
        // never been restored, so the test refuses to go on with one.
        Assert.All(Records(), blank => Assert.False(blank.Value == played[blank.Key], $"the test leaves {blank.Key} at its default"));

        remote.SetData(GameJson.ToObject<RoleDTO>(GZipUtils.Decompress(upload)).other!);
        remote.UnPack();
        Managers.ResetData();
        AssertRecordsAre(played);
    }

    /// <summary>A player halfway through the campaign, with a camp, a season pass and some purchases.</summary>
    private static TestGame StartVeteran()
    {
        var game = TestGame.AtPass(35, new() { Start = s_firstDay.AddHours(5) });
        // The name carries quotes, non-Latin letters and a literal backslash sequence, which
        // careless unescaping on the way to the remote save would turn into the letter A.
        Managers.GetBaseAttrMgr().Name = "Zoë \"末日\" \\u0041";
        Survivors.FirstEnterFresh();
        Managers.GetSkillMgr().SetTimes();
        Misc.InitSurvivalBadge();
        game.Grant(900101, 3);
        game.Grant(COREID_1, 1);
        string[] products = [OrbisPurchaseUtilsPlugin.m_VexId, "misc.1999.90055.1", "growth.499.90052.1", "weapon.4999.2013.1"];
        Array.ForEach(products, game.Deliver);
        return game;
    }

    private static void PlayADay(TestGame game)
    {
        // One ad box, one lost challenge and one purchase by the caller are the uses that the
        // forty-day test expects to find as 1 until they renew.
        Misc.adBoxTimes++;
        Passes.GameLoseForChallenge(Passes.GetChallengePassId());
        Passes.SaveData();
        Managers.GetADMgr().AddClearanceProgress();
        Managers.GetRobotLotteryMgr().AddLotteryCount(RobotLotteryIndex.OneRobot);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.KILL_ZOMBIE, 0, 500);
        Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.KILL_ZOMBIE, 500);
        Managers.GetWpnGiftBagMgr().LastLogin = NowMills;
        Survivors.FreshCampInfo();
        Evil.EOChallengeGameSucess();
        Evil.EODominateGameSucess(15);
        // A tenth has no exact binary form, so the growing sum also tests that fractions are saved
        // without loss.
        game.Grant(GOLD, 0.1);
        ClaimEverything();
    }

    private static void ClaimEverything()
    {
        Misc.ReceiveVEXReward();
        // Each call adds one more round of badges until null says that none is left, and the quest
        // is claimed before the next round.
        while (Misc.AddSurvivalBadgeTimes() is not null)
            Misc.ReceiveSurvivalBadgeQuestBeforeFresh();

        Misc.CheckPassRewardRed();
        foreach (var milestone in Misc.PassRewardItemList.Where(milestone => milestone.state == QuestStateConstVal.CAN_RECEIVE))
            Misc.ReceivePassReward(milestone, 1, 0, save: true);
        // A quest without data gives null here and is skipped like one that cannot be claimed yet.
        foreach (int id in Tables.HD_SevenDaysRewardConfig.items.Select(quest => quest.quest_id))
        {
            if (Managers.GetSevenDaysRewardMgr().GetQuestData(id)?.state == QuestStateConstVal.CAN_RECEIVE)
                Managers.GetSevenDaysRewardMgr().ReceiveQuest(id, 0);
        }

        // Backwards, because the gift boxes count the quests that were claimed.
        foreach (int type in Tables.QuestTypeMapData.Keys.OrderDescending())
            Managers.GetQuestMgr().ReceiveTempQuestType(type);
        // Claims have to reach the disk before the next restart, or the same rewards would be open
        // again.
        Managers.GetSevenDaysRewardMgr().SaveData();
        Misc.SaveData();
    }

    /// <summary>Everything that can be owned, except energy, which refills by the hour.</summary>
    private static Dictionary<int, double> Holdings(TestGame game) =>
        Tables.ItemData.items
            .Where(item => item.id != ENERGY && item.showtype is not ((>= 3 and <= 6) or ItemTypeConstVal.SPECIAlGUNSKIN))
            .ToDictionary(item => item.id, item => game.Amount(item.id));

    private static void AssertRecordsAre(Dictionary<string, string> expected) =>
        Assert.All(Records(), record => Assert.Equal(expected[record.Key], record.Value));

    /// <summary>
    /// The records are kept as text, so a snapshot does not change when the game goes on.
    /// </summary>
    private static Dictionary<string, string> Records() => LiveRecords.Of(Managers);
}
