using System.CommandLine;
using System.Text.Json;
using Grimlet.Desktop;
using Grimlet.Platform;

namespace Grimlet.Tools;

/// <summary>Plays the campaign from a fresh save and reports on each pass.</summary>
public sealed class AutoplayVerb : IVerb
{
    /// <summary>A first launch: consent is asked, and the store would refuse any purchase.</summary>
    public static PlatformOptions NewDevice => new() { DeviceId = "autoplay", Store = StoreMode.Cancel, Video = VideoMode.Skip, WriteFiles = false };

    public Command Describe()
    {
        var passes = new Option<int>("--passes") { Description = "The last pass to win.", HelpName = "N", Required = true };
        var line = new Option<PassLine>("--line") { Description = "The hard line is played beside as much of the normal one as it takes." };
        line.DefaultValueFactory = _ => PassLine.Normal;
        var seed = DriveOptions.NewSeedOption();
        var noUpgrades = new Option<bool>("--no-upgrades") { Description = "Spend nothing but what the tutorial insists on." };
        var standStill = new Option<bool>("--stand-still") { Description = "Move only where an objective sends the hero." };
        var clumsy = new Option<bool>("--clumsy") { Description = "React a third of a second late, and steer badly." };
        var camp = new Option<bool>("--camp") { Description = "Free survivors, visit the camp after every pass, and report on it." };
        var tries = new Option<int>("--tries") { Description = "Give up after so many at one pass.", HelpName = "N", DefaultValueFactory = _ => 12 };
        var window = new Option<bool>("--window") { Description = "Play in a window." };
        var shots = new Option<DirectoryInfo>("--shots") { Description = "Save a picture of each hub and fight.", HelpName = "DIR" };
        var json = new Option<FileInfo>("--json") { Description = "Save the figures.", HelpName = "FILE" };
        var data = new Option<DirectoryInfo>("--data") { Description = "Keep the saves here, and go on from any it holds.", HelpName = "DIR" };

        var command = new Command("autoplay", "Play the campaign from a fresh save with keys and taps.")
        {
            passes, line, seed, noUpgrades, standStill, clumsy, camp, tries, window, shots, json, data,
        };
        command.SetAction(result =>
        {
            var plan = new AutoplayPlan(result.GetValue(passes), result.GetValue(line))
            {
                NoUpgrades = result.GetValue(noUpgrades),
                StandsStill = result.GetValue(standStill),
                IsClumsy = result.GetValue(clumsy),
                TendsCamp = result.GetValue(camp),
                Patience = result.GetValue(tries),
                ShotsFolder = result.GetValue(shots)?.FullName,
            };
            if (ContentLibrary.Shipped.Catalog<TableCatalog>().Get<Pass>().Get((int)plan.Line * PassMgr.LineSize + plan.Passes) is null)
            {
                Console.Error.WriteLine($"That line has no pass {plan.Passes}.");
                return 1;
            }

            result.GetValue(shots)?.Create();
            using var shown = result.GetValue(window) || plan.ShotsFolder is not null ? new GameWindow(WindowSize.Half) : null;
            var options = new DriveOptions
            {
                DataFolder = result.GetValue(data)?.FullName,
                Seed = result.GetValue(seed),
                Platform = NewDevice,
                Window = shown,
                ShowFrames = result.GetValue(window),
            };
            return Play(options, plan, result.GetValue(json));
        });
        return command;
    }

    private static int Play(DriveOptions options, AutoplayPlan plan, FileInfo? json)
    {
        using var game = new GameDriver(options);
        var player = new Autoplayer(game, plan);
        player.Tried += Console.WriteLine;
        if (plan.TendsCamp)
            player.Tried += new CampDiary(game).Note;
        Console.WriteLine(PassRecord.Heading);
        try
        {
            player.Play();
            if (plan.TendsCamp)
                Console.WriteLine(CampDiary.Describe(game));
            return 0;
        }
        catch (DriveException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
        finally
        {
            if (json is not null)
                File.WriteAllText(json.FullName, JsonSerializer.Serialize(player.Records, JsonSerializerOptions.Web));
        }
    }
}
