/*
 * Defines the autoplay command, which lets an automatic player go through the campaign and reports
 * how it went. Describe hands the options to the command line and names Run as the action. Run
 * turns the parsed options into an AutoplayPlan, refuses a plan that cannot end well before any
 * game starts, and sets up the window, the saves and the platform. Play then drives the game
 * through an Autoplayer and gives the exit code: 0 when the plan was finished, 1 when the player
 * got stuck. The JSON figures are written in both cases.
 */
using System.CommandLine;
using System.Text.Json;
using Grimlet.Desktop;
using Grimlet.Platform;

namespace Grimlet.Tools;

/// <summary>Plays the campaign from a fresh save and reports on each pass.</summary>
public sealed class AutoplayVerb : IVerb
{
    /// <summary>
    /// Counts within the chosen line. Run and Autoplayer add it to the line's number times
    /// PassMgr.LineSize to get the pass id. A diary ignores it and ends by its days.
    /// </summary>
    private readonly Option<int> _passes = new("--passes") { Description = "The last pass to win.", HelpName = "N", DefaultValueFactory = _ => 60 };

    private readonly Option<PassLine> _line = new("--line")
    {
        Description = "The hard line is played beside as much of the normal one as it takes.",
        DefaultValueFactory = _ => PassLine.Normal,
    };

    private readonly Option<int> _seed = DriveOptions.NewSeedOption();
    private readonly Option<bool> _noUpgrades = new("--no-upgrades") { Description = "Spend nothing but what the tutorial insists on." };
    private readonly Option<bool> _standStill = new("--stand-still") { Description = "Move only where an objective sends the hero." };
    private readonly Option<bool> _clumsy = new("--clumsy") { Description = "React a third of a second late, and steer badly." };

    private readonly Option<bool> _takesAll = new("--takes-all")
    {
        Description = "Take all that is free, by taps and videos, and use it; a new day begins after every tenth pass.",
    };

    private readonly Option<bool> _camp = new("--camp")
    {
        Description = "Free survivors, visit the camp after every pass, and report on it.",
    };

    /// <summary>
    /// It has no default factory, so it reads as 0 when it is not given, and Run takes 0 for "no
    /// diary".
    /// </summary>
    private readonly Option<int> _days = new("--days")
    {
        Description = "Keep a diary of a clumsy player who comes back so many days, takes all that is free, and then replays the line.",
        HelpName = "N",
    };

    private readonly Option<double> _minutes = new("--minutes")
    {
        Description = "How long he plays each day.",
        HelpName = "N",
        DefaultValueFactory = _ => 40,
    };

    private readonly Option<bool> _noVideos = new("--no-videos") { Description = "Watch no video." };

    private readonly Option<int> _tries = new("--tries")
    {
        Description = "Give up after so many at one pass.",
        HelpName = "N",
        DefaultValueFactory = _ => 12,
    };

    private readonly Option<bool> _window = new("--window") { Description = "Play in a window." };

    private readonly Option<DirectoryInfo> _shots = new("--shots")
    {
        Description = "Save a picture of each hub and fight.",
        HelpName = "DIR",
    };

    private readonly Option<FileInfo> _json = new("--json") { Description = "Save the figures.", HelpName = "FILE" };
    private readonly Option<DirectoryInfo> _data = new("--data")
    {
        Description = "Keep the saves here, and go on from any it holds.",
        HelpName = "DIR",
    };

    /// <summary>A first launch: consent is asked, and the store would refuse any purchase.</summary>
    public static PlatformOptions NewDevice(VideoMode videos = VideoMode.Skip) =>
        new() { DeviceId = "autoplay", Store = StoreMode.Cancel, Video = videos, WriteFiles = false };

    public Command Describe()
    {
        var command = new Command("autoplay", "Play the campaign from a fresh save with keys and taps.")
        {
            _passes, _line, _seed, _noUpgrades, _standStill, _clumsy, _takesAll, _camp, _days, _minutes, _noVideos, _tries, _window, _shots,
            _json, _data,
        };
        command.SetAction(Run);
        return command;
    }

