/*
 * Throws seeded random events at a running fight and checks that pauses, touch masks, move locks
 * and time scales return to rest. Each of three rounds draws equipment, enters the pass,
 * interrupts it up to 45 times with random gaps, lets Settle answer what is still open, and then
 * goes to the hub for the final check. One Random is handed through Equip, Interrupt and
 * TapAnything, so the order and number of draws decide every later step; an added draw changes the
 * whole jumble.
 */
namespace Grimlet.Game.Tests;

/// <summary>Everything that can break into a fight, in any order and on top of each other.</summary>
public sealed class InterruptionTests
{
    /// <summary>
    /// An upper bound for each round, as a tap may leave the fight earlier.
    /// </summary>
    private const int Interruptions = 45;

    private static readonly string[] s_loans = ["CarProp", "Car003Prop", "RPGProp", "ElecGunProp", "MineProp", "RobotProp"];

    [Theory]
    [InlineData(100001, 1)]
    [InlineData(100005, 2)]
    [InlineData(500010, 3)]
    [InlineData(400001, 4)]
    [InlineData(600001, 5)]
    [InlineData(900001, 6)]
    [InlineData(300001, 7)]
    [InlineData(800001, 8)]
    public void Pause_touch_mask_and_move_lock_come_to_rest_after_any_jumble(int passId, int seed)
    {
        using var game = TestGame.AtHub(20, new DriveOptions { Seed = seed });
        game.SetAmount(SpecialItemIdConstVal.VEX, 5000);
        // Made once outside the loop, so the three rounds differ from each other while the whole
        // run can be repeated from its row.
        var whims = new Random(seed + passId);
        for (int round = 0; round < 3; round++)
        {
            Equip(game, whims);
            game.EnterFight(passId);
            var fight = game.Fight;
            // A tap can lead out of the fight, and Interrupt needs game.Fight, so the loop ends as
            // soon as the scene changes.
            for (int i = 0; i < Interruptions && game.App.CurScene == fight; i++)
            {
                Interrupt(game, whims);
                // Half of the gaps last 1 to 3 frames, so that interruptions pile up; the others
                // last 4 to 69, since the upper bound of Next is exclusive.
                game.Step(whims.Next(2) == 0 ? whims.Next(1, 4) : whims.Next(4, 70));
            }

            Settle(game, fight);
            game.EnterQuietHub();
            Assert.Equal((0, 1f, 1f), (game.App.CurScene.GetPauseRef(), BaseScene.TimeScale, Time.Scale));
            Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());
        }
    }

    private static void Equip(TestGame game, Random whims)
    {
        var armoury = game.Data.GetWeaponMgr();
        // Picks a random item of the kind, makes it owned at level 1 and returns its name, so that
        // the caller can equip it.
        string Draw(int kind)
        {
            var items = game.Tables.ItemTypeMapData[kind];
            string name = items[whims.Next(items.Count)].name;
            armoury.SetWeaponOpenState(name, WeaponStateConstVal.EXIST);
            armoury.SetWeaponLevel(name, 1);
            return name;
        }

        armoury.SetCurMainWeapon(Draw(ItemTypeConstVal.BASE_MAIN_WEAPON));
        // Next(2) gives 0 or 1, so the main weapon is either at step 0 or at TopStep.
        armoury.SetWeaponStep(armoury.GetCurMainWeapon(), whims.Next(2) * MainGun.TopStep);
        armoury.SetCurSubWeapon(Draw(ItemTypeConstVal.SUB_WEAPON));

        // A defence and a hard pass bring pets that are only owned.
        Draw(ItemTypeConstVal.PET);
        Draw(ItemTypeConstVal.PET);
        game.Data.GetMiscMgr().Rescue = 1;
    }

    private static void Interrupt(TestGame game, Random whims)
    {
        // Direct blows, locks and props are used only while time flows and the fight is undecided.
        // Otherwise their cases don't match and the switch falls through to a tap, as it also does
        // for 8 to 11.
        bool isRunning = BaseScene.TimeScale > 0f && !game.Fight.Ended;
        switch (whims.Next(12))
        {
            case 0:
                game.PressBack();
                break;
            case 1:
                game.Leave(TimeSpan.FromSeconds(5));
                break;
            // The second draw halves the chance of this heavy blow, so that fewer rounds are spent
            // on a fallen hero.
            case 2 when isRunning && whims.Next(2) == 0:
                game.Hero.OnHitted(100);
                break;
            case 3 when isRunning:
                BossWarning.ShowIfDue(rule: 3, hasFury: false);
                break;
            case 4 when isRunning:
                game.Hero.LockMove(0.5f);
                break;
            case 5 when isRunning:
                game.Hero.StartBackActOnPos(game.App.gBulletNode);
                break;
            case 6 when isRunning && game.Fight.IsNormalHandlePass():
                game.Fight.GetPropMgr().AddAppointProp(game.Hero.Node.Position, s_loans[whims.Next(s_loans.Length)]);
                break;
            case 7 when isRunning:
                foreach (var monster in game.App.gRoleNode.GetAllInChildren<Monster>().Where(monster => monster.InCameraView))
                    Sparring.Kill(monster);
                break;
            default:
                TapAnything(game, whims);
                break;
        }
    }

    private static void TapAnything(TestGame game, Random whims)
    {
        var ui = game.World.Get<UiSystem>();
        // TapPoint gives no point for some buttons, and OfType drops those nulls. With nothing
        // left to tap the call does nothing.
        var spots = game.World.Roots.SelectMany(root => root.GetAllInChildren<Button>())
            .Select(button => ui.TapPoint(button.Node))
            .OfType<Vector2>()
            .ToList();
        if (spots.Count > 0)
            game.Tap(spots[whims.Next(spots.Count)]);
    }

    /// <summary>Answers whatever is open until the fight either runs freely again or is over.</summary>
    private static void Settle(TestGame game, FightScene fight)
    {
        bool IsOver() => game.App.CurScene != fight || fight.Ended;
        bool IsAtRest() => fight.GetPauseRef() == 0 && !game.App.gGameCtrl.GetHasGlobalTouchMask() && !game.Hero.IsMoveLocked;

        var whims = new Random(0);
        // At most 80 tries of up to half a second each, so a fight that can't come to rest fails
        // after about 40 seconds.
        for (int tries = 0; tries < 80 && !IsOver() && !IsAtRest(); tries++)
        {
            // With one of these two panels on top there is no question to answer, so only time is
            // allowed to pass.
            if (game.TopPanel is not (Wndid.FightPanel or Wndid.RewardEffectUi))
                TapAnything(game, whims);
            game.TryRunUntil(() => IsOver() || IsAtRest(), 0.5f);
        }

        Assert.True(IsOver() || IsAtRest(), $"stuck under {game.TopPanel} with {fight.GetPauseRef()} pauses");
        // Without a pause held, time has to flow; a zero scale here would be a fight that stands
        // still for no counted reason.
        if (!IsOver())
            Assert.True(BaseScene.TimeScale > 0f);
    }
}
