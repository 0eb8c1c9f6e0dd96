using System.Globalization;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>Brings a test's camp to a state by the managers alone, without the camp scene.</summary>
internal static class CampSetup
{
    /// <summary>What a survivor's task pays.</summary>
    public static int HeartsFor(this TestGame game, int task) =>
        int.Parse(game.Tables.CampTasksConfig[task].reward[1], CultureInfo.InvariantCulture);

    /// <summary>A camp whose guide has just lit the bonfire: the story survivors so far, and five ordinary ones.</summary>
    public static TestGame WithBonfire(DriveOptions? options = null)
    {
        var game = TestGame.AtPass(15, options);
        foreach (int npc in (int[])[NPC_OLDWOMAN, NPC_BOY, NPC_DOCTOR03, NPC_HUMAN00, NPC_HUMAN02, NPC_HUMAN03, NPC_HUMAN04])
            game.Grant(npc, 1);

        game.FinishCampStep(0);
        foreach (var (index, npc) in new[] { NPC_WORKER01, NPC_WORKER, NPC_RECYCLE, NPC_DRSTRANGE }.Index())
        {
            game.Grant(npc, 1);
            game.FinishCampStep(index + 1);
        }

        game.Data.GetCampNpcBehaviorMgr().CampBoneFireActStart();
        return game;
    }

    public static void FinishCampStep(this TestGame game, int step)
    {
        Assert.Equal(step, game.Data.GetCampGuidMgr().GetCurGuidStep());
        game.Data.GetCampGuidMgr().StepGuidEnd();
    }
}
