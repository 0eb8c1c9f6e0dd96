/*
 * Replaces nothing in the shipped guides but adds four steps and watches which button the guide
 * points at. Start loads the steps, ReachPass fulfils their condition, and ShowButtons puts up
 * marked buttons and lets some frames pass so that the guide can react.
 */
using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game.Tests;

public sealed class TutorialTests
{
    /// <summary>
    /// Steps 1, 2 and 3 form one guide linked by pre_id and post_id; step 4 is a guide of its own
    /// with the same condition as step 1.
    /// </summary>
    private const string Steps = """
        id,root_id,pre_id,post_id,quit,onlyText,condition,tips
        1,1,0,2,0,0,3|2,3046
        2,1,1,3,1,0,0,3046
        3,1,2,0,1,1,0,3046
        4,4,0,0,0,0,3|2,3046
        """;

    private static int CurrentStep => Managers.GetNewbieGuideMgr().GetCurGuideId();

    private static Node? Pointed => Global.gApp.gGameCtrl.GameGuideMgr.Target;

    [Fact]
    public void A_guide_waits_for_its_condition_leads_from_button_to_button_and_keeps_others_out()
    {
        using var game = Start();
        ShowButtons(game, 1);
        Assert.Equal(0, CurrentStep);

        game.ReachPass(3);
        var buttons = ShowButtons(game, 1, 2, 4);
        Assert.Equal((1, buttons[0]), (CurrentStep, Pointed));
        game.Tap(buttons[0]);
        game.Step(3);
        Assert.Equal((2, buttons[1]), (CurrentStep, Pointed));
        game.Tap(buttons[1]);
        game.Step(3);
        // Step 3 has no button here. Guide 4 gets the pointer only now, though its button was
        // there from the start.
        Assert.Equal(buttons[2], Pointed);
    }

    /// <summary>
    /// Whether the saved step is in mid-guide or unknown, the restart must drop it and let guide 4
    /// start.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(999)]
    public void A_guide_left_unfinished_or_no_longer_known_gives_way_at_the_next_start(int savedStep)
    {
        using var game = Start();
        game.ReachPass(3);
        Managers.GetNewbieGuideMgr().SetData(new NewbieGuideDTO { curId = savedStep, map = { ["1"] = 1 } });
        game.Restart();
        var buttons = ShowButtons(game, 2, 4);
        Assert.Equal(buttons[1], Pointed);
    }

    private static TestGame Start() =>
        TestGame.Started(new DriveOptions { Content = ContentLibrary.Shipped.With(("tables/NewbieGuide/test.csv", Steps)) });

    private static Node[] ShowButtons(TestGame game, params int[] steps)
    {
        var canvas = Panels.CreateCanvas("Guided", 10);
        Node[] buttons = [.. steps.Select(_ => Global.gApp.gResMgr.InstantiateObj("Kit/Button", canvas))];
        foreach ((var button, int step) in buttons.Zip(steps))
            button.Add<NewbieGuideButton>(marker => (marker.m_NewbieGuideIds, marker.m_NewbieButton) = ([step], button.Require<Button>()));
        game.Step(4);
        return buttons;
    }
}
