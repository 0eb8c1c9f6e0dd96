/*
 * Turns lines of text into calls on a GameDriver. Play and PlayByHand both send a line through
 * FaultOf, which splits it into words, runs them by DoUntilStopped and then demands that no error
 * is logged and no amount is negative. Do picks the call by the first word and the number of
 * words, leaves claims to Verify and passes the rest to TakeShortcut. Trouble travels as an
 * exception until FaultOf makes it a text, which Play throws with the line's place and PlayByHand
 * prints. The game and the recorder carry their state from line to line.
 */
using System.Globalization;
using Grimlet.Platform;

namespace Grimlet.Tools;

/// <summary>Plays a text script, one command a line; docs/testing.md lists the commands.</summary>
public sealed class DriveScript(GameDriver game)
{
    /// <summary>
    /// Set by 'listen' and read by 'recording'; null until then. A second 'listen' replaces it.
    /// </summary>
    private SoundRecorder? _recorder;

    /// <summary>Where it writes what a line asks for.</summary>
    public TextWriter Answers { get; init; } = Console.Out;

    /// <summary>Plays every line, and fails at the first that cannot be done, logs an error or leaves a negative amount.</summary>
    public void Play(string name, IEnumerable<string> lines, int firstLine = 1)
    {
        // The index counts from 0, so with firstLine 1 the third line is reported as name:3.
        foreach (var (index, line) in lines.Index())
        {
            if (FaultOf(line) is { } fault)
                throw new DriveException($"{name}:{firstLine + index}: {fault}");
        }
    }

    /// <summary>Plays lines as they come, and answers each before it reads the next. A fault ends only its own line.</summary>
    public void PlayByHand(TextReader lines)
    {
        // Ends at the end of the input or at a line that is exactly "quit"; with a blank after it,
        // the word goes on to Do as a command.
        while (lines.ReadLine() is { } line and not "quit")
        {
            // Counted before the line runs, so that the Skip below leaves just the tips which this
            // line has added.
            int tips = game.FloatingTips.Count;
            string outcome = FaultOf(line) ?? "done";
            // FaultOf demands an empty list of errors, so an error left there would fail the
            // following lines too.
            game.TakeErrors();
            foreach (string tip in game.FloatingTips.Skip(tips))
                Answers.WriteLine($"tip: {tip}");
            // Empty lines within the outcome are dropped, because a blank line marks the end of an
            // answer.
            Answers.WriteLine($"{string.Join('\n', outcome.Split('\n', StringSplitOptions.RemoveEmptyEntries))}\n");
        }

        Answers.WriteLine();
    }

