using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class CampWindowTests : IDisposable
{
    private const int Bread = 90001, Wood = 90002, Stone = 90003, Iron = 90004;

    private readonly TestGame game = CampSetup.WithBonfire();

    private NpcMgr Survivors => game.Data.GetNpcMgr();

    private CampNpcBehaviorMgr Camp => game.Data.GetCampNpcBehaviorMgr();

    private double GoldFactor => game.Tables.GoldParamsConfig[game.Data.GetBaseAttrMgr().GetLevel()].coinParams;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Hearts_unlock_and_level_a_buff_until_they_run_out_and_the_level_is_saved()
    {
        game.SetAmount(RED_HEART, 15 + 25 + 1);
        game.Open(Wndid.CampBUFF);
        Assert.False(game.IsShown("buff_atk/UpdateIcon"));

        game.TapThrough("buff_atk", "ItemDetail/Button");
        Assert.True(game.IsShown("buff_atk/UpdateIcon"));
        Assert.Equal("Main weapon damage +3%\nNext level: 6%", game.TextOf("ItemDetail/desc"));

        game.TapThrough("ItemDetail/Button", "ItemDetail/Button");
        Assert.Contains("Not enough Hearts", game.FloatingTips);
        Assert.Equal(1, game.Amount(RED_HEART));

        game.Restart();
        Assert.Equal(1.06f, Survivors.GetBuffParam("buff_atk")![0]);
    }

    [Theory]
    [InlineData("buff_robot", 3, "Needs camp level 2")]
    [InlineData("buff_atk", 20, "Mastered")]
    public void A_buff_beyond_the_camp_or_at_its_best_is_not_for_sale(string buff, int level, string note)
    {
        Survivors.CampBuffMap[buff].level = level;
        game.Open(Wndid.CampBUFF);
        game.Tap(buff);
        Assert.False(game.IsShown("ItemDetail/Button"));
        Assert.Equal(note, game.TextOf("unlockTips"));
    }

    [Fact]
    public void The_board_lists_finished_favours_first_and_pays_each_once()
    {
        Survivors.NpcQuestList.RemoveAll(slot => game.Tables.CampNpcConfig[slot.npcId].notFresh != 1);
        Survivors.NpcQuestList.Add(new NpcQuestItemDTO("Npc_human00", 2201));
        Survivors.NpcQuestList.Add(new NpcQuestItemDTO("Npc_human02", 2101) { cur = 11, state = NpcState.UnReceived });
        game.SetAmount(RED_HEART, 0);
        game.Open(Wndid.CampTaskDetails);
        var running = game.Widget("DayTaskItemUI1");
        var finished = game.Widget("DayTaskItemUI2");
        Assert.True(finished.SiblingIndex < running.SiblingIndex);
        Assert.Equal("8/8", game.TextOf("DayTaskItemUI2/Amount"));

        game.TapThrough("DayTaskItemUI2/Btn", "DayTaskItemUI2/Btn", "DayTaskItemUI1/Btn");
        Assert.Equal(12, game.Amount(RED_HEART));
        Assert.True(finished.SiblingIndex > running.SiblingIndex);
    }

    [Fact]
    public void Claiming_the_slide_on_the_board_takes_its_wood_and_opens_it()
    {
        game.SetAmount(Wood, 90);
        Survivors.AchievementMap.Clear();
        Survivors.AchievementMap["11"] = new NpcQuestItemDTO("", 1101) { cur = 90, state = NpcState.UnReceived };
        game.Open(Wndid.CampTaskDetails);
        game.Tap("Claim");
        Assert.False(game.IsOpen(Wndid.CampTaskDetails));
        Assert.Equal(10, game.Amount(Wood));
        Assert.True(Camp.GetSliderOkTime() > 0);
    }

    [Fact]
    public void A_survivors_bubble_leaves_by_itself_and_says_so_once()
    {
        int closed = 0;
        game.Open(Wndid.TaskDetailsUi);
        game.Panel<TaskDetailsUi>().InitDetailsInfo(new NpcQuestItemDTO("Npc_human00", 2101) { cur = 2.7 }, 0, new Node(), () => closed++);
        Assert.Equal("2/8", game.TextOf("prNum"));
        Assert.False(game.IsShown("RewardBtn"));

        game.Run(6f);
        Assert.False(game.IsOpen(Wndid.TaskDetailsUi));
        Assert.Equal(1, closed);
    }

    [Fact]
    public void A_repair_takes_the_price_that_it_shows_and_refuses_one_that_cannot_be_paid()
    {
        Camp.AddOnlineTime(TimeSpan.FromHours(3).TotalMilliseconds);
        game.SetAmount(Wood, 4);
        game.SetAmount(VEX, 2);
        game.Open(Wndid.CampRepairFireUI);
        Assert.Equal(("4/12", "3"), (game.TextOf("needItem1/Count"), game.TextOf("StandIn/Count")));
        game.Tap("Btn2");
        game.ExpectTip(5427);
        Assert.True(Camp.GetNeedRepairBonFire());

        game.Grant(VEX, 1);
        game.Tap("Btn2");
        game.Run(1.5f);
        Assert.False(game.IsOpen(Wndid.CampRepairFireUI));
        Assert.False(Camp.GetNeedRepairBonFire());
        Assert.Equal((1, 0), (game.Amount(Wood), game.Amount(VEX)));
    }

    [Fact]
    public void Rebuilding_the_camp_blocks_input_only_while_the_work_is_shown()
    {
        Camp.SetCampBuildActive(0);
        foreach (int material in (int[])[Wood, Stone, Iron])
            game.SetAmount(material, 20);

        game.Open(Wndid.CampRepairBuildUI);
        Assert.False(game.IsShown("NeedDiamond"));
        game.Tap("RewardBtn");
        game.PressBack();
        Assert.True(game.IsOpen(Wndid.CampRepairBuildUI));
        Assert.Equal((1, 8), (Camp.GetCampBuildActiveSelf(), game.Amount(Stone)));

        game.Run(3f);
        game.Open(Wndid.CampDetailUI);
        Assert.True(game.CanTap("CloseBtn"));
    }

    [Theory]
    [InlineData("Max", 11, 0)]
    [InlineData("Reduce1", 10, 0.6)]
    [InlineData("Reduce10", 1, 9.6)]
    public void A_sale_pays_for_the_chosen_count_and_takes_a_fraction_only_with_the_rest(string step, int sold, double left)
    {
        game.SetAmount(Bread, 10.6);
        game.SetAmount(GOLD, 0);
        game.Open(Wndid.CampMatBag);
        game.Tap("MatItemUI1");
        Assert.Equal(Tip.Text(game.Tables.ItemData[Bread].sourceLanguage), game.TextOf("Header/MatName"));

        game.TapThrough("Add1", step, "ConfirmBtn");
        Assert.Equal(left, game.Amount(Bread), 6);
        Assert.Equal(sold * 1.5 * GoldFactor, game.Amount(GOLD), 1.0);
        Assert.Equal(left == 0, game.IsShown("EmptyTip"));
    }

    [Fact]
    public void Selling_spares_keeps_what_meals_and_running_tasks_need()
    {
        game.SetAmount(Bread, 19);
        game.SetAmount(Wood, 30.5);
        Survivors.NpcQuestList.Clear();
        Survivors.NpcQuestList.Add(new NpcQuestItemDTO("Npc_human00", 2201));
        Survivors.NpcQuestList.Add(new NpcQuestItemDTO("Npc_human02", 2202) { state = NpcState.Received });
        game.SetAmount(GOLD, 0);
        game.Open(Wndid.CampMatBag);
        game.TapThrough("SparesBtn", "ExchangeAllBtn");
        Assert.Equal((19, 8.5), (game.Amount(Bread), game.Amount(Wood)));
        Assert.Equal(22 * 2 * GoldFactor, game.Amount(GOLD), 1.0);
    }

    [Theory]
    [InlineData("collect", 1)]
    [InlineData("back", 1)]
    [InlineData("quit", 1)]
    [InlineData("video", 3)]
    public void Every_way_out_of_the_guards_popup_pays_once(string way, int times)
    {
        game.SetAmount(GOLD, 0);
        double earned = Survivors.GetGuardRewardCount();
        Assert.True(earned > 10);
        game.Platform.Options.Video = VideoMode.Reward;
        game.Open(Wndid.CampCoinConfirmUI);
        if (way == "back")
            game.PressBack();
        else if (way == "quit")
            game.Restart();
        else
            game.Tap(way == "video" ? "Btn2" : "Btn1");

        game.RunUntil(() => !game.IsOpen(Wndid.CampCoinConfirmUI));
        Assert.Equal(earned * times, game.Amount(GOLD), 1.0);
    }

    [Fact]
    public void The_coin_box_stays_shut_after_a_skipped_video_and_triples_after_a_whole_one()
    {
        game.SetAmount(GOLD, 0);
        game.Open(Wndid.CampCoinBox, new ItemDTO(GOLD, 100, 0));
        game.Platform.Options.Video = VideoMode.Skip;
        game.Tap("Btn2");
        game.Run(3f);
        Assert.Equal(0, game.Amount(GOLD));

        game.Platform.Options.Video = VideoMode.Reward;
        game.Tap("Btn2");
        game.RunUntil(() => !game.IsOpen(Wndid.CampCoinBox));
        Assert.Equal(300, game.Amount(GOLD));
    }
}
