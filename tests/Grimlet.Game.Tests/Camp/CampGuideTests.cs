/*
 * Follows the camp's guide, in which finds and progress set off steps that reveal buttons and
 * buildings one after another. Most of the work lies in Visit, which brings an item home, sits
 * through the dialogues and checks that the step is finished. Other tests break a step off, let it
 * compete with news of departed survivors, and check that a new camp level is celebrated once.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class CampGuideTests
{
    [Fact]
    public void The_guide_runs_to_its_last_step_and_opens_the_camp_piece_by_piece()
    {
        using var game = TestGame.AtHub(7);
        game.Grant(NPC_BOY, 1);
        game.Shelter(5);
        Visit(game, NPC_OLDWOMAN, 0, "OldWamonIconBtn");
        Assert.False(game.Camp.Scene.Node.Child("Lv1").Active);
        Assert.False(game.IsShown("AdIconBtn"));
        Visit(game, NPC_WORKER01, 1, "BadgeIconBtn");
        Assert.True(game.IsShown("AdIconBtn"));
        Assert.True(game.Camp.Scene.Node.Child("Lv1").Active);
        Assert.True(game.IsShown("CampDropRes"));
        Visit(game, NPC_WORKER, 2, "NameBg");
        Visit(game, NPC_RECYCLE, 3, "ResourceBtn");
        Visit(game, NPC_DRSTRANGE, 4, "Buff");

        game.ReachPass(17);
        game.EnterQuietHub();
        // Steps 5 and 6 follow from the passes reached, so the bread is just something to bring
        // home. Between them the boy is away from the camp.
        Visit(game, BREAD, 5);
        Assert.False(game.Camp.Residents.First(npc => npc.IsTargetNpc("Npc_boy")).Node.Active);
        game.ReachPass(21);
        game.EnterQuietHub();
        game.Data.GetPassMgr().GetData().fBPIndex = 9;
        Visit(game, BREAD, 6);
        Assert.True(game.Camp.Residents.First(npc => npc.IsTargetNpc("Npc_boy")).Node.Active);
        Visit(game, NPC_COOK, 7);
        Assert.True(game.Camp.Scene.Node.Child("Bns_fanmaiche01").ActiveInTree);
        // From step 8 on, the table itself names the item that sets off each step, as the second
        // number of its condition.
        foreach (var step in game.Tables.CampStepConfig.items.Skip(8))
            Visit(game, (int)step.condition[1], step.id);

        // An amount of exactly 1 also catches a step that hands out its badge twice.
        Assert.All(game.Tables.CampBadgeConfig.items, badge => Assert.Equal(1, game.Amount(badge.id)));
    }

    [Fact]
    public void A_step_cut_short_starts_again_and_leaves_no_input_blocked()
    {
        using var game = TestGame.AtHub(7);
        Visit(game, NPC_OLDWOMAN, 0);
        game.Tap("TabCombat");
        game.Grant(NPC_WORKER01, 1);
        game.EnterCamp();
        game.ReadDialogues();
        // Proves that the step is still under way and holds back input; otherwise leaving now
        // would cut nothing short.
        Assert.False(game.CanTap("TabCombat"));

        game.EnterQuietHub();
        Assert.False(game.Data.GetCampGuidMgr().GetStepFinished(1));
        // Step 1 is still due because its worker was granted before, so any item will do for this
        // visit.
        Visit(game, BREAD, 1, "BadgeIconBtn");
    }

    [Fact]
    public void The_news_that_survivors_have_left_is_read_before_the_next_step_begins()
    {
        const int SurvivorsLeft = 1002, NextStep = 9;
        using var game = TestGame.AtHub(25);
        game.SettleCamp(20);
        game.EnterCamp();
        game.Restart(TimeSpan.FromDays(10));
        game.EnterQuietHub();
        // Makes a guide step due at the same moment as the news, so that the two compete on
        // entering.
        game.Grant((int)game.Tables.CampStepConfig.items[NextStep].condition[1], 1);

        game.EnterCamp();
        game.Run(3f);
        // The order has to be the news, the step with its badge, and then the coin window, which
        // therefore must not be open yet.
        Assert.False(game.IsOpen(Wndid.CampCoinConfirmUI));
        Assert.Equal(Tip.Text(game.Tables.DialogueConfig[SurvivorsLeft].dialogues[0]), game.TextOf("DialogueUI/tip"));
        game.ReadDialogues();
        Assert.True(game.Data.GetCampGuidMgr().GetStepFinished(NextStep));
        game.Tap("CampBadgeSuccessUI/CloseBtn");
        game.WaitFor(Wndid.CampCoinConfirmUI);
    }

    [Fact]
    public void A_new_level_is_celebrated_once()
    {
        using var game = TestGame.AtHub(25);
        game.SettleCamp(8);
        game.Shelter(10);
        game.EnterCamp();
        Assert.Equal("+10", game.TextOf("addPerpleNum"));
        game.WaitFor(Wndid.CampToUpgrade, 2f);
        Assert.True(game.Camp.Scene.Node.Child("Lv2").Active);

        // Leaves and returns with nothing changed; the camp page on top shows that the celebration
        // did not come back.
        game.PressBack();
        game.Tap("TabCombat");
        game.EnterCamp();
        game.Run(2f);
        Assert.Equal(Wndid.CampsiteUI, game.TopPanel);
    }

    /// <summary>Comes home with something and sits through the step that it sets off.</summary>
    private static void Visit(TestGame game, int itemId, int step, string? revealed = null)
    {
        // Leaves the camp first, so that EnterCamp is a real arrival that can set off the step.
        game.Tap("TabCombat");
        game.Grant(itemId, 1);
        game.EnterCamp();
        // The widget has to be hidden before the step, or finding it afterwards would prove
        // nothing.
        Assert.False(revealed is not null && game.IsShown(revealed));
        // The tab can be tapped again once the step releases the input, which serves as the sign
        // of its end. Twenty rounds bound the wait.
        for (int round = 0; round < 20 && !game.CanTap("TabCombat"); round++)
        {
            game.ReadDialogues();
            game.Run(1f);
            if (game.IsOpen(Wndid.CampBadgeSuccessUI))
                game.Tap("CampBadgeSuccessUI/CloseBtn");
            game.Step(2);
        }

        Assert.True(game.Data.GetCampGuidMgr().GetStepFinished(step), $"step {step} did not finish");
        Assert.True(revealed is null || game.CanTap(revealed));
    }
}
