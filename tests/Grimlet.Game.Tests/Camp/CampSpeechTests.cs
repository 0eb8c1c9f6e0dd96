/*
 * Puts the camp's texts on screen and audits how they are laid out. Two theories walk the config
 * tables in each of Languages and gather faults in one list, so a single failure names them
 * together. Two facts look at English bubbles over the residents: their place on the screen and
 * their timing. Every test builds its own game through InCamp and disposes of it.
 */
namespace Grimlet.Game.Tests;

public sealed class CampSpeechTests
{
    /// <summary>
    /// Ids up to and including this one are filtered out of the word lists; 1001 is the first that
    /// is shown as a sentence.
    /// </summary>
    private const int LastFace = 1000;

    /// <summary>A taller bubble would hide the people behind the speaker.</summary>
    private const int MostLinesInABubble = 3;

    /// <summary>
    /// Has to stay public and static, because MemberData reads it by name.
    /// </summary>
    public static TheoryData<string> Languages => ["en", .. Translations.Languages];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_line_of_chatter_and_of_the_stories_fits_its_bubble(string language)
    {
        using var game = InCamp(language);
        // Distinct shows a sentence shared by several people only once. The query is lazy and runs
        // as the loop below walks it.
        var lines = game.Tables.CampNpcConfig.items
            .SelectMany(npc => (int[][])
                [npc.NoTask, npc.TaskFinished, npc.warmWords, npc.taletellingWords,
                    npc.movieWords, npc.sliderWords, npc.cookWords, npc.autoWords])
            .Concat(game.Tables.CampStoryConfig.items.Select(story => story.wordIds))
            .Append(GeneralSetting.Ints(GeneralConfigConstVal.CAMP_RUIN_WORDS))
            .SelectMany(ids => ids).Where(id => id > LastFace).Distinct();
        var faults = new List<string>();
        foreach (int line in lines)
        {
            // One resident speaks every line. The short run after it lets the bubble take the new
            // text before it is measured.
            game.Camp.Residents[0].ShowOldWomanTaskUi(line);
            game.Run(0.2f);
            var words = game.Widget("DialogNode/TaskText").Require<Text>();
            faults.AddRange(UiAudit.Inspect(game.Widget("DialogNode")));
            // Height is checked apart from the audit: three lines pass, a fourth is a fault.
            if (words.LineCount > MostLinesInABubble)
                faults.Add($"{line} takes {words.LineCount} lines: {words.Value}");
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_dialogue_and_every_task_fits_its_window(string language)
    {
        using var game = InCamp(language);
        var faults = new List<string>();
        foreach (var dialogue in game.Tables.DialogueConfig.items)
        {
            DialogueUI.Play(dialogue.id);
            game.RunUntil(() => game.IsShown("DialogueUI/tip"));
            // One pass for each sentence: the tip is audited first, then UIFresh moves on. The
            // last UIFresh leads to the closing that is awaited below, before the next dialogue
            // plays.
            foreach (int _ in dialogue.dialogues)
            {
                game.Step();
                faults.AddRange(UiAudit.Inspect(game.Widget("DialogueUI/tip")));
                game.Panel<DialogueUI>().UIFresh();
            }

            game.RunUntil(() => !game.IsOpen(Wndid.DialogueUI));
        }

        var people = game.Data.GetNpcMgr();
        // All tasks go to the survivor of the last present slot, so the list must not be empty
        // here. The old list is still read while the new one is built.
        people.NpcQuestList =
            [.. game.Tables.CampTasksConfig.items.Select(task => new NpcQuestItemDTO(people.NpcQuestList[^1].npcId, task.id))];
        game.Open(Wndid.CampTaskDetails);
        faults.AddRange(UiAudit.Inspect(game.Panel<CampTaskDetails>().Node));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Chatter_waits_its_turn_and_never_lies_over_a_button()
    {
        using var game = InCamp("en");
        game.Shelter(60);
        game.Camp.FreshAllNpcTaskState();
        // Everybody is given something to say at the same moment, so that the bubbles compete for
        // room.
        foreach (var npc in game.Camp.Residents)
            NPCBhvrBase.AddTips(npc, npc.GetCampNpcItem().NoTask, NPCBhvrBase.LineSeconds, useSitNode: false);
        game.Run(0.5f);

        var ui = game.World.Get<UiSystem>();
        // Texts with empty bounds are dropped, which leaves the bubbles that take up room on the
        // screen.
        var words = game.Camp.SpeechNode.GetAllInChildren<Text>().Select(text => ui.ScreenBounds(text.Node)!.Value).Where(box => !box.IsEmpty).ToList();
        var buttons = game.Camp.Signs.GetAllInChildren<Button>().Select(button => ui.ScreenBounds(button.Node)!.Value).ToList();
        // At least three speak at once, and at least one resident has to be waiting.
        Assert.InRange(words.Count, 3, game.Camp.Residents.Count - 1);
        // Each box is held against the earlier ones and all the buttons, so a pair is compared
        // once: the third box meets the first two.
        foreach (var (index, said) in words.Index())
            Assert.DoesNotContain(words[..index].Concat(buttons), other => !other.Intersect(said).IsEmpty);
    }

    [Fact]
    public void No_sentence_of_a_story_by_the_fire_is_missed()
    {
        using var game = InCamp("en");
        var fire = game.Camp.Scene.Activities.MNPCBhvrTaletelling;
        var teller = game.Camp.Residents[^1];
        foreach (int sentence in game.Tables.CampStoryConfig.items[0].wordIds.Where(id => id > LastFace))
        {
            // The teller is put back on the seat for each sentence.
            teller.Node.Position = fire.Seats[0].Position;
            NPCBhvrBase.AddTips(teller, [sentence], 4.5f, useSitNode: true);
            game.Run(0.3f);
            var words = game.Widget("CampNpcBhvrDialogNode/TaskText");
            Assert.False(game.World.Get<UiSystem>().ScreenBounds(words)!.Value.IsEmpty, Tip.Text(sentence));
            // With the 0.3 seconds above this makes 4.8, longer than the 4.5 of the bubble, so the
            // next sentence does not meet the last one.
            game.Run(4.5f);
        }
    }

    private static TestGame InCamp(string language)
    {
        var game = TestGame.AtHub(25);
        // The language is set before the camp is entered, so the scene is built with it.
        game.Data.GetMiscMgr().Language = language;
        game.SettleCamp(8);
        game.EnterCamp();
        return game;
    }
}
