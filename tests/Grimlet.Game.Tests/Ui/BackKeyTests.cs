/*
 * Checks what the back key does to whatever is on screen: the staged panel shots, a fight, the
 * hub's drawer and a card inside a panel. The sweep over the shots takes its expectation from the
 * panel itself, from a cross that can be tapped and from the panel's level and flags. The other
 * tests press the key several times in a row and check after the presses which layer has gone and
 * which has stayed.
 */
namespace Grimlet.Game.Tests;

public class BackKeyTests
{
    /// <summary>The panels that the key leaves alone, whether or not they show a cross. Leaving some costs a reward or a spin.</summary>
    private static readonly string[] s_deaf =
    [
        Wndid.OfflinePanel, Wndid.GetRewardUI, Wndid.GetRewardUI2, Wndid.EvilTurnTableUI,
        Wndid.RewardThat, Wndid.RewardThat2, Wndid.OptionalUpAppUi, Wndid.FastFightUI,
    ];

    public static TheoryData<string> PanelShots => [.. PanelShot.All(ContentLibrary.Shipped).Select(shot => shot.Name)];

    [Theory]
    [MemberData(nameof(PanelShots))]
    public void It_presses_the_cross_that_shows_and_otherwise_leaves_only_what_can_be_left(string name)
    {
        using var game = new TestGame();
        var shot = PanelShot.All(ContentLibrary.Shipped).First(shot => shot.Name == name);
        shot.Stage(game);
        var panel = game.App.gUiMgr.GetPanelCompent(shot.Panel)!;
        // Has to be looked up before the key is pressed, as the panel may be gone afterwards. It
        // is null if no cross can be tapped.
        var cross = panel.Node.GetAllInChildren<Button>().FindLast(button => ShowsCross(button) && CanTap(button.Node));
        // A copy, to hold against the open panels after the key.
        var before = game.App.gUiMgr.OpenPanels.ToList();

        game.PressBack();
        if (s_deaf.Contains(panel.GetName()))
        {
            Assert.Equal(before, game.App.gUiMgr.OpenPanels);
            return;
        }

        // A cross that outlives the key must outlive a tap as well, otherwise the two would
        // differ.
        if (cross.IsAlive() && CanTap(cross.Node))
        {
            game.Tap(cross.Node);
            Assert.True(cross.IsAlive() && CanTap(cross.Node), "a tap on the cross does more than the key");
        }

        // The key may close the staged panel, but none of the others that were open.
        Assert.DoesNotContain(before, other => other != panel && !other.IsOpen);
        // With no cross to tap, a popup closes unless it refuses the key or has a cross that is
        // covered. CoversCross skips the tap test, so a cross it finds here is one that cannot be
        // reached.
        if (cross is null && panel.GetUiInfo() is { UILevel: UIInfo.PopupLevel } info)
            Assert.Equal(info.UnRespondEscape || CoversCross(panel), panel.IsOpen);
        // A masked popup that stays must also keep the key from opening or closing anything else.
        if (panel.IsOpen && panel.GetUiInfo() is { NoTouchMask: false, UILevel: UIInfo.PopupLevel })
            Assert.Equal(before, game.App.gUiMgr.OpenPanels);

        bool CanTap(Node widget) => game.World.Get<UiSystem>().TapPoint(widget) is not null;
    }

    [Fact]
    public void It_pauses_a_fight_past_a_survivors_words_but_not_under_the_offer_of_a_revive()
    {
        using var game = TestGame.InFight(100025);
        game.Run(1f);
        game.Open(Wndid.FightNpcPlotUi);
        game.PressBack();
        Assert.True(game.IsOpen(Wndid.FightPausePanel) && game.IsOpen(Wndid.FightNpcPlotUi));

        // This press has to close the pause panel, or the last assertion would fail whatever the
        // revive offer does.
        game.PressBack();
        game.Open(Wndid.FightRespawnPanel);
        game.PressBack();
        Assert.False(game.IsOpen(Wndid.FightPausePanel));
    }

    [Fact]
    public void It_closes_an_open_drawer_before_it_speaks_of_quitting()
    {
        using var game = TestGame.AtHub(serial: 20);
        game.Tap("Right/DownBtn");
        game.Run(0.3f);
        game.PressBack();
        game.Run(0.3f);
        // The button that opened the drawer is back, which shows that the drawer has closed.
        Assert.True(game.IsShown("Right/DownBtn"));
        Assert.False(game.IsShown("ConfirmOutUI"));

        game.PressBack();
        Assert.True(game.IsShown("ConfirmOutUI"));

        game.Tap("Config");
        game.Step();
        Assert.False(game.IsShown("ConfirmOutUI"));
    }

    [Theory]
    [InlineData(Wndid.WeaponSecRaiseUI, "DetailBtn", "WpnDeatils")]
    [InlineData(Wndid.MainClothUI, "clothBox2/bg", "TipsNode")]
    public void It_closes_a_card_before_the_panel_that_shows_it(string panel, string opener, string card)
    {
        // One setup serves both rows, with the item and weapons in place before either panel
        // opens.
        using var game = TestGame.AtHub(serial: 40);
        game.Grant(90050, 1);
        game.Data.GetWeaponMgr().SetWeaponOpenState("weapon_hgrenade", WeaponStateConstVal.EXIST);
        game.Data.GetWeaponMgr().SetWeaponOpenState("weapon_winterwyvern", WeaponStateConstVal.EXIST);
        game.Data.GetWeaponMgr().SetCurMainWeapon("weapon_winterwyvern");
        game.Open(panel);
        game.Tap(opener);
        Assert.True(game.IsShown(card));

        game.PressBack();
        Assert.Equal((false, true), (game.IsShown(card), game.IsOpen(panel)));

        game.PressBack();
        Assert.False(game.IsOpen(panel));
    }

    private static bool ShowsCross(Button button) =>
        button.Node.GetAllInChildren<Image>().Exists(image => image.Sprite?.Path is "Icon/close" or "Icon/back");

    private static bool CoversCross(BaseUi panel) => panel.Node.GetAllInChildren<Button>().Exists(ShowsCross);
}
