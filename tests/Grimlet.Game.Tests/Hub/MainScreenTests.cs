/*
 * Drives the hub screen as a player would: a test brings a game to some progress through TestGame,
 * taps widgets by name or path, and then checks the open panel, the amounts held or the widgets
 * shown. No state is shared, since a test makes its own game and disposes it at the end. Where a
 * test writes progress straight into the data, it usually enters the hub again before it looks, so
 * that the screen is built from the new state. Short runs of game time between a tap and a check
 * let drawers and panels finish moving.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class MainScreenTests
{
    [Fact]
    public void Starting_pays_once_counts_the_entry_and_enters_the_current_pass()
    {
        using var game = TestGame.AtHub(serial: 2);
        game.SetAmount(ENERGY, 10);
        game.Tap("Btnstart");

        Assert.IsAssignableFrom<FightScene>(game.App.CurScene);
        // One start at pass 2 costs 4, so 10 energy becomes 6. A second charge would leave 2, and
        // an entry counted twice would give 2 instead of 1.
        Assert.Equal((6, 1), (game.Amount(ENERGY), game.Data.GetPassMgr().GetCurEnterTimes()));
    }

    [Theory]
    [InlineData(PassTypeConstVal.Normal, false, "Btnstart")]
    [InlineData(PassTypeConstVal.Hard, false, "BtnstartHard")]
    [InlineData(PassTypeConstVal.Normal, true, "Btnstart")]
    [InlineData(PassTypeConstVal.Hard, true, "BtnstartHard")]
    public void A_start_takes_what_its_button_says(int line, bool isNormalLineWon, string start)
    {
        using var game = TestGame.AtPass(25);
        var passes = game.Data.GetPassMgr();
        // The win has to be recorded before the hub is entered, so that the start button is built
        // for a line that is already finished.
        if (isNormalLineWon)
        {
            game.ReachLastPass();
            passes.GameSucess(passes.GetCurPassId(), 0, 0);
        }

        // The line is chosen before the hub is built, because each line has its own start button.
        // The thanks panel is closed in all four cases, as it would otherwise lie over the button
        // after a win.
        passes.MainPassType = line;
        game.EnterQuietHub();
        game.App.gUiMgr.ClosePanel(Wndid.ThanksUI);
        game.SetAmount(ENERGY, 10);
        // The price is read from the button before the tap, since the tap leaves the hub. Single
        // also demands that exactly one text under the button has a name ending in "Cost".
        string price = game.Widget(start).GetAllInChildren<Text>().Single(text => text.Node.Name.EndsWith("Cost")).Value;
        game.Tap(start);
        // Two questions can stand between the tap and the fight. Each is answered only if it is
        // open, so the same steps serve the cases in which neither comes.
        if (game.IsOpen(Wndid.PowerWarningUI))
            game.Tap("PowerWarningUI/Btn1");
        if (game.IsOpen(Wndid.NewGunTrial))
            game.Tap("GiveUpBtn");

        Assert.IsAssignableFrom<FightScene>(game.App.CurScene);
        // The energy that is gone is compared with the text on the button, not with a fixed price:
        // a button that says "4" must leave 6 of the 10.
        Assert.Equal($"{10 - game.Amount(ENERGY)}", price);
    }

    /// <summary>
    /// In the first case 1 energy is less than the 4 that a start at pass 2 takes. In the second
    /// the energy is 10, and it is the warning that stops the start.
    /// </summary>
    [Theory]
    [InlineData(2, 1, Wndid.EnergyShowPanel)]
    [InlineData(22, 10, Wndid.PowerWarningUI)]
    public void A_start_that_is_held_up_takes_nothing(int serial, double energy, string popup)
    {
        using var game = TestGame.AtHub(serial);
        game.SetAmount(ENERGY, energy);
        game.Tap("Btnstart");

        Assert.Equal((popup, energy), (game.TopPanel, game.Amount(ENERGY)));
    }

    /// <summary>
    /// The current pass normally stands in the middle, as 17 does in "16 17 18". Pass 1 has no left
    /// neighbour, so the strip begins with it instead of showing a 0.
    /// </summary>
    [Theory]
    [InlineData(1, "1 2 3")]
    [InlineData(17, "16 17 18")]
    public void The_strip_shows_the_pass_between_its_neighbours(int serial, string shown)
    {
        using var game = TestGame.AtHub(serial);
        Assert.Equal(shown, PassStrip(game));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_strip_keeps_within_the_line_even_past_its_end(int beyond)
    {
        using var game = TestGame.AtPass(2);
        // The remainder turns a pass id into its number within the line, which is what the strip
        // shows.
        int last = game.Tables.m_MaxNormalId % PassMgr.LineSize;
        // With 1 beyond, the current id lies past the last pass of the line. The strip must still
        // show the last three: if the line ended at 60, both cases would give "58 59 60".
        game.Data.GetPassMgr().SetCurPassId(game.Tables.m_MaxNormalId + beyond);
        game.EnterQuietHub();
        Assert.Equal($"{last - 2} {last - 1} {last}", PassStrip(game));
    }

    /// <summary>
    /// The three levels lie before unlocks of three different kinds, so a title that did not follow
    /// the kind of the next item would fail in at least two of them.
    /// </summary>
    [Theory]
    [InlineData(2, "New Weapon")]
    [InlineData(5, "New Gadget")]
    [InlineData(8, "New Pet")]
    public void The_next_unlock_is_announced_as_what_it_is(int level, string title)
    {
        using var game = TestGame.AtHub(level);
        game.Tap("TargetBtn");
        game.WaitFor(Wndid.NextDayWeaponUi);
        Assert.Equal(title, game.TextOf("NextDayWeaponUi/TitleTxt"));
    }

    [Fact]
    public void A_new_player_meets_only_the_settings_and_the_sign_in()
    {
        using var game = TestGame.AtPass(2);
        // EnterHub is used instead of EnterQuietHub because the popups that come with the entry
        // are what is being checked.
        game.EnterHub();

        Assert.DoesNotContain(game.App.gUiMgr.OpenPanels, panel => panel.GetUiInfo()!.UILevel == UIInfo.PopupLevel);
        // Hidden entries are not searched here, so the list holds just what the player can see.
        // The comparison also fixes the order, with the settings first.
        Assert.Equal(["Config", "SevenDay"], game.Panel<MainUi>().Node.GetAllInChildren<HubEntry>().Select(entry => entry.Node.Name));
    }

    [Fact]
    public void Only_what_is_the_players_for_a_tap_gets_a_red_dot()
    {
        using var game = TestGame.AtHub(serial: 20);
        // Hidden entries are searched too, because an entry may sit in a closed drawer. A name
        // that does not exist ends in an exception, not in a default value.
        EntryCall CallOf(string entry) => game.Panel<MainUi>().Node.GetAllInChildren<HubEntry>(includeInactive: true).Find(door => door.Node.Name == entry)!.Call;
        Assert.Equal((EntryCall.Reward, EntryCall.Offer), (CallOf("SevenDay"), CallOf("FirstCharge")));

        // What is left there takes a video.
        game.Open(Wndid.SevenDayPanel);
        game.Tap("NormalBtn");
        game.Tap("BtnC");
        // Entering the hub again has the entries judged afresh. SevenDay must then have gone from
        // Reward to Offer, as its plain reward has been taken.
        game.EnterQuietHub();
        Assert.Equal(EntryCall.Offer, CallOf("SevenDay"));
    }

    /// <summary>
    /// Passes 12 and 13 lie on either side of the limit, so a shift by one pass in either direction
    /// fails one of the cases.
    /// </summary>
    [Theory]
    [InlineData(12, false)]
    [InlineData(13, true)]
    public void A_player_without_a_name_is_asked_for_one_from_some_pass_on(int serial, bool asked)
    {
        using var game = TestGame.AtPass(serial);
        game.EnterHub();
        Assert.Equal(asked, game.IsOpen(Wndid.Naming));
    }

    [Theory]
    [InlineData("Config", Wndid.GameConfigPanel)]
    [InlineData("SevenDay", Wndid.SevenDayPanel)]
    [InlineData("GetVEX", Wndid.NoVEXUI)]
    [InlineData("Cloth", Wndid.MainClothUI)]
    [InlineData("MainBag", Wndid.GemBagUI)]
    [InlineData("Rank", Wndid.RankUI)]
    [InlineData("SevenDaysReward", Wndid.HD_SevenDaysReward)]
    [InlineData("FirstCharge", Wndid.FirstPurchaseUINew)]
    [InlineData("TimeGift1", Wndid.LoopLimitActivityUI)]
    [InlineData("PassReward", Wndid.PassReward)]
    [InlineData("NewGunLottery", Wndid.LotteryUI)]
    [InlineData("MonthCard", Wndid.MonthCardUI)]
    [InlineData("Growth", Wndid.MoneyGrowthUI)]
    [InlineData("RobotLottery", Wndid.RobotLotteryUI)]
    [InlineData("GemBuy", Wndid.HD_GemBox10D)]
    [InlineData("GemBuyActive", Wndid.GemBuyActive)]
    [InlineData("SaleActivity", Wndid.HD_DiamondOffer)]
    [InlineData("DailyGift", Wndid.DailyGiftUI)]
    [InlineData("ChristmasGiftBag", Wndid.ChristmasGiftBag)]
    [InlineData("OpenChristmasBox", Wndid.ChristmasGiftBagOpen)]
    [InlineData("SumMoney", Wndid.SumTheMoney)]
    [InlineData("SnowMan", Wndid.SnowMan)]
    [InlineData("LimitWeapon", Wndid.LimitWeapon2)]
    [InlineData("WinterSale", Wndid.HD_WinterSale)]
    [InlineData("TargetBtn", Wndid.NextDayWeaponUi)]
    [InlineData("DayFightBtn", Wndid.ChallengeEntranceUI)]
    [InlineData("LimitFightBtn", Wndid.EvilLevelUI)]
    public void An_entry_opens_its_feature(string entry, string panel)
    {
        // The game stands at a pass where the listed entries have been introduced. The package and
        // the item handed out below add what progress alone does not give, and the hub is entered
        // after them so that it takes them into account.
        using var game = TestGame.AtPass(Shopping.EveryEntryIntroduced);
        game.Restart();
        game.Data.GetMiscMgr().DealPackage(GROWTH1, 1, BehaviorTypeConstVal.OPT_GROWTH1);
        game.Grant(900101, 1);
        game.EnterQuietHub();
        // An entry that is not in view is in a closed drawer. Both drawers are opened, so the test
        // need not know the side, and 0.3 seconds let them slide out before the tap.
        if (!game.IsShown(entry))
        {
            game.Tap("Right/DownBtn");
            game.Tap("Left/DownBtn");
            game.Run(0.3f);
        }

        game.Tap(entry);
        Assert.True(game.IsOpen(panel));
    }

    [Theory]
    [InlineData(12)]
    [InlineData(13)]
    public void The_ranking_shows_only_where_it_opens(int serial)
    {
        using var game = TestGame.AtPass(serial);
        game.EnterQuietHub();
        game.Tap("Right/DownBtn");
        game.Run(0.3f);
        // The limit comes from the game's settings and is compared strictly. With a setting of 12,
        // pass 12 still hides the ranking and pass 13 shows it.
        Assert.Equal(serial > GeneralSetting.Int(GeneralConfigConstVal.RANK_OPEN_PASS), game.IsShown("Rank"));
    }

    [Fact]
    public void Rewards_stand_in_front_of_offers_and_an_open_drawer_takes_them_in()
    {
        using var game = TestGame.AtPass(47);
        game.EnterQuietHub();
        // While the drawer is closed, the few entries that stay in view are under Left/Bottom, and
        // a reward has its place there.
        Assert.True(game.IsShown("Left/Bottom/PassReward"));

        game.Tap("Left/DownBtn");
        game.Run(0.3f);
        // The open drawer holds the same entry under another path, so the full path tells the two
        // places apart.
        Assert.True(game.IsShown("Left/Drawer/PassReward"));

        game.Tap("Left/UpBtn");
        game.Run(0.3f);
        Assert.Equal((true, false), (game.IsShown("Left/Bottom/PassReward"), game.IsShown("FirstCharge")));

        // Taking the call from all entries, hidden ones included, leaves no reward to claim the
        // place at the bottom. The calls are set from outside, so Refresh has to be called for the
        // column to sort itself again. FirstCharge then appears where PassReward stood.
        game.Widget("Left").GetAllInChildren<HubEntry>(includeInactive: true).ForEach(static entry => entry.Call = EntryCall.None);
        game.Widget("Left").Require<EntryColumn>().Refresh();
        Assert.Equal((false, true), (game.IsShown("PassReward"), game.IsShown("Left/Bottom/FirstCharge")));
    }

    [Theory]
    [InlineData("TimeGift2", Wndid.TimeGiftUI2)]
    [InlineData("DailyGiftDis", Wndid.DailyGiftUI)]
    [InlineData("LimitWeaponExamine", Wndid.LimitWeapon)]
    [InlineData("Examine3", Wndid.TimeGiftUI1)]
    [InlineData("ShopBtn", Wndid.ShopPanel)]
    [InlineData("VehicleBtn", Wndid.FightPanel)]
    public void A_developer_previews_what_a_player_waits_for(string entry, string panel)
    {
        // The Debug start mode is what makes these entries available at pass 47.
        using var game = TestGame.AtPass(47, new DriveOptions { Mode = StartMode.Debug });
        game.EnterQuietHub();
        // The branch is added after the hub has been entered and before the drawer is opened. It
        // is the same id with which the vehicle test below starts its rides.
        game.Data.GetPassMgr().GetData().branchPass.Add(900001);
        game.Tap("Right/DownBtn");
        game.Run(0.3f);
        game.Tap(entry);
        // A panel may come only after a change of scene, as FightPanel does, so the test waits for
        // up to five seconds instead of looking at once.
        game.WaitFor(panel, 5f);
    }

    [Fact]
    public void No_gun_is_lent_for_a_vehicle_pass()
    {
        using var game = TestGame.AtHub(serial: 20);
        // Every ride must reach the fight within a second, so a popup that asks about a gun would
        // end the test. Twenty rides also catch an offer that comes only now and then.
        for (int ride = 0; ride < 20; ride++)
        {
            game.Data.GetPassMgr().GetData().branchPass.Add(900001);
            MainUi.OnClickEnterBranchPass();
            game.WaitFor(Wndid.FightPanel, 1f);
            game.EnterQuietHub();
        }

        // Twenty entries were added and twenty rides made, so 0 left means that each ride used up
        // its own.
        Assert.Equal(0, game.Data.GetPassMgr().GetLeftEnterCarPassCount());
    }

    [Fact]
    public void The_box_over_the_strip_opens_the_crate_that_waits()
    {
        using var game = TestGame.AtHub(serial: 17);
        game.Tap("rewardBox");
        Assert.Equal(Wndid.OpenBoxUI, game.TopPanel);
    }

    [Fact]
    public void A_crate_that_opens_by_itself_can_be_read_until_a_tap_closes_it()
    {
        using var game = TestGame.AtHub();
        game.Open(Wndid.OpenBoxUI, new ItemDTO(GREENCHIP, 5, 0));
        // Four seconds go by without a tap. The crate opens by itself in that time, and the name
        // and the amount must still be there to read.
        game.Run(4f);
        Assert.Equal((Tip.ItemName(GREENCHIP), "×5"), (game.TextOf("ConsumeName"), game.TextOf("ConsumeValue")));

        game.Tap("OpenBoxUI/Continue");
        Assert.False(game.IsOpen(Wndid.OpenBoxUI));
    }

    [Fact]
    public void The_gun_stays_in_the_heros_hands_while_he_spins()
    {
        using var game = TestGame.AtHub();
        // The turn is given to the node above the hero, and the short run after it lets the gun be
        // placed again. A gun that followed its bone in the wrong space would drift away at 120
        // degrees.
        game.Widget("HeroSpin").LocalEuler = new Vector3(0, 120, 0);
        game.Run(0.1f);

        var (gun, bone) = (game.Widget("HeroScout/weapon_bip"), game.Widget("HeroScout/GunBone"));
        Assert.Equal(0f, Vector3.Distance(gun.LocalPosition, bone.LocalPosition), 0.01f);
        // A rotation can be written as a quaternion or as its negative, so the absolute value of
        // the dot product is taken. It is 1 when both describe the same rotation.
        Assert.Equal(1f, Math.Abs(Quaternion.Dot(gun.LocalRotation, bone.LocalRotation)), 0.001f);
    }

    /// <summary>
    /// Passes 8 and 9 lie on either side of the step from two columns to three. Pass 30 shows that
    /// more entries do not make the drawer any wider.
    /// </summary>
    [Theory]
    [InlineData(8, 2)]
    [InlineData(9, 3)]
    [InlineData(30, 3)]
    public void A_drawer_is_as_wide_as_its_entries(int serial, int columns)
    {
        using var game = TestGame.AtHub(serial);
        game.Tap("Left/DownBtn");
        game.Run(0.3f);
        // The width is a fixed 24 plus 160 for each column: 344 for two columns and 504 for three.
        Assert.Equal(24 + columns * 160, game.Widget("Left/Drawer").Rect!.Size.X);
        Assert.True(game.CanTap("SevenDaysReward"));
    }

    [Fact]
    public void A_drawer_opens_to_its_entries_and_closes_again()
    {
        using var game = TestGame.AtHub(serial: 20);
        // MonthCard is seen only while the drawer is open, which makes it the entry to watch.
        // PassReward stays in reach after closing because it also has a place outside the drawer.
        Assert.False(game.IsShown("MonthCard"));

        game.Tap("Left/DownBtn");
        game.Run(0.3f);
        Assert.True(game.CanTap("MonthCard") && game.CanTap("FirstCharge"));

        game.Tap("Left/UpBtn");
        game.Run(0.3f);
        Assert.True(game.CanTap("Left/DownBtn") && game.CanTap("PassReward"));
        Assert.False(game.IsShown("MonthCard"));
    }

    [Fact]
    public void Every_skin_weapon_and_pet_has_something_to_show_on_the_main_screen()
    {
        using var game = TestGame.AtHub();
        var kinds = game.Tables.ItemTypeMapData;
        // A main weapon needs two models, its name and its name with "_s". A second weapon needs
        // one under Sub/ and one under Sub/Super/, a pet just one. For weapon_ak47 the paths end
        // in MainUI/weapon_ak47 and MainUI/weapon_ak47_s.
        var models = kinds[ItemTypeConstVal.BASE_MAIN_WEAPON].SelectMany(gun => (string[])[gun.name, gun.name + "_s"])
            .Concat(kinds[ItemTypeConstVal.SUB_WEAPON].SelectMany(weapon => (string[])["Sub/" + weapon.name, "Sub/Super/" + weapon.name]))
            .Concat(kinds[ItemTypeConstVal.PET].Select(pet => "pet/" + pet.name));

        Assert.All(models, model => Assert.NotNull(game.App.gResMgr.LoadPrefab("Prefabs/Weapon/MainUI/" + model)));
        // Skins are not loaded by path. They are children of the Hero node on the main screen, and
        // the item's closeBoxImg is the name to look for.
        Assert.All(kinds[ItemTypeConstVal.SKIN].Concat(kinds[ItemTypeConstVal.SPECIAlGUNSKIN]),
            skin => Assert.NotNull(game.Panel<MainUi>().Node.Search("Hero")!.Find(skin.closeBoxImg)));
    }

    [Fact]
    public void Only_an_owned_skin_is_worn_and_a_special_gun_keeps_its_own_look()
    {
        using var game = TestGame.AtHub(serial: 8);
        // Skin 90050 is granted while 90049 is worn. The special gun is put in hand before the
        // wardrobe opens, because it decides whether a change of skin has to be confirmed.
        game.Grant(90050, 1);
        game.Data.GetWeaponMgr().SetWeaponOpenState("weapon_winterwyvern", WeaponStateConstVal.EXIST);
        game.Data.GetWeaponMgr().SetCurMainWeapon("weapon_winterwyvern");
        game.Open(Wndid.MainClothUI);
        // The fourth box holds a skin that the player does not own, so the tap brings a tip and
        // leaves the worn skin alone.
        game.Tap("clothBox4/bg");
        Assert.Equal(90049, game.Data.GetMiscMgr().CurSkin);
        game.ExpectTip(5835);

        game.Tap("clothBox2/bg");
        game.Tap("TipsNode/Confirm");
        Assert.Equal(90050, game.Data.GetMiscMgr().CurSkin);

        // With an ordinary gun in hand the same tap asks nothing: the wardrobe closes, and the gun
        // appears on the model of the new skin.
        game.Data.GetWeaponMgr().SetCurMainWeapon("weapon_ak47");
        game.Tap("clothBox2/bg");
        Assert.False(game.IsOpen(Wndid.MainClothUI));
        Assert.True(game.IsShown("HeroRanger/weapon_ak47"));

        // The portrait in a dialogue must follow the worn skin as well, so a talk is started just
        // to look at its second speaker.
        DialogueUI.Play(2001);
        game.Run(0.5f);
        Assert.Equal("UI/Icon/t_90050", game.Widget("person2").Get<Image>()?.Sprite?.Path);
    }

    [Fact]
    public void The_next_unlock_is_pictured_in_the_form_in_which_it_comes()
    {
        using var game = TestGame.AtPass(47);
        var gun = game.Data.GetPassMgr().GetNextGun(FilterTypeConstVal.PASS_ID)!;
        // The gun that comes next is raised to the Colours step before the hub is built, so its
        // icon must be the one with the super suffix.
        game.Data.GetWeaponMgr().SetWeaponStep(gun.name, (int)WeaponMgr.WeaponQuality.Colours);
        game.EnterQuietHub();
        string Picture(string place) => game.Widget(place).Require<Image>().Sprite!.Path;
        string goal = Picture("TargetBtn/GunIcon");
        game.Tap("TargetBtn");
        Assert.EndsWith(FightWeaponMgr.SuperSuffix, goal);
        // The panel must show the same picture as the hub's button. Comparing the two paths
        // catches a panel that falls back to the plain form.
        Assert.Equal(goal, Picture("NextGunIcon"));
    }

    [Fact]
    public void The_hard_line_tells_the_levels_of_the_normal_one_from_its_own()
    {
        using var game = TestGame.AtHub(serial: 21);
        // At pass 21 of the normal line both labels count in the same line, so neither needs a
        // word in front.
        Assert.Equal(("Level 21", "Clear level 22"), (game.TextOf("StartName"), game.TextOf("TargetDes")));

        game.Tap("levelshow");
        // The map takes a moment to build, so the tap waits until the button is there.
        game.TapOnceShown("HardBtn");
        // The hard line counts from 1 again, while the next goal still belongs to the normal line.
        // Without the word "Normal", level 22 would read as a level of the hard one.
        Assert.Equal(("Hard · Level 1", "Normal level 22"), (game.TextOf("HardStartName"), game.TextOf("TargetDes")));
        Assert.Equal("Find Pip · Normal level 24", PassSerials.WithLevel("Find Pip", 24));
    }

    [Fact]
    public void A_defence_says_why_it_cannot_end_in_a_locked_camp()
    {
        using var game = TestGame.InFight(CampNpcBehaviorMgr.DefencePassId);
        // The fight is the camp's defence, but nobody has been settled there, so leaving it must
        // end in the hub with a tip. A touch mask left on would block all further input.
        game.EnterHub();

        Assert.Contains("Nobody lives in the camp yet", game.FloatingTips);
        Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());
    }

    [Fact]
    public void A_branch_that_is_due_takes_the_place_of_the_start_button_and_shows_on_the_map()
    {
        using var game = TestGame.AtHub(serial: 3);
        // The id of the due branch is read before the start, to be compared with the pass that the
        // fight reports.
        int branch = game.Data.GetPassMgr().GetBranchPassId();
        game.SetAmount(ENERGY, 10);
        Assert.False(game.IsShown("Btnstart"));
        game.Tap("levelshow");
        game.Run(0.5f);
        Assert.True(game.IsShown("Signal"));
        game.PressBack();
        game.Tap("Btnstartbranch");

        // The branch costs 4 energy like the ordinary start at this point, so 6 of 10 remain.
        Assert.Equal((branch, 6.0), (game.Fight.GetPassData().id, game.Amount(ENERGY)));
    }

    [Theory]
    [InlineData(58)]
    [InlineData(60)]
    public void A_branch_that_is_put_off_comes_back_when_it_says(int serial)
    {
        using var game = TestGame.AtHub();
        var passes = game.Data.GetPassMgr();
        game.ReachBranch(400017);
        // The offset is counted from the current pass to the one at which the branch is due. A
        // player at 50 and a serial of 58 would give 8. It has to be set before ReachPass moves
        // the player on.
        passes.GetData().curFBPPassOffset = serial - passes.GetPassSerial();
        game.ReachPass(serial);
        game.EnterQuietHub();
        game.Tap("Btnstartbranch");
        string announced = game.TextOf("ComesBack");
        game.Tap("DelayBtn");

        // Passes are won one by one until a branch is due again; GetBranchPassId is negative as
        // long as none is. The number of wins must be the one announced, and the blanks around it
        // keep a 5 from matching a 15.
        int levels = 0;
        for (; passes.GetBranchPassId() < 0; levels++)
            passes.GameSucess(passes.GetCurPassId(), 0, 60);
        Assert.Contains($" {levels} ", announced);
    }

    [Fact]
    public void A_swipe_spins_the_hero_who_then_turns_back()
    {
        using var game = TestGame.AtHub();
        var hero = game.Widget("HeroSpin");
        // The drag starts at the point where a tap on the swipe area would land, so it begins
        // inside the area wherever the layout puts it.
        var middle = game.World.Get<UiSystem>().TapPoint(game.Widget("HeroSwipe"))!.Value;

        game.Drag(middle, middle + new Vector2(200, 0));
        Assert.NotEqual(Quaternion.Identity, hero.LocalRotation);

        game.Run(8f);
        // In a unit quaternion a W of 1 or -1 leaves nothing for the other parts, so the hero
        // faces forward again. The sign does not matter.
        Assert.Equal(1f, Math.Abs(hero.LocalRotation.W), 0.0001f);
    }

    [Fact]
    public void A_defence_that_was_put_off_starts_from_the_top_bar()
    {
        using var game = TestGame.AtHub(20);
        // The camp's state is set by hand so that the confirmation can be opened without playing
        // up to it. Giving up there is what puts the defence off.
        game.Data.GetCampNpcBehaviorMgr().GetData().CampBuildState = 1;
        game.Open(Wndid.ConfirmCampFightUI);
        game.Tap("GiveUpBtn");

        game.TapOnceShown("CampBtn");

        Assert.Equal(CampNpcBehaviorMgr.DefencePassId, game.Fight.GetPassData().id);
    }

    [Fact]
    public void The_camps_story_opens_the_season_pass_and_a_won_defence_ends_in_the_camp()
    {
        using var game = TestGame.AtPass(25);
        game.SettleCamp(survivors: 10);
        game.EnterQuietHub();
        game.Tap("Left/DownBtn");
        game.TapOnceShown("SurvivalBadge");
        Assert.True(game.IsOpen(Wndid.RewardThat));

        game.EnterFight(CampNpcBehaviorMgr.DefencePassId);
        // This is the counterpart of the locked camp: here survivors live in it, so leaving the
        // same fight leads on to the camp within two seconds.
        game.EnterHub();
        game.WaitFor(Wndid.CampsiteUI, 2f);
    }

    /// <summary>
    /// Joins the three labels of the strip with blanks, as in "16 17 18", so that one comparison
    /// checks the numbers and their order.
    /// </summary>
    private static string PassStrip(TestGame game) => $"{game.TextOf("pass1")} {game.TextOf("pass2")} {game.TextOf("pass3")}";
}
