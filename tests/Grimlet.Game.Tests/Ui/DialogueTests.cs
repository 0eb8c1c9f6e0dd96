/*
 * Plays the dialogues of the game's tables through the real panel, in each language, and checks
 * that a key press moves them on.
 */
namespace Grimlet.Game.Tests;

public sealed class DialogueTests
{
    [Fact]
    public void Every_line_names_its_speaker_and_fits_its_box_in_every_language()
    {
        using var game = TestGame.AtHub();
        // Faults are gathered and asserted once at the end, so one run lists all of them with
        // their language and line.
        var faults = new List<string>();
        foreach (string language in game.Tables.Languages)
        {
            game.Data.GetMiscMgr().Language = language;
            // Setting the language is not enough for what is already on display; the broadcast
            // tells listeners to refresh.
            game.App.gMsgDispatcher.Broadcast(MsgIds.Language);
            foreach (var dialogue in game.Tables.DialogueConfig.items)
            {
                game.App.gUiMgr.OpenPanel(Wndid.DialogueUI, $"{dialogue.id}");
                game.Step();   // the dialogue before it is gone only then
                game.RunUntil(() => game.IsShown("DialogueUI/ShowNode"));
                var panel = game.Panel<DialogueUI>();
                foreach (int line in dialogue.dialogues)
                {
                    faults.AddRange(UiAudit.Inspect(panel.Node).Select(fault => $"{language} {line}: {fault}"));
                    if (!game.IsShown("DialogueUI/Speaker"))
                        faults.Add($"{language} {line}: no speaker");
                    if (!game.IsShown("DialogueUI/nextIcon") && !game.IsShown("DialogueUI/lastIcon"))
                        faults.Add($"{language} {line}: nothing asks for a tap");
                    // Moves on to the next line. It comes after the checks because opening the
                    // panel has already shown the first one.
                    panel.UIFresh();
                }
            }
        }

        Assert.Empty(faults);
    }

    [Theory]
    [InlineData(Key.Space)]
    [InlineData(Key.Enter)]
    public void A_key_goes_on_as_a_tap_does(Key key)
    {
        using var game = TestGame.AtHub();
        // Needs a second line, as the text expected after the key press is dialogues[1].
        var dialogue = game.Tables.DialogueConfig.items.First(dialogue => dialogue.dialogues.Length > 1);
        game.App.gUiMgr.OpenPanel(Wndid.DialogueUI, $"{dialogue.id}");
        game.RunUntil(() => game.IsShown("DialogueUI/ShowNode"));

        Input.Feed.PressKey(key);
        game.Step();
        Assert.Equal(Tip.Text(dialogue.dialogues[1]), game.TextOf("DialogueUI/tip"));
    }
}