    /// <summary>Plays a line, and tells what went wrong.</summary>
    private string? FaultOf(string line)
    {
        try
        {
            // A '#' starts a comment anywhere, even inside the text of 'type', and runs of spaces
            // count as one: "type a  b # c" types "a b". A blank line gives no words and does
            // nothing, yet the checks below still run.
            DoUntilStopped(line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));
            // Repeated errors are named once, and at most five are listed.
            Expect(game.Errors.Count == 0, $"no error, but this was logged: {string.Join('\n', game.Errors.Distinct().Take(5))}");
            ExpectNoDebts();
            return null;
        }
        catch (Exception fault)
        {
            // For faults that a script can be expected to cause, the message is enough; any other
            // exception is given in full, with its stack trace.
            return fault is DriveException or FormatException or BussinessException or IOException ? fault.Message : $"{fault}";
        }
    }

    /// <summary>
    /// Scripts write a decimal point whatever the culture of the machine, so "0.5" reads the same
    /// everywhere.
    /// </summary>
    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private static int Whole(string word) => int.Parse(word, CultureInfo.InvariantCulture);

    private static Vector2 Point(string x, string y) => new(Number(x), Number(y));

    /// <summary>
    /// Upper and lower case are alike. Enum.TryParse accepts a numeral too, so not just names pass.
    /// </summary>
    private static T Named<T>(string word) where T : struct, Enum =>
        Enum.TryParse(word, ignoreCase: true, out T value) ? value : throw new FormatException($"'{word}' is not a {typeof(T).Name}");

    /// <summary>Reads "90s", "-15m", "6h" or "2d".</summary>
    private static TimeSpan Duration(string word) => Number(word[..^1]) * word[^1] switch
    {
        's' => TimeSpan.FromSeconds(1),
        'm' => TimeSpan.FromMinutes(1),
        'h' => TimeSpan.FromHours(1),
        'd' => TimeSpan.FromDays(1),
        _ => throw new FormatException($"'{word}' does not end in s, m, h or d"),
    };

    /// <summary>
    /// The text continues the word "expected", so it names the state that should hold, as in "the
    /// fight to be won".
    /// </summary>
    private static void Expect(bool holds, string what)
    {
        if (!holds)
            throw new DriveException("expected " + what);
    }

    private void ExpectNoDebts()
    {
        // Amounts are checked only while the game runs, so lines before that pass without this
        // check.
        if (!game.App.IsRunning)
            return;

        // Limited to the item types that Shortcuts.Inventory serves; a negative amount of another
        // type goes unnoticed here.
        foreach (var item in game.Tables.ItemData.items.Where(item => Shortcuts.Inventory.Serves(item.showtype)))
        {
            if (game.Amount(item.id) is not >= 0 and var amount)
                throw game.Failure($"the player holds {amount} of the item {item.id}");
        }
    }

    /// <summary>
    /// Runs the words and cleans up however they end. LineStopped is swallowed here, so a stopped
    /// line counts as played, provided that the checks in FaultOf hold.
    /// </summary>
    private void DoUntilStopped(string[] words)
    {
        try
        {
            Do(words);
        }
        catch (Exception end)
        {
            // An exception may cut a hold or drag short before its own release, so input is let go
            // for a stop as well as for a fault.
            game.LetGo();
            if (end is not LineStopped)
                throw;
        }
        finally
        {
            // Runs after success, stop and fault alike.
            game.KeepTime();
        }
    }

    /// <summary>
    /// The first matching case wins, so a narrow pattern has to stand above a wider one. Many
    /// commands share a first word and differ in length: "tap" with one word means a widget, with
    /// two a point.
    /// </summary>
    private void Do(string[] words)
    {
        switch (words)
        {
            case []: break;
            // Has to come before the next case, which would match these words as well.
            case ["after", _, "after", ..]: throw new FormatException("'after' cannot wait for another 'after'");
            // The frame count is read at once, but the command itself is matched only when the
            // frames have passed. A misspelt command or a 'stop' therefore acts on the line that
            // is under way by then, not on this one.
            case ["after", var frames, .. var command]: game.After(Whole(frames), () => Do(command)); break;
            case ["stop"]: throw new LineStopped();
            case ["run", var seconds]: game.Run(Number(seconds)); break;
            case ["step", var frames]: game.Step(Whole(frames)); break;
            case ["wait", var panel]: game.WaitFor(panel); break;
            case ["wait", var panel, var seconds]: game.WaitFor(panel, Number(seconds)); break;
            case ["tap", var widget]: game.Tap(widget); break;
            case ["tap", var x, var y]: game.Tap(Point(x, y)); break;
            case ["click", var x, var y]: game.Click(Point(x, y)); break;
            case ["click", var x, var y, var times, var pace]: game.Click(Point(x, y), Whole(times), Number(pace)); break;
            case ["hold", var widget, var seconds]: game.Hold(widget, Number(seconds)); break;
            case ["drag", var from, var to]: game.Drag(game.Widget(from), game.Widget(to)); break;
            case ["drag", var x1, var y1, var x2, var y2]: game.Drag(Point(x1, y1), Point(x2, y2)); break;
            case ["key", var key]: game.HoldKey(Named<Key>(key), 0f); break;
            case ["key", var key, var seconds]: game.HoldKey(Named<Key>(key), Number(seconds)); break;
            case ["back"]: game.PressBack(); break;
            case ["type", .. var text]: game.Type(string.Join(' ', text)); break;
            case ["clock", var by]: game.Clock.Advance(Duration(by)); break;
            case ["leave", var away]: game.Leave(Duration(away)); break;
            case ["hold", var x, var y, var seconds]: game.Hold(Point(x, y), Number(seconds)); break;
            case ["video", var mode]: game.Platform.Options.Video = Named<VideoMode>(mode); break;
            case ["store", var mode]: game.Platform.Options.Store = Named<StoreMode>(mode); break;
            // Another word than on or off does not match, and ends as an unknown command instead
            // of switching anything.
            case ["network", var state and ("on" or "off")]: game.Platform.Options.Offline = state == "off"; break;
            // Stands before the case with a mode, where "wipe" would be rejected as no ServerMode.
            case ["server", "wipe"]: game.Server.Wipe(); break;
            case ["server", var mode]: game.Server.Switch(Named<ServerMode>(mode)); break;
            case ["relaunch"]: game.Relaunch(); break;
            case ["relaunch", var away]: game.Relaunch(Duration(away)); break;
            // Kills and starts again within one line, so the checks after it see the relaunched
            // game.
            case ["kill"]: game.Kill(); game.Relaunch(); break;
            case ["reinstall"]: game.Reinstall(); break;
            case ["home"]: new WayHome(game).Go(); break;
            case ["screenshot", var file]: game.Screenshot(file); break;
            case ["listen"]: _recorder = new SoundRecorder(game); break;
            case ["recording", var file]: (_recorder ?? throw new FormatException("'listen' has to come first")).Save(file); break;
            case ["look"]: game.Look().ForEach(Answers.WriteLine); break;
            case ["expect", .. var claim]: Verify(claim); break;
            default: TakeShortcut(words); break;
        }
    }

    /// <summary>
    /// Handles the commands that set up a state directly instead of playing towards it. Whatever
    /// matches nothing here is reported as no command.
    /// </summary>
    private void TakeShortcut(string[] words)
    {
        // This comes before the match, so until the game runs an unknown command gets this message
        // too, not "is not a command". Only 'skip logo' and 'stage' pass earlier.
        Expect(game.App.IsRunning || words is ["skip", "logo"] or ["stage", _], "the game to have begun: write 'skip logo' first");
        switch (words)
        {
            case ["skip", "logo"]: game.SkipLogo(); break;
            case ["skip", "tutorial"]: game.SkipTutorial(); break;
            case ["reach", var serial]: game.ReachPass(Whole(serial)); break;
            case ["branch", var pass]: game.ReachBranch(Whole(pass)); break;
            case ["grant", var item, var amount]: game.Grant(Whole(item), Number(amount)); break;
            case ["own", var item, var amount]: game.SetAmount(Whole(item), Number(amount)); break;
            case ["carry", var gun]: game.Carry(Whole(gun)); break;
            case ["train", var level]: game.Train(Whole(level)); break;
            case ["settle", var survivors]: game.SettleCamp(Whole(survivors)); break;
            case ["hub"]: game.EnterHub(); break;
            case ["fight", var pass]: game.EnterFight(Whole(pass)); break;
            case ["win"]: game.Fight.GameWin(); break;
            case ["lose"]: game.Fight.GameLose(); break;
            case ["fall"]: game.Hero.GetPlayerData().SetHp(0); break;
            case ["protect", var seconds]: game.Hero.GetPlayerData().SetProtectTime(Number(seconds)); break;
            case ["play", var seconds]: new FightBot(game).Play(Number(seconds)); break;
            case ["play", var seconds, var times, var name]: PlayInPictures(Number(seconds), Whole(times), name); break;
            case ["spawn", var kind, var x, var y]: game.Spawn(Whole(kind), Number(x), Number(y)); break;
            case ["open", var panel]: game.Open(panel); break;
            case ["bag"]: game.Bag().ForEach(Answers.WriteLine); break;
            case ["stage", var shot]: Stage(shot); break;
            default: throw new FormatException($"'{string.Join(' ', words)}' is not a command");
        }
    }

    /// <summary>Lets the bot fight again and again, with a picture after each time, until the fight is over.</summary>
    private void PlayInPictures(float seconds, int times, string name)
    {
        _ = game.Fight;
        var bot = new FightBot(game);
        for (int time = 1; time <= times; time++)
        {
            // The picture is taken before the result is looked at, so the turn that ends the fight
            // is shown too. With the name "boss" the files are boss01.png, boss02.png and so on.
            bool isOver = bot.Play(seconds);
            game.Screenshot($"{name}{time:00}.png");
            if (isOver)
                return;
        }
    }

    private void Stage(string name)
    {
        // The name must match exactly, including case.
        var shot = PanelShot.All(game.World.Content).Find(shot => shot.Name == name);
        (shot ?? throw new FormatException($"the gallery has no panel '{name}'")).Stage(game);
    }

    /// <summary>
    /// Checks one claim and throws when it does not hold; the message names the expected state and,
    /// for some claims, what was found. The game is only read, not moved on, so waiting has to be
    /// done by an earlier line.
    /// </summary>
    private void Verify(string[] claim)
    {
        switch (claim)
        {
            case ["open", var panel]: Expect(game.IsOpen(panel), $"{panel} to be open, but the top panel is {game.TopPanel}"); break;
            case ["closed", var panel]: Expect(!game.IsOpen(panel), $"{panel} to be closed"); break;
            case ["shown", var widget]: Expect(game.IsShown(widget), $"{widget} to be shown"); break;
            case ["hidden", var widget]: Expect(!game.IsShown(widget), $"{widget} to be hidden"); break;
            case ["ended"]:
                // Holds outside a fight scene, in one that has Ended, or when the hero has no
                // health left. The hero is asked only in a fight that has not ended.
                Expect(game.App.CurScene is not FightScene { Ended: false } || game.Hero.GetPlayerData().GetHp() <= 0, "the fight to be over");
                break;
            case ["won"]:
                Expect(FightResultManager.instance.GetFightState() == (int)FightResultManager.FightState.SUCCESS, "the fight to be won");
                break;
            case ["quit"]: Expect(game.World.QuitRequested, "the game to quit"); break;
            case ["pass", var pass]: Expect(game.Data.GetPassMgr().GetCurPassTypeId() == Whole(pass), $"{pass} to be the next pass"); break;
            case ["branch", var index]: Expect(game.Data.GetPassMgr().GetFBIndex() == Whole(index), $"{index} branches to be won"); break;
            case ["evil", var fight]:
                Expect(game.Data.GetEvilOriginMgr().GetData().m_ChallengePassIndex == Whole(fight), $"fight {fight} of the grade to be next");
                break;
            case ["item", var item, var amount]:
                double held = game.Amount(Whole(item));
                // Compares for equality without tolerance, so a fractional amount must be written
                // exactly.
                Expect(held == double.Parse(amount, CultureInfo.InvariantCulture), $"{amount}, found {held}");
                break;
            case ["gems", var level, var amount]:
                // Adds up the gems of all types at that level: 2 of one and 3 of another satisfy
                // "gems 1 5" if both are of level 1.
                double gems = game.Tables.ItemData.items.Where(item => ItemTypeConstVal.GemTypeSet.Contains(item.showtype))
                    .Where(gem => GemMgr.LevelOf(gem.id) == Whole(level)).Sum(gem => game.Amount(gem.id));
                Expect(gems == Whole(amount), $"{amount} gems of level {level}, found {gems}");
                break;
            case ["text", var widget, .. var text]:
                // The words are joined by single spaces, so a text with a double space or a '#'
                // cannot be matched. Without words, the widget's text has to be empty.
                Expect(game.TextOf(widget) == string.Join(' ', text), $"'{string.Join(' ', text)}', found '{game.TextOf(widget)}'");
                break;
            default: throw new FormatException($"cannot expect '{string.Join(' ', claim)}'");
        }
    }

    /// <summary>Ends the line that is under way.</summary>
    private sealed class LineStopped : Exception;
}
