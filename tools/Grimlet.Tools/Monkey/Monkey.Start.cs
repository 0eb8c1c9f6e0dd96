/*
 * Brings the player to the chosen starting point before the random play begins. Each step goes
 * through Do, so it lands in the script and is repeated with it. Gallery stages a panel and stops
 * there, Fresh sets only the clock and the server, and Mid and Late go on to progress, supplies,
 * gear and training. The random draws share one seeded generator, so adding or reordering them
 * changes what a seed does.
 */
using static Grimlet.Game.ItemTypeConstVal;

namespace Grimlet.Tools;

// The player that the monkey takes over.
public sealed partial class Monkey
{
    private const int DaysInAYear = 365;

    private static readonly int[] s_supplies =
    [
        DIAMOND, VEX, WEAPON_CHIP, HEART, GREENCHIP, BLUECHIP, PURPLECHIP, ORANGECHIP, COLORCHIP,
        RobotTicket, NPC_AWARD, CORE_STONE, RobotChip,
    ];

    /// <summary>A staged panel may have no hub behind it, and then there is no way home to ask for.</summary>
    private bool _isOnBareStage;

    /// <summary>
    /// The gems are matched as a range of numbers, both ends included.
    /// </summary>
    private static bool IsGear(ItemItem item) =>
        item.showtype is BASE_MAIN_WEAPON or SUB_WEAPON or PET or SKIN or CORE or (>= GEM1 and <= GEM19);

    private void Prepare(MonkeyStart start)
    {
        if (start == MonkeyStart.Gallery)
        {
            var shots = PanelShot.All(_game.World.Content);
            // Of 10 panels, seeds 23 and -23 both pick index 3; taking the remainder first keeps
            // Abs from overflowing on the lowest int.
            Do($"stage {shots[Math.Abs(_seed % shots.Count)].Name}");
            // GoHome reads this to relaunch before it asks for the hub, and then clears it.
            _isOnBareStage = !_game.IsOpen(Wndid.CommonPanel) && _game.App.CurScene is not FightScene;
            return;
        }

        Do($"clock {_random.Next(DaysInAYear * 24)}h");
        Do("server Up");
        if (start == MonkeyStart.Fresh)
            return;

        // The upper bounds are exclusive, so Mid draws 6 to 34 and Late 35 to 60.
        var (serial, gold, supplies, gearShare) = start == MonkeyStart.Mid
            ? (_random.Next(6, 35), 2e5, 500, 0.15)
            : (_random.Next(35, 61), 2e10, 20_000, 0.5);
        Do("skip logo");
        Do("skip tutorial");
        Do($"reach {serial}");
        Do($"settle {serial}");
        Do($"grant {SpecialItemIdConstVal.GOLD} {gold}");
        Do($"grant {SpecialItemIdConstVal.GEM_CHIP} {supplies}");
        foreach (var item in _game.Tables.ItemData.items)
        {
            // Some supplies are left out, so that the game also has to refuse.
            if (s_supplies.Contains(item.showtype) && _random.Next(4) > 0)
                Do($"grant {item.id} {supplies}");
            else if (IsGear(item) && _random.NextDouble() < gearShare)
                Do($"grant {item.id} 1");
        }

        // The offset runs from -25 to 14; a par level of 10 with -25 would give -15, which is
        // raised to 1.
        Do($"train {Math.Max(1, (int)Economy.ParLevel(serial) + _random.Next(-25, 15))}");
        Do("run 1");
        Do("relaunch");
    }
}
