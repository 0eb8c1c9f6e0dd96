/*
 * Checks that a fight's wave manager can be garbage collected once the player is back at the hub,
 * by playing and leaving three fights and keeping only weak references to what they held.
 */
using System.Runtime.CompilerServices;

namespace Grimlet.Game.Tests;

public sealed class MemoryTests
{
    [Fact]
    public void Nothing_holds_on_to_a_fight_that_has_been_left()
    {
        using var game = TestGame.AtHub(serial: 12);
        WeakReference[] fights = [FightAndLeave(game), FightAndLeave(game), FightAndLeave(game)];

        GC.Collect();

        Assert.All(fights, fight => Assert.False(fight.IsAlive));
    }

    /// <summary>
    /// Without inlining, the locals that refer to the fight end with this frame and cannot keep it
    /// alive during the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference FightAndLeave(TestGame game)
    {
        game.EnterFight(game.Data.GetPassMgr().GetCurPassId());
        new FightBot(game) { CannotDie = true }.Play(15f);
        Draw(game);
        var waves = new WeakReference(game.Fight.GetWaveMgr());
        game.EnterQuietHub();
        game.Run(1f);
        Draw(game);
        return waves;
    }

    private static void Draw(TestGame game) => game.World.Get<RenderSystem>().Draw(new DrawList());
}