    /// <summary>
    /// Only a DriveException becomes exit code 1 here. Any other exception passes on to the caller.
    /// </summary>
    private static int Play(DriveOptions options, AutoplayPlan plan, FileInfo? json)
    {
        using var game = new GameDriver(options);
        var player = new Autoplayer(game, plan);
        if (player.Diary is null)
            player.Tried += Console.WriteLine;
        // Only a plain --camp gets here, since --takes-all and --days both set TakesAll. The
        // handler is added after the one that prints the try, so a milestone appears below the try
        // that reached it.
        if (plan is { TendsCamp: true, TakesAll: false })
            player.Tried += new CampDiary(game).Note;
        Console.WriteLine(player.Diary?.Heading ?? PassRecord.Heading);
        try
        {
            player.Play();
            if (plan.TendsCamp)
                Console.WriteLine(CampDiary.Describe(game));
            if (player.Diary is { } diary)
                Console.WriteLine(diary.LongestUnspent);
            return 0;
        }
        catch (DriveException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
        finally
        {
            // This runs after a failure too, so the figures up to the fault are kept. The game is
            // disposed only when the method is left, so it can still be used here.
            game.KeepTime();
            if (json is not null)
                File.WriteAllText(json.FullName, JsonSerializer.Serialize(player.Records, JsonSerializerOptions.Web));
        }
    }

    private int Run(ParseResult result)
    {
        int days = result.GetValue(_days);
        // An option that fell back to its default has an implicit result, which counts as not
        // given. So --minutes 30 alone asks for a diary and is refused, because days is still 0,
        // while leaving out both options passes.
        bool keepsDiary = result.GetResult(_days) is { Implicit: false } || result.GetResult(_minutes) is { Implicit: false };
        if (keepsDiary && !(days > 0 && result.GetValue(_minutes) > 0))
        {
            Console.Error.WriteLine("A diary takes at least one of --days, and more than no --minutes.");
            return 1;
        }

        // --days brings the clumsy, all-taking and camp-tending habits with it, and --takes-all
        // brings the camp. With --days 3, Patience is int.MaxValue, so --tries has no effect and
        // the days decide when the run ends.
        var plan = new AutoplayPlan(result.GetValue(_passes), result.GetValue(_line))
        {
            NoUpgrades = result.GetValue(_noUpgrades),
            StandsStill = result.GetValue(_standStill),
            IsClumsy = result.GetValue(_clumsy) || days > 0,
            TakesAll = result.GetValue(_takesAll) || days > 0,
            TendsCamp = result.GetValue(_camp) || result.GetValue(_takesAll) || days > 0,
            Days = days,
            MinutesADay = result.GetValue(_minutes),
            Patience = days > 0 ? int.MaxValue : result.GetValue(_tries),
            ShotsFolder = result.GetValue(_shots)?.FullName,
        };
        // A pass that is not in the table could never be won, so the plan is refused here instead
        // of after a long run. A diary has no target pass and skips the check.
        if (days == 0 && ContentLibrary.Shipped.Catalog<TableCatalog>().Get<Pass>().Get((int)plan.Line * PassMgr.LineSize + plan.Passes) is null)
        {
            Console.Error.WriteLine($"That line has no pass {plan.Passes}.");
            return 1;
        }

        result.GetValue(_shots)?.Create();
        // --shots opens a window even without --window; ShowFrames below stays false then. The
        // window is declared here so that it outlives the game, which Play disposes.
        using var shown = result.GetValue(_window) || plan.ShotsFolder is not null ? new GameWindow(WindowSize.Half) : null;
        // Videos give their reward only to a player who takes all that is free, and --no-videos
        // overrules that.
        var options = DriveOptions.GoingOn(result.GetValue(_data)) with
        {
            Seed = result.GetValue(_seed),
            Platform = NewDevice(plan.TakesAll && !result.GetValue(_noVideos) ? VideoMode.Reward : VideoMode.Skip),
            Window = shown,
            ShowFrames = result.GetValue(_window),
        };
        return Play(options, plan, result.GetValue(_json));
    }
}
