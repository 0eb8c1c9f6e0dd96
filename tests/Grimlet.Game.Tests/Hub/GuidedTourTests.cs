/*
 * Follows the tutorial hand through the hub and compares the names of the buttons it points at
 * with the expected path. AfterFirstWin and Win put the game into the state after a won pass
 * without a fight, and GuideAfter adds the walk that follows. FollowTheHand does the tapping and,
 * at each stop, also checks that the ring fits the button and that no figures are covered. Guide
 * progress lives in the game, so the order of wins, taps and hub visits within a test decides what
 * the hand shows next.
 */
namespace Grimlet.Game.Tests;

/// <summary>The shipped tutorial, followed by tapping wherever its finger points.</summary>
public sealed class GuidedTourTests
{
    private const string LevelUp = "hub_level_up";

    /// <summary>
    /// The order matters, as the list is compared whole: open the weapons, upgrade, go back to the
    /// battle tab, start the fight.
    /// </summary>
    private static readonly string[] s_firstGuide = ["TabWeapon", "UpBtn", "TabCombat", "Btnstart"];

    [Fact]
    public void The_hand_leads_from_the_first_win_through_an_upgrade_into_the_second_fight()
    {
        // Unlike the other tests, this one plays the first fight and its result windows for real
        // instead of taking the shortcut through AfterFirstWin.
        using var game = new TestGame();
        game.WaitFor(Wndid.FightPanel);
        new FightBot(game) { CannotDie = true }.Play(300f, () => game.IsOpen(Wndid.FightWinPanel));
        game.TapAway(Wndid.FightWinPanel);
        game.WaitFor(Wndid.FightResultPanel);
        game.Run(2f);
        game.TapOnceShown("Btn2");
        game.WaitFor(Wndid.MainPanel);

        Assert.Equal(s_firstGuide, FollowTheHand(game));
        Assert.Equal(2, game.Data.GetWeaponMgr().GetWeaponLevel("weapon_ak47"));
        Assert.Equal(100002, FightScene.Current.GetPassData().id);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Quitting_at_any_step_leaves_the_way_to_the_next_fight_open(int taps)
    {
        // The first guide has four taps, so 0 to 3 stop it before each of them. After the restart
        // the hand may lead to the fight or stay away; in the second case Btnstart must work
        // without it.
        using var game = AfterFirstWin();
        FollowTheHand(game, taps);
        game.Restart();
        game.EnterHub();
        if (FollowTheHand(game).Count == 0)
            game.Tap("Btnstart");

        Assert.IsAssignableFrom<FightScene>(game.App.CurScene);
    }

    [Fact]
    public void Each_feature_is_shown_once_as_it_opens()
    {
        using var game = AfterFirstWin();
        FollowTheHand(game);
        var weapons = game.Data.GetWeaponMgr();

        // The two EquipBtn are different buttons with one name: the first belongs to the gun's
        // entry in the list, the second to the WeaponGunMsgUI window. The lists here are exact, so
        // a guide that came back after a later win would fail the test.
        Assert.Equal(["TabWeapon", "EquipBtn", "EquipBtn"], GuideAfter(game, 2));
        Assert.Equal("weapon_mg", weapons.GetCurMainWeapon());
        Assert.Equal(["TabSkill", "UpBtn"], GuideAfter(game, 3));
        Assert.Equal(1, game.Data.GetSkillMgr().GetTimes());
        Assert.Equal(["levelshow"], GuideAfter(game, 4));
        Assert.Equal(["TabWeapon", "SubWeaponTab", "EquipBtn"], GuideAfter(game, 5));
        Assert.Equal("weapon_hgrenade", weapons.GetCurSubWeapon());
        Assert.Empty(GuideAfter(game, 7));
        Assert.Equal(["TabWeapon", "PetTab", "EquipBtn"], GuideAfter(game, 8));
        Assert.True(weapons.IsEquipedPet("UAV"));
        Assert.Equal(["DayFightBtn"], GuideAfter(game, 17));
        Assert.True(game.IsOpen(Wndid.ChallengeEntranceUI));
        Assert.Equal(["levelshow", "EasyBtn"], GuideAfter(game, 20));
        Assert.Equal(["LimitFightBtn"], GuideAfter(game, 25));
    }

    [Theory]
    [InlineData(26, false, false)]
    [InlineData(27, false, true)]
    [InlineData(27, true, false)]
    public void Cores_are_shown_to_who_holds_one_that_he_may_fit_and_has_not(int serial, bool hasFitted, bool isShown)
    {
        const int MagpieCore = 210001;
        using var game = TestGame.AtHub(serial);
        var steps = game.Data.GetNewbieGuideMgr().GetData().map;
        // Both steps are set back to 0, so that the outcome rests on the pass, the core held and
        // the core fitted. Pass 26 is too early, and at 27 a core in the first slot makes the
        // guide needless.
        steps["150"] = steps["151"] = 0;
        game.Grant(MagpieCore, 1);
        game.Data.GetWeaponCoreMgr().GetEquipCoreDTOByIndex(0).id = hasFitted ? MagpieCore : 0;
        game.EnterQuietHub();

        Assert.Equal(isShown ? ["TabSkill", "CoreTab"] : [], FollowTheHand(game));
    }

    [Theory]
    [InlineData(26, true)]
    [InlineData(27, false)]
    public void Cores_are_not_shown_to_who_has_looked_at_them_before_he_held_one(int serialOfVisit, bool isShown)
    {
        const int MagpieCore = 210001;
        using var game = TestGame.AtHub(serialOfVisit);
        game.Grant(SpecialItemIdConstVal.GOLD, 1e9);
        var steps = game.Data.GetNewbieGuideMgr().GetData().map;
        steps["150"] = steps["151"] = 0;
        // The visit has to happen with no core in hand. Made at pass 26 it does not use up the
        // guide, so the hand still comes at 27; made at 27 it does.
        game.SetAmount(MagpieCore, 0);
        game.Tap("TabSkill");
        game.Tap("CoreTab");
        game.ReachPass(27);
        game.Grant(MagpieCore, 1);
        game.EnterQuietHub();

        Assert.Equal(isShown ? ["TabSkill", "CoreTab"] : [], FollowTheHand(game));
    }

    [Fact]
    public void The_map_is_not_shown_to_who_has_opened_it_himself()
    {
        using var game = AfterFirstWin();
        FollowTheHand(game);
        GuideAfter(game, 2);
        GuideAfter(game, 3);
        game.EnterQuietHub();
        // Takes by hand the one step that the guide after pass 4 consists of, so that win must
        // then bring no hand.
        game.Tap("levelshow");

        Assert.Empty(GuideAfter(game, 4));
    }

    [Theory]
    [InlineData(1, "TabWeapon", "weapon_ak47/UpBtn")]
    [InlineData(2, "TabWeapon", "weapon_mg/EquipBtn", "WeaponGunMsgUI/EquipBtn")]
    [InlineData(3, "TabSkill", "UpBtn")]
    [InlineData(5, "TabWeapon", "SubWeaponTab", "weapon_hgrenade/EquipBtn")]
    [InlineData(8, "TabWeapon", "PetTab", "UAV/EquipBtn")]
    [InlineData(17, "DayFightBtn")]
    [InlineData(25, "LimitFightBtn")]
    public void Who_is_faster_than_the_hand_is_not_shown_what_he_has_done(int serial, params string[] taps)
    {
        using var game = TestGame.AtHub(serial);
        var guides = game.Tables.NewbieGuideData;
        Win(game, serial);
        // Puts back to NONE the steps whose root guide has a two-part condition of PASS_ID and
        // this serial; other guides keep their state. For serial 17, only steps under a root with
        // [PASS_ID, 17] are reset. The taps below then meet a guide that is still open.
        foreach (var step in guides.items.Where(step => guides[step.root_id].condition is [FilterTypeConstVal.PASS_ID, var due] && due == serial))
            game.Data.GetNewbieGuideMgr().GetData().map[$"{step.id}"] = WeaponStateConstVal.NONE;
        Array.ForEach(taps, game.Tap);
        // Nor does a late hand block the bars, such as while the wheel of talents still turns.
        Assert.False(game.TryRunUntil(game.App.gGameCtrl.GameGuideMgr.IsHaveGuide, 2f));
        game.EnterQuietHub();

        Assert.Empty(FollowTheHand(game));
    }

    [Fact]
    public void The_hand_waits_until_the_player_has_seen_what_he_achieved()
    {
        using var game = AfterFirstWin();
        var guide = game.App.gGameCtrl.GameGuideMgr;
        // Stops at whichever comes first, so the next line fails if the hand appears before the
        // level-up does.
        game.RunUntil(() => game.IsShown(LevelUp) || guide.IsHaveGuide());
        Assert.True(game.IsShown(LevelUp));
        game.RunUntil(guide.IsHaveGuide);
        Assert.False(game.IsShown(LevelUp));

        FollowTheHand(game, mostTaps: 2);
        // After the upgrade the hand must stay away for 0.7 seconds and then come within one more,
        // which leaves time to see the result.
        Assert.False(game.TryRunUntil(guide.IsHaveGuide, 0.7f));
        Assert.True(game.TryRunUntil(guide.IsHaveGuide, 1f));
    }

    [Fact]
    public void The_hand_waits_while_the_player_looks_at_a_gun()
    {
        using var game = AfterFirstWin();
        FollowTheHand(game);
        GuideAfter(game, 2);
        Win(game, 3);
        game.Tap("TabWeapon");
        game.Tap("Owned/XQBtn");
        // The guide for pass 3 is due by now, so only the open view of the gun holds it back;
        // closing that view lets it start.
        Assert.False(game.TryRunUntil(game.App.gGameCtrl.GameGuideMgr.IsHaveGuide, 3f));

        game.PressBack();
        Assert.Equal(["TabSkill", "UpBtn"], FollowTheHand(game));
    }

    [Fact]
    public void The_hand_leads_on_when_the_player_has_opened_the_next_tab_himself()
    {
        using var game = AfterFirstWin();
        FollowTheHand(game);
        GuideAfter(game, 2);
        GuideAfter(game, 3);
        Win(game, 5);
        FollowTheHand(game, mostTaps: 1);
        game.Tap("SubWeaponTab");

        // The hand still points at SubWeaponTab although that tab is already open. Opening it
        // early must not stall the guide, and tapping it again leads on to EquipBtn.
        Assert.Equal(["SubWeaponTab", "EquipBtn"], FollowTheHand(game));
    }

    [Fact]
    public void The_last_step_of_a_guide_points_once_and_leaves_the_player_free()
    {
        using var game = AfterFirstWin();
        var guide = game.App.gGameCtrl.GameGuideMgr;
        FollowTheHand(game, mostTaps: 3);
        game.RunUntil(guide.IsHaveGuide);
        Assert.Equal("Btnstart", guide.Target!.Name);

        // The player goes elsewhere instead of tapping Btnstart. The hand must not come back for
        // that step, and the step left untaken must not hold up the guide after pass 2.
        game.Tap("SevenDay");
        game.PressBack();
        Assert.False(game.TryRunUntil(guide.IsHaveGuide, 2f));
        game.Tap("Btnstart");
        Assert.IsAssignableFrom<FightScene>(game.App.CurScene);
        Assert.Equal(["TabWeapon", "EquipBtn", "EquipBtn"], GuideAfter(game, 2));
    }

    [Fact]
    public void The_first_upgrade_may_be_followed_by_more_before_the_hand_leads_on()
    {
        using var game = AfterFirstWin();
        FollowTheHand(game, mostTaps: 2);
        game.RunUntil(game.App.gGameCtrl.GameGuideMgr.IsHaveGuide);
        // The hand has already moved on from this button. The first upgrade made level 2, and this
        // tap has to reach level 3 all the same.
        game.Tap("weapon_ak47/UpBtn");
        Assert.Equal(3, game.Data.GetWeaponMgr().GetWeaponLevel("weapon_ak47"));

        game.Tap("TabCombat");
        Assert.Equal(["Btnstart"], FollowTheHand(game));
    }

    [Fact]
    public void The_hand_points_at_the_camp_once_gran_is_rescued()
    {
        using var game = AfterFirstWin();
        // Each round uses up the guide of its pass, so that none is left to get in ahead of the
        // camp's.
        for (int serial = 1; serial <= 7; serial++)
            GuideAfter(game, serial);

        game.Grant(SpecialItemIdConstVal.NPC_OLDWOMAN, 1);
        game.EnterQuietHub();

        Assert.Equal(["TabCamp"], FollowTheHand(game, mostTaps: 1));
        Assert.True(game.IsOpen(Wndid.CampsiteUI));
    }

    private static TestGame AfterFirstWin()
    {
        // The caller owns the game and has to dispose of it. The first guide is still untouched at
        // this point.
        var game = TestGame.Started();
        Win(game, 1);
        return game;
    }

    private static void Win(TestGame game, int serial)
    {
        var pass = game.Tables.PassData[PassMgr.LineSize + serial];
        // A win is stood for by opening the next pass and granting this one's gold and experience.
        // The hub is entered last, so that it starts from the new state; call this with rising
        // serials to follow a player's course.
        game.ReachPass(serial + 1);
        game.Grant(SpecialItemIdConstVal.GOLD, pass.totalGold);
        game.Grant(SpecialItemIdConstVal.EXP, pass.levelEXP);
        game.EnterQuietHub();
    }

    private static List<string> GuideAfter(TestGame game, int serial)
    {
        Win(game, serial);
        return FollowTheHand(game);
    }

    /// <summary>Taps until the hand stays away, and returns the names of what it pointed at.</summary>
    private static List<string> FollowTheHand(TestGame game, int mostTaps = 10)
    {
        var guide = game.App.gGameCtrl.GameGuideMgr;
        var tapped = new List<string>();
        // Ends at the tap limit, when a tap has left the hub for a fight, or when no hand comes
        // within 6 seconds. The limit is tested first, so with mostTaps at 0 no game time passes.
        while (tapped.Count < mostTaps && game.App.CurScene is MainScene && game.TryRunUntil(guide.IsHaveGuide, 6f))
        {
            game.Run(0.3f);
            var target = guide.Target!;
            AssertInSight(game, target.GetAllInChildren<Text>().Select(label => label.Node).Concat(game.Widgets("Attack")));
            AssertRinged(game, target);
            tapped.Add(target.Name);
            // Taps where the finger is, not on the target itself, so a hand that points beside its
            // button fails to lead on.
            game.Tap(Fingertip(game));
            // Compares nodes and not names, so two EquipBtn in a row are allowed, but a hand stuck
            // on one button is not.
            Assert.NotEqual(target, guide.Target);
        }

        return tapped;
    }

    /// <summary>The part of the hand that reaches over the button.</summary>
    private static ScreenRect Finger(TestGame game)
    {
        const float HalfWidth = 20f;
        var ui = game.World.Get<UiSystem>();
        var hand = ui.ScreenBounds(game.Widget("NGhandUI/Hand"))!.Value;
        float middle = ui.ScreenBounds(game.Widget("NGhandUI/Arm"))!.Value.Center.X;
        // Keeps the full height of the hand but only 20 to either side of the arm's middle, so the
        // wider rest of the image does not count as covering anything.
        return new ScreenRect(hand.Min with { X = middle - HalfWidth }, hand.Max with { X = middle + HalfWidth });
    }

    private static Vector2 Fingertip(TestGame game)
    {
        var finger = Finger(game);
        bool fromAbove = game.Widget("NGhandUI/Arm").LocalAngle != 0f;
        // Y grows upwards: a hand from above ends at its lowest point, one from below at its
        // highest. For a finger from 100 to 180 that gives 100 or 180.
        return finger.Center with { Y = fromAbove ? finger.Min.Y : finger.Max.Y };
    }

    private static void AssertRinged(TestGame game, Node target)
    {
        const float Slack = 40f;
        var ui = game.World.Get<UiSystem>();
        var (ring, button) = (ui.ScreenBounds(game.Widget("NGhandUI/Ring"))!.Value, ui.ScreenBounds(target)!.Value);
        // The ring must enclose the button and may stand out by at most 40 on each side. With the
        // button's left edge at 200, the ring's has to lie between 160 and 200.
        Assert.InRange(button.Min.X - ring.Min.X, 0f, Slack);
        Assert.InRange(button.Min.Y - ring.Min.Y, 0f, Slack);
        Assert.InRange(ring.Max.X - button.Max.X, 0f, Slack);
        Assert.InRange(ring.Max.Y - button.Max.Y, 0f, Slack);
    }

    /// <summary>Neither the hand nor its words cover the price of what it points at, or the figures of a new gun.</summary>
    private static void AssertInSight(TestGame game, IEnumerable<Node> figures)
    {
        var ui = game.World.Get<UiSystem>();
        ScreenRect[] covers = [Finger(game), ui.ScreenBounds(game.Widget("NGPlotUI"))!.Value];
        // Only the centre of a figure counts, so a cover may overlap its edge. Bounds that are
        // null throw at Value and fail the test as well.
        Assert.All(figures, figure => Assert.DoesNotContain(covers, cover => cover.Contains(ui.ScreenBounds(figure)!.Value.Center)));
    }
}
