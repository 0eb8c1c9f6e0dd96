/*
 * Takes the player through attacks on the camp: the warning window, the fight, the ruin, the
 * repair and the way home. AwaitAttack provokes the warning by letting an hour pass, and
 * GoHomeFrom leads from the outcome window back to the camp page. Further tests cover attacks that
 * are put off, the daily limit, a buff carried into a fight and the coin box left by a victory.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>The ways between the camp and the fights, taken by taps from end to end.</summary>
public sealed class CampDefenceTests : IDisposable
{
    private const int FightingPass = 100002;

    private readonly TestGame _game = TestGame.AtHub(2);

    private CampNpcBehaviorMgr Defences => _game.Data.GetCampNpcBehaviorMgr();

    /// <summary>
    /// Runs before each test, since xUnit builds the class anew for each, so a test that ruins the
    /// camp does not affect the next.
    /// </summary>
    public CampDefenceTests() => _game.SettleCamp(8);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void One_attack_is_beaten_off_the_next_ruins_the_camp_and_the_builder_raises_it_again()
    {
        AwaitAttack();
        _game.Tap("ConfirmCampFightUI/Confirm");
        _game.WaitFor(Wndid.FightPanel);
        _game.Step(2);
        var shown = Sunlight.Current!.Node.GetAllInChildren<Scenery>().Select(scenery => scenery.Model!.Name);
        // The exact list shows that this fight takes place at the camp itself, with its present
        // buildings, and not on an ordinary map.
        Assert.Equal(["map_camp_defence", "camp_quarters_1", "lodge_1"], shown);
        new FightBot(_game) { CannotDie = true }.Play(400f);
        _game.WaitFor(Wndid.FightWin_camp, 10f);
        Assert.True(Defences.CoinBoxWaits);
        GoHomeFrom(Wndid.FightWin_camp);
        // The box waits from the victory until the way home, where answering the windows has to
        // have settled it.
        Assert.False(Defences.CoinBoxWaits);
        Assert.True(_game.Camp.Scene.Node.Child("Lv1").Active);

        AwaitAttack();
        _game.TapThrough("ConfirmCampFightUI/GiveUpBtn", "CampBtn");
        _game.WaitFor(Wndid.FightPanel);
        _game.Fight.GetWaveMgr().UpdateUnNormalPassInfo(1000);
        // No bot plays this time: the hero is set aside under 1000 seconds of protection, and the
        // fight is left to be lost.
        _game.Hero.Node.Position = new Vector3(0f, -20f, 0f);
        _game.Hero.GetPlayerData().SetProtectTime(1000f);
        GoHomeFrom(Wndid.FightLose_camp);
        Assert.True(_game.Camp.Scene.Node.Child("Posun_Lv1").Active);
        Assert.False(_game.IsShown("CampBtn"));

        Array.ForEach([WOOD, STONE, IRON], material => _game.Grant(material, 50));
        _game.TapThrough("RepairBuildIconBtn", "CampRepairBuildUI/RewardBtn");
        _game.RunUntil(() => _game.Camp.Scene.Node.Child("Lv1").Active, 5f);
    }

    [Fact]
    public void Repairing_the_lodge_calls_off_an_attack_that_was_put_off()
    {
        AwaitAttack();
        _game.Tap("ConfirmCampFightUI/GiveUpBtn");
        _game.RunUntil(() => _game.IsShown("CampBtn"));
        var camp = _game.Data.GetCampNpcBehaviorMgr();
        // Ruins the camp by hand while the attack is still pending, so that there is something to
        // repair before the countdown ends.
        camp.SetCampBuildActive(0);
        Array.ForEach([WOOD, STONE, IRON], material => _game.Grant(material, 50));
        Assert.True(camp.RepairBuild());

        // Half an hour outlasts the countdown. An attack still pending would ruin the camp now, as
        // it does when one is put off for too long.
        _game.Clock.Advance(TimeSpan.FromMinutes(30));
        _game.Run(2f);

        Assert.Equal(1, camp.GetCampBuildActiveSelf());
        Assert.False(_game.IsShown("CampBtn"));
    }

    [Fact]
    public void An_attack_that_runs_out_while_the_game_is_closed_does_no_harm_and_the_player_hears_of_it()
    {
        AwaitAttack();
        _game.Tap("ConfirmCampFightUI/GiveUpBtn");
        // The same half hour ruins a camp while the game runs; spent with the game closed, it must
        // not.
        _game.Restart(TimeSpan.FromMinutes(30));
        _game.EnterQuietHub();
        Assert.Contains("The horde has moved on. Everyone is safe.", _game.FloatingTips);
        Assert.Equal(1, Defences.GetCampBuildActiveSelf());
    }

    [Theory]
    [InlineData("ConfirmCampFightUI/Close")]
    [InlineData("ConfirmCampFightUI/GiveUpBtn")]
    public void An_attack_that_is_let_go_or_put_off_for_too_long_ruins_the_camp(string answer)
    {
        AwaitAttack();
        // The back key must not count as an answer: the camp still stands, and the window is still
        // there for the tap that follows.
        _game.PressBack();
        Assert.Equal(1, Defences.GetCampBuildActiveSelf());
        _game.Tap(answer);
        _game.Run(1f);
        _game.Clock.Advance(TimeSpan.FromMinutes(30));
        _game.Run(1f);
        Assert.Equal(0, Defences.GetCampBuildActiveSelf());
        Assert.False(_game.IsShown("CampBtn"));
    }

    [Fact]
    public void The_countdown_to_an_attack_covers_no_other_button()
    {
        AwaitAttack();
        _game.Tap("ConfirmCampFightUI/GiveUpBtn");
        var ui = _game.World.Get<UiSystem>();
        foreach (string tab in (string[])["TabShop", "TabWeapon", "TabCamp", "TabCombat"])
        {
            _game.Tap(tab);
            _game.Run(1f);
            var countdown = ui.ScreenBounds(_game.Widget("CampBtn"))!.Value;
            // A button without bounds on the screen gives null here, which does not equal false,
            // so it drops out of the list.
            var touched = _game.App.gUiMgr.OpenPanels.SelectMany(panel => panel.Node.GetAllInChildren<Button>())
                .Where(button => ui.ScreenBounds(button.Node)?.Intersect(countdown).IsEmpty == false);
            Assert.Equal(["CampBtn"], touched.Select(button => button.Node.Name));
        }
    }

    [Fact]
    public void A_day_brings_only_so_many_attacks()
    {
        int limit = GeneralSetting.Int(GeneralConfigConstVal.CAMP_PROTECTDAYLIMITTIME);
        // Tries two times more than the day allows: with a limit of 3, five tries have to bring
        // three attacks. The 61 minutes between them rule out the hourly pause as the cause of a
        // refusal.
        Assert.Equal(limit, Enumerable.Range(0, limit + 2).Count(_ =>
        {
            _game.Clock.Advance(TimeSpan.FromMinutes(61));
            bool attacked = Defences.ShowCampFightUI();
            // Clears the window away, so that it cannot influence the next try.
            _game.App.gUiMgr.ClosePanel(Wndid.ConfirmCampFightUI);
            return attacked;
        }));
    }

    [Fact]
    public void A_buff_bought_in_the_camp_adds_to_the_damage_of_the_next_fight()
    {
        float before = DamageBonusInFight();
        _game.SetAmount(RED_HEART, 100);
        _game.EnterQuietHub();
        _game.EnterCamp();
        _game.TapThrough("BuffIcon/Buff", "buff_atk", "ItemDetail/Button");

        // The table holds a factor and the hero's bonus is a sum, so a factor of 1.2 has to add
        // 0.2.
        Assert.Equal(before + _game.Tables.CampBuffDataConfig[1].buff_atk[0] - 1, DamageBonusInFight(), 0.0001f);
    }

    [Fact]
    public void The_box_that_a_beaten_attack_leaves_pays_by_the_players_level()
    {
        const int level = 9;
        _game.Train(level);
        // Sets the flag that a victory would leave, which spares the test the fight.
        Defences.CoinBoxWaits = true;
        _game.EnterQuietHub();
        _game.EnterCamp();
        _game.WaitFor(Wndid.CampCoinBox);

        double gold = GeneralSetting.Double(GeneralConfigConstVal.CAMP_COIN_BOX_GOLD) * _game.Tables.GoldParamsConfig[level].coinParams;
        Assert.Equal(gold, _game.Gain(GOLD, () => _game.Tap("CampCoinBox/Btn1")), 0.01);
    }

    private float DamageBonusInFight()
    {
        _game.EnterFight(FightingPass);
        return _game.Hero.GetBuffMgr().GetIncFireAtk();
    }

    /// <summary>
    /// The warning comes on returning to the combat tab, so the test leaves that tab first and lets
    /// more than an hour pass.
    /// </summary>
    private void AwaitAttack()
    {
        _game.Tap("TabWeapon");
        _game.Clock.Advance(TimeSpan.FromMinutes(61));
        _game.Tap("TabCombat");
        _game.WaitFor(Wndid.ConfirmCampFightUI);
    }

    private void GoHomeFrom(string outcome)
    {
        _game.WaitFor(outcome, 135f);
        var popups = new PopupAnswers(_game);
        // A popup is answered before anything else, and the camp page is asked for only when none
        // was left and the common panel is open. The loop ends once the page shows, or after 200
        // rounds of a quarter second.
        for (int taps = 0; taps < 200 && (popups.Answer() || !_game.IsOpen(Wndid.CommonPanel) || !_game.ShowPage(Wndid.CampsiteUI)); taps++)
            _game.Run(0.25f);
        // Ten more seconds catch popups that open only after the camp page has appeared.
        for (int taps = 0; taps < 40; taps++)
        {
            _game.Run(0.25f);
            popups.Answer();
        }
    }
}
