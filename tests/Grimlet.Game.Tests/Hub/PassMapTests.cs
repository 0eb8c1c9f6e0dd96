/*
 * Checks the map of passes and what happens when the normal or the hard line comes to its end.
 * Tests of the map itself mostly start with OnMap, which opens it from the hub; those about an
 * ending first write the last pass and its win into the data and then enter the hub. HearInHub and
 * HearOut tap through the dialogues that follow, so that their number and order can be compared.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class PassMapTests
{
    /// <summary>
    /// The quest id of the crate that belongs to level 6. The second number of its award is the
    /// amount of VEX that it pays.
    /// </summary>
    private const int VexCrate = 4002;

    [Fact]
    public void The_map_opens_on_the_current_pass_with_old_chapters_folded_and_finds_it_again()
    {
        using var game = OnMap(serial: 35);
        Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());
        // A chapter holds ten passes, so pass 35 is in Step4. Passes 5 and 15 lie in folded
        // chapters, while the chapter just before the current one stays open and shows pass 25.
        Assert.Equal(
            (false, false, true, true), (game.IsShown("Pass5"), game.IsShown("Pass15"), game.IsShown("Pass25"), game.IsShown("Step5")));
        // These two tips lead back to the current pass, so neither may show while that pass is in
        // view.
        Assert.False(game.IsShown("topTip") || game.IsShown("bottomTip"));

        // Scrolling to the start of the map brings the first chapter in reach and takes the
        // current pass out of view, which is what calls up the tip tapped below.
        game.Widget("ScrollView").Require<ScrollView>().Offset = 0;
        game.Tap("Step1/UnfoldBtn");
        Assert.True(game.IsShown("Pass5"));

        game.Tap("bottomTip");
        game.Run(1f);
        Assert.False(game.IsShown("topTip") || game.IsShown("bottomTip"));
    }

    [Fact]
    public void The_way_back_unfolds_the_current_chapter()
    {
        using var game = OnMap(serial: 35);
        game.Widget("ScrollView").Require<ScrollView>().ScrollTo(game.Widget("Step4"));
        game.Run(0.1f);
        // The current chapter is open at first, so this tap folds it. As long as its heading is in
        // view, no tip is needed.
        game.Tap("Step4/UnfoldBtn");
        game.Run(0.1f);
        Assert.False(game.IsShown("topTip") || game.IsShown("bottomTip"));

        game.Widget("ScrollView").Require<ScrollView>().Offset = 0;
        game.Run(0.1f);
        game.Tap("bottomTip");
        game.Run(1f);
        // Scrolling back alone would end at a folded heading. Pass 35 is shown only if the tip
        // also unfolds its chapter.
        Assert.True(game.IsShown("Pass35"));
    }

    [Fact]
    public void The_scenery_changes_from_bend_to_bend()
    {
        using var game = OnMap(serial: 25);
        var bends = game.Widget("Step3/Rows").GetAllInChildren<LevelDetail_progress>()
            .Select(row => row.Node.Child("Land").Require<Image>().Sprite!.Path).ToList();
        // Each bend is paired with the next: A, B, C gives A with B and B with C. Only neighbours
        // have to differ, so scenery may come back later on.
        Assert.All(bends.Zip(bends.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_road_ends_at_the_last_pass_and_says_so_once_that_is_won(bool won)
    {
        using var game = OnMap(serial: 60);
        // The flag is written straight into the data, so the map is opened again to be drawn from
        // it.
        game.Data.GetPassMgr().GetData().passMaxPass = won;
        game.Reopen(Wndid.LevelDetail);
        game.Run(1f);
        var roads = game.Widget("Step6/Rows").GetAllInChildren<LevelDetail_progress>().ConvertAll(row => row.Node.Child("Road").Require<Image>().Fill);
        // The road fills the first bend of the last chapter and stops part of the way through the
        // final one. That holds with and without the win; only the End sign depends on it.
        Assert.Equal((1f, true), (roads[0], roads[^1] < 1f));
        Assert.Equal(won, game.IsShown("End"));
    }

    [Fact]
    public void Only_the_next_weapon_is_named_before_it_is_won()
    {
        using var game = OnMap(serial: 5);
        Assert.Equal(("Pineapple", "???"), (game.TextOf("Pass5/GunName"), game.TextOf("Pass7/GunName")));
    }

    [Fact]
    public void Closing_the_map_while_it_is_being_built_frees_the_input()
    {
        using var game = TestGame.AtHub(serial: 55);
        // No game time runs between opening and closing, so the map is still being built and holds
        // the touch mask. Closing it in this state must release the mask, or the hub could not be
        // tapped.
        game.App.gUiMgr.OpenPanel(Wndid.LevelDetail);
        Assert.True(game.App.gGameCtrl.GetHasGlobalTouchMask());

        game.App.gUiMgr.ClosePanel(Wndid.LevelDetail);
        Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());
    }

    [Fact]
    public void Only_a_won_pass_can_be_replayed()
    {
        using var game = OnMap(serial: 7);
        Assert.False(game.IsShown("Pass7/Retry"));

        game.Tap("Pass6/Retry");
        Assert.Equal(Wndid.ConfirmEnterPassUI, game.TopPanel);
    }

    [Theory]
    [InlineData("Btn1", "CmNum", 1)]
    [InlineData("Btn2", "CmNumAd", 2)]
    public void A_crate_pays_once_and_a_video_doubles_it(string choice, string promise, int times)
    {
        using var game = OnMap(serial: 7);
        double before = game.Amount(VEX);
        game.Tap("Pass6/Gift");
        // The panel must promise what it will pay. With an award of 20 the first button would say
        // 20 and the second 40.
        Assert.Equal(
            ("Level 6 chest", $"{times * game.Tables.QuestData[VexCrate].award[1]}"),
            (game.TextOf("OpenBoxUI/levelTipsText"), game.TextOf($"OpenBoxUI/{promise}")));
        game.Tap($"OpenBoxUI/{choice}");
        game.RunUntil(() => !game.IsOpen(Wndid.OpenBoxUI));
        // The gift is tapped a second time after the crate has been paid out. The map must stay on
        // top and the amount must not grow again.
        game.Tap("Pass6/Gift");

        Assert.Equal((Wndid.LevelDetail, before + (times * game.Tables.QuestData[VexCrate].award[1])), (game.TopPanel, game.Amount(VEX)));
        Assert.False(game.IsShown("Pass6/AwardBg"));
    }

    [Fact]
    public void A_crate_that_is_not_due_says_so_and_stays_shut()
    {
        using var game = TestGame.AtHub(serial: 2);
        double before = game.Amount(VEX);
        // The crate is opened directly, past the map, because at pass 2 its level 6 has not been
        // won and the map would not offer it.
        OpenBoxUI.ShowQuest(VexCrate);
        game.Tap("OpenBoxUI/Btn1");

        game.ExpectTip(3036);
        Assert.Equal((false, before), (game.IsOpen(Wndid.OpenBoxUI), game.Amount(VEX)));
    }

    [Theory]
    [InlineData(20, false)]
    [InlineData(21, true)]
    public void The_hard_line_opens_late_and_changes_the_start_button(int serial, bool open)
    {
        using var game = OnMap(serial);
        Assert.Equal(open, game.IsShown("HardBtn"));
        if (!open)
            return;

        game.Tap("HardBtn");
        game.Run(1.5f);
        // On the hard line pass 3 has no gift, which shows that the map has been built anew and
        // not just given another heading.
        Assert.False(game.IsShown("Pass3/Gift"));
        game.Tap("CloseBtn");
        Assert.Equal("UI/bg/chapter2", game.Widget("MainUi/Bg").Require<Image>().Sprite!.Path);
        game.Tap("BtnstartHard");
        // 500001 is the first pass of the hard line, so the hub's button now starts that line and
        // not the normal one.
        Assert.Equal(500001, FightScene.Current.GetPassData().id);
    }

    [Theory]
    [InlineData(PassTypeConstVal.Normal, "Btnstart", Wndid.PowerWarningUI)]
    [InlineData(PassTypeConstVal.Hard, "BtnstartHard", Wndid.NewGunTrial)]
    public void After_the_last_pass_of_a_line_the_map_and_the_start_button_still_work(int line, string start, string lastWord)
    {
        using var game = TestGame.AtPass(2);
        var passes = game.Data.GetPassMgr();
        game.ReachLastPass();
        passes.SetCurHardPassId(game.Tables.m_MaxHardId);
        // The line is chosen before its last pass is looked up and won, so that the win counts for
        // the line under test.
        passes.MainPassType = line;
        passes.GameSucess(passes.GetMaxPassId(), 0, 0);
        game.EnterQuietHub();
        game.Run(2f);
        Assert.Equal(line == PassTypeConstVal.Normal, game.IsOpen(Wndid.ThanksUI));

        game.App.gUiMgr.ClosePanel(Wndid.ThanksUI);
        game.Tap("levelshow");
        game.Run(0.3f);
        string last = $"Pass{passes.GetMaxPassId() % PassMgr.LineSize}";
        // The last pass is won but offers no replay on the map, because the start button itself
        // still leads to it.
        Assert.Equal((true, false), (game.IsShown(last), game.IsShown(last + "/Retry")));

        game.Tap("CloseBtn");
        game.Tap(start);
        Assert.Equal(lastWord, game.TopPanel);
    }

    [Fact]
    public void The_map_replays_the_last_pass_while_a_branch_holds_the_start_button()
    {
        using var game = TestGame.AtPass(2);
        var passes = game.Data.GetPassMgr();
        game.ReachBranch(400017);
        int last = passes.GetMaxPassId();
        // Places the branch at the end of the line: the number of the last pass less the current
        // one. It must be set before ReachLastPass changes the current pass.
        passes.GetData().curFBPPassOffset = last % PassMgr.LineSize - passes.GetPassSerial();
        game.ReachLastPass();
        passes.GameSucess(last, 0, 0);
        game.EnterQuietHub();
        game.App.gUiMgr.ClosePanel(Wndid.ThanksUI);
        Assert.True(game.IsShown("Btnstartbranch"));

        game.Tap("levelshow");
        game.Run(0.3f);
        // Here the start button belongs to the branch, so the map has to offer the replay that it
        // leaves out otherwise.
        game.Tap($"Pass{last % PassMgr.LineSize}/Retry");
        Assert.Equal(Wndid.ConfirmEnterPassUI, game.TopPanel);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_lines_ending_is_told_once_and_the_cure_comes_first(bool hardLineFirst)
    {
        using var game = TestGame.AtPass(2);
        game.ReachLastPass();
        game.EnterQuietHub();
        var passes = game.Data.GetPassMgr();
        passes.SetCurHardPassId(game.Tables.m_MaxHardId);
        int[] lines = [game.Tables.m_MaxNormalId, game.Tables.m_MaxHardId];
        int[] wins = hardLineFirst ? [lines[1], lines[0]] : lines;

        List<string> heard = [];
        // Both wins are gone through twice, with two visits to the hub after each. That makes
        // eight visits, of which just two may bring a talk.
        foreach (int pass in (int[])[.. wins, .. wins])
        {
            passes.GameSucess(pass, 0, 0);
            HearInHub(game, heard);
            HearInHub(game, heard);
        }

        // The order is the same whichever line was won first, so the first ending told does not
        // depend on the line that brought it.
        Assert.Equal([Tip.Text(141104), Tip.Text(141108)], heard);
    }

    [Fact]
    public void The_start_button_says_when_it_would_fight_a_won_level_again()
    {
        using var game = TestGame.AtHub(60);
        Assert.Equal(Tip.Text(129020), game.TextOf("StartWord"));

        game.Data.GetPassMgr().GetData().passMaxPass = true;
        game.EnterQuietHub();
        Assert.Equal(Tip.Text(145037), game.TextOf("StartWord"));
    }

    [Fact]
    public void The_closing_words_outlast_a_finger_that_hurries_the_talk_before_them()
    {
        using var game = TestGame.AtPass(60);
        game.Data.GetPassMgr().GetData().passMaxPass = true;
        game.EnterQuietHub();
        game.WaitFor(Wndid.ThanksUI, 3f);
        var besideIt = new Vector2(540, 60);
        // Four clicks beside the panel, 0.4 seconds apart, stand for a player who is still tapping
        // the talk away. The panel must survive them, with the hero hidden behind it.
        game.Click(besideIt, times: 4, pace: 0.4f);
        Assert.Equal((true, false), (game.IsOpen(Wndid.ThanksUI), game.IsShown("MainRoleNode")));

        game.Run(1f);
        game.PressBack();
        game.Run(0.5f);
        Assert.Equal((false, true, true), (game.IsOpen(Wndid.ThanksUI), game.CanTap("Btnstart"), game.IsShown("MainRoleNode")));
    }

    [Fact]
    public void Raiders_do_not_burst_in_between_the_last_talk_and_the_thanks()
    {
        using var game = TestGame.AtPass(60);
        game.SettleCamp(survivors: 10);
        game.EnterQuietHub();
        game.Data.GetPassMgr().GameSucess(game.Tables.m_MaxNormalId, 0, 0);
        // The raid is made due before the hub is entered, so it competes with the ending from the
        // first moment.
        game.Data.GetCampNpcBehaviorMgr().GetData().CampFightTime = -1;
        game.EnterHub();
        HearOut(game);
        Assert.Equal(Wndid.ThanksUI, game.TopPanel);

        // The raid must keep waiting for as long as the thanks are open, and come once they have
        // been closed.
        game.Run(3f);
        game.PressBack();
        game.WaitFor(Wndid.ConfirmCampFightUI);
    }

    /// <summary>Notes how the hub's dialogue begins, if there is one, and hears it out. The thanks follow.</summary>
    private static void HearInHub(TestGame game, List<string> heard)
    {
        // The crates of the map are settled first, so that none of them comes up in the hub before
        // the talk.
        foreach (var crate in game.Tables.QuestTypeMapData[QuestConst.TYPE_LEVEL_DETAIL])
            game.Data.GetQuestMgr().MissQuestReceive(crate.quest_id);
        game.EnterHub();
        game.Run(2f);
        if (!game.IsOpen(Wndid.DialogueUI))
            return;

        heard.Add(game.TextOf("DialogueUI/tip"));
        Assert.False(game.IsOpen(Wndid.ThanksUI));
        HearOut(game);
        // The thanks follow the first talk only. The new line has already been added, so a count
        // of 1 means that this was the first.
        Assert.Equal(heard.Count == 1, game.IsOpen(Wndid.ThanksUI));
    }

    /// <summary>
    /// Waits for a dialogue and taps it until it closes. The run after each tap gives the talk time
    /// to move on before the next one.
    /// </summary>
    private static void HearOut(TestGame game)
    {
        game.WaitFor(Wndid.DialogueUI);
        while (game.IsOpen(Wndid.DialogueUI))
        {
            game.Tap("DialogueUI/BgBtn");
            game.Run(0.3f);
        }
    }

    /// <summary>
    /// Opens the map the way a player does and lets it finish building. The caller owns the
    /// returned game and has to dispose it.
    /// </summary>
    private static TestGame OnMap(int serial)
    {
        var game = TestGame.AtHub(serial);
        game.Tap("levelshow");
        game.Run(0.3f);
        return game;
    }
}
