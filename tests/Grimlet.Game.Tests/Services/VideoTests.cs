/*
 * Checks the promise behind rewarded videos: a request gets one answer, true or false, unless it
 * is withdrawn. Ask sends a request whose callback appends to _answers, and the simulated
 * platform's video mode or network state decides what happens as the game runs on. The tests then
 * compare the list of answers with the tips shown, the videos counted and the reported rows. The
 * last tests go below that level, to the ad managers and the steps they report.
 */
using Grimlet.Platform;

namespace Grimlet.Game.Tests;

public sealed class VideoTests
{
    private const int TipNoVideo = 3039;
    private const int TipUnfinished = 3040;
    /// <summary>
    /// Switching a network off means leaving its id out of this list, as the next constant does
    /// with 1001.
    /// </summary>
    private const string BothNetworks = """{"ad_platform":[{"id":"1001"},{"id":"1002"}]}""";
    private const string SecondNetwork = """{"ad_platform":[{"id":"1002"}]}""";

    /// <summary>
    /// xUnit builds a new instance for each case, so the list starts empty. Its length matters as
    /// much as its values, as a second answer to one request would add an entry.
    /// </summary>
    private readonly List<bool> _answers = [];

    /// <summary>
    /// A skipped video still counts as closed but brings no reward, while one that never appeared
    /// counts as nothing. The trailing ids are the tips expected for a refusal; rewarded rows
    /// expect none.
    /// </summary>
    [Theory]
    [InlineData(VideoMode.Play, true, 1)]
    [InlineData(VideoMode.Reward, true, 1)]
    [InlineData(VideoMode.RewardAfterClose, true, 1)]
    [InlineData(VideoMode.Skip, false, 1, TipUnfinished)]
    [InlineData(VideoMode.NoFill, false, 0, TipNoVideo)]
    [InlineData(VideoMode.FailToShow, false, 0, TipNoVideo)]
    public void Every_request_is_answered_once_with_the_reason_for_a_refusal_and_the_next_video_plays(
        VideoMode mode, bool rewarded, int videosClosed, params int[] tips)
    {
        using var game = TestGame.Started();
        game.Platform.Options.Video = mode;

        Ask();
        game.Run(5);

        Assert.Equal([rewarded], _answers);
        Assert.Equal(videosClosed, game.Data.GetMiscMgr().SumAdTimes);
        Assert.Equal(tips.Select(tip => Tip.Text(tip)), game.FloatingTips);
        Assert.Equal(rewarded, game.Platform.Reports.Events.Contains("af_vj_video_watched"));

        game.Platform.Options.Video = VideoMode.Reward;
        // A refusal must not block what follows. The long run leaves time for another video to
        // become ready before the second request.
        game.Run(16);
        Ask();
        game.Run(1);
        Assert.Equal([rewarded, true], _answers);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_watched_video_counts_for_quests_and_so_does_the_card_that_spares_it(bool hasCard)
    {
        // A table with a single daily quest, so its progress can come only from the watched video
        // or from the card.
        string quest = $"quest_id,type,condition,award\n1,{QuestConst.TYPE_DAY},{FilterTypeConstVal.WATCH_AD}|9,7002|1";
        using var game = TestGame.Started(new DriveOptions { Content = ContentLibrary.Shipped.With(("tables/Quest/test.csv", quest)) });
        game.Platform.Options.Video = VideoMode.Reward;
        if (hasCard)
            game.Data.GetMiscMgr().BuyADMonthCard();

        Ask();
        game.Run(1);

        Assert.Equal(1, game.Data.GetQuestMgr().GetQuestItemDTO(1)!.cur);
    }

    [Fact]
    public void A_video_stops_the_games_time_and_skipping_it_costs_the_reward()
    {
        using var game = TestGame.Started();
        game.Platform.Options.Video = VideoMode.Play;
        Ask();
        // Taken right after the request. The game runs on for a while below, yet its own time must
        // not move while the video covers it.
        double frozenAt = Time.ElapsedExact;

        game.Run(1);
        Assert.Equal(frozenAt, Time.ElapsedExact);
        game.Tap("Skip");
        game.Run(1);

        Assert.Equal([false], _answers);
        Assert.Null(PlatformScreen.Top);
    }

    [Fact]
    public void A_video_asked_for_right_after_a_skipped_one_pays_without_a_complaint()
    {
        using var game = TestGame.Started();
        game.Platform.Options.Video = VideoMode.Play;
        Ask();
        game.Run(1);
        game.Tap("Skip");

        // Only a few frames pass, so the second request arrives before the skipped video's
        // complaint is shown. That tip must then not appear over the new video.
        game.Step(3);
        Ask();
        game.Run(6);

        Assert.Equal([false, true], _answers);
        Assert.Empty(game.FloatingTips);
    }

    [Fact]
    public void A_second_request_answers_the_first_and_a_withdrawn_one_is_never_answered()
    {
        using var game = TestGame.Started();
        Ask();
        // Only one request can be pending, so the second makes the first fail at once, before any
        // frame runs. The reward then goes to the second alone.
        Ask();
        Assert.Equal([false], _answers);
        game.Run(1);
        Assert.Equal([false, true], _answers);

        Ask();
        // Withdrawing drops the callback, so the video may run its course but the list stays at
        // two answers.
        AdManagerMediator.DeleteVedioCall();
        game.Run(1);
        Assert.Equal(2, _answers.Count);
    }

    [Fact]
    public void The_ad_month_card_answers_at_once_without_a_video()
    {
        using var game = TestGame.Started();
        game.Buy(OrbisPurchaseUtilsPlugin.m_AdId);

        Ask();

        // No frame runs between the request and this check, so the answer comes within the call
        // itself, and no video is counted.
        Assert.Equal([true], _answers);
        Assert.Equal(0, game.Data.GetMiscMgr().SumAdTimes);
    }

    [Fact]
    public void A_network_that_is_switched_off_and_on_again_closes_a_video_once()
    {
        using var game = TestGame.Started();
        // The first round removes network 1001 and the request is refused; the second brings it
        // back and the request is paid.
        foreach (string section in new[] { SecondNetwork, BothNetworks })
        {
            game.Platform.Options.AdCloudSection = section;
            SDKAdsManager.onCloudDataRefreshNotification();
            Assert.False(SDKAdsManager.ShowInterstitialAd(0, 0, 0, 0));
            Ask();
            game.Run(1);
        }

        Assert.Equal([false, true], _answers);
        // Switching the network on again must not attach its handlers a second time, or one closed
        // video would count as two.
        Assert.Equal(1, game.Data.GetMiscMgr().SumAdTimes);
    }

    [Fact]
    public void Failed_loads_are_retried_three_times_and_again_when_the_network_is_back()
    {
        using var game = TestGame.Started();
        var phone = game.Platform.Options;
        phone.Offline = true;
        // Drops the rows of the normal start, so that only failures while offline are counted.
        game.Platform.Reports.Clear();

        Ask();
        game.Run(2);
        Ask();
        game.Run(2);
        int failures = game.Platform.Reports.Rows("orbis_ads")
            .Count(row => row.Contains("&scene=5&action=104&") && row.Contains("&failure=2&"));
        // The number is exact for both requests together: a retry too few fails the test, and so
        // does a loop that never gives up.
        Assert.Equal(12, failures);
        Assert.False(SDKAdsManager.IsRewardedVideoReady());

        phone.Offline = false;
        // Nothing is requested here. The return of the network alone has to start a new load.
        game.Step(3);
        Assert.True(SDKAdsManager.IsRewardedVideoReady());
    }

    [Theory]
    [InlineData(true, typeof(ORBISAdnetManagerNewApiImpl))]
    [InlineData(false, typeof(ORBISAdnetManagerOldApiImpl))]
    public void Both_interfaces_reward_a_video_and_report_its_steps(bool isNew, Type inCharge)
    {
        using var game = TestGame.Started();
        ORBISAdnetManager.Initialize("app", "", "unit", "", true, 15, isNew);
        // Lets the first load finish, and the rows are cleared after it, so the list below begins
        // with the showing.
        game.Step(5);
        game.Platform.Reports.Clear();

        Ask();
        game.Run(1);

        Assert.IsType(inCharge, ORBISAdnetManager.Instance.mAdnetAdImpl);
        Assert.Equal([true], _answers);
        AdAction[] steps =
        [
            AdAction.ShowCalled, AdAction.VideoStarted, AdAction.Rewarded, AdAction.Closed,
            AdAction.RequestCalled, AdAction.LoadSent, AdAction.Loaded,
        ];
        // The order matters as well: after closing, the next video is requested and loaded without
        // being asked for.
        Assert.Equal(steps.Select(step => $"action={step:D}"), game.Platform.Reports.Rows("orbis_ads").Select(ActionOf));
    }

    [Fact]
    public void The_second_network_frees_a_stuck_id_at_the_sixth_refusal()
    {
        using var game = TestGame.Started();
        var network = SDKBUAdsManager.Instance;
        // Two ids are requested at once, parted by a bar. Below, b is requested again and again
        // with no frame in between.
        network.RequestInterstitialAd("a|b", false);
        var outcomes = new List<string>();
        network.RowComposed += (_, row) => outcomes.Add(ActionOf(row));

        for (int request = 0; request < 7; request++)
            network.requestSingleInterstitialAd("b", false);

        // Six requests are refused and the sixth also releases the id, so the seventh gets a
        // different outcome. Action 101 is left out, as it is not part of that sequence.
        Assert.Equal([.. Enumerable.Repeat("action=106", 6), "action=8"], outcomes.Where(action => action != "action=101"));
    }

    /// <summary>
    /// Relies on action being the fourth field of a row, so a change in the order of fields breaks
    /// the tests that use it.
    /// </summary>
    private static string ActionOf(string row) => row.Split('&')[3];

    private void Ask() => AdManagerMediator.ShowRewardVedio(_answers.Add, AdShowSceneType.REVIVE);
}
