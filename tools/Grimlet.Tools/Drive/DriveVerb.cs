/*
 * Defines the drive command and runs it. Describe declares the arguments and turns them into
 * DriveOptions; Play builds a GameDriver from these and gives a DriveScript either the script's
 * lines or standard input. The result is the exit code.
 */
using System.CommandLine;
using Grimlet.Desktop;

namespace Grimlet.Tools;

/// <summary>Plays a script through the real input.</summary>
public sealed class DriveVerb : IVerb
{
    public Command Describe()
    {
        var script = new Argument<FileInfo>("SCRIPT")
        {
            Description = "The script; see docs/testing.md. Without one, lines from standard input are answered one by one.",
            Arity = ArgumentArity.ZeroOrOne,
        }.AcceptExistingOnly();
        var window = new Option<bool>("--window") { Description = "Open a window, which screenshots need." };
        var watch = new Option<bool>("--watch") { Description = "With --window, draw every frame." };
        var data = new Option<DirectoryInfo>("--data")
        {
            Description = "The folder for saves, where the next run goes on; a temporary one unless given.",
            HelpName = "DIR",
        };
        var seed = DriveOptions.NewSeedOption();
        var debug = new Option<bool>("--debug") { Description = "Offer the cheat panels." };

        var command = new Command("drive", "Play a script of taps, keys and expectations.") { script, window, watch, data, seed, debug };
        command.SetAction(result =>
        {
            // Disposed after Play has returned, and so after the driver that draws in it.
            using var shown = result.GetValue(window) ? new GameWindow(WindowSize.Half) : null;
            // GoingOn sets the save folder and a start time that follows from the saves; the rest
            // is laid over that.
            return Play(result.GetValue(script), DriveOptions.GoingOn(result.GetValue(data)) with
            {
                Seed = result.GetValue(seed),
                Mode = result.GetValue(debug) ? StartMode.Debug : StartMode.Play,
                Window = shown,
                ShowFrames = result.GetValue(watch),
            });
        });
        return command;
    }

    /// <summary>
    /// Gives 1 when a script fails, since DriveScript.Play throws its faults as DriveException.
    /// Lines by hand have their faults printed as answers, so they end with 0 even after one.
    /// </summary>
    private static int Play(FileInfo? script, DriveOptions options)
    {
        using var game = new GameDriver(options);
        try
        {
            var player = new DriveScript(game);
            if (script is null)
                player.PlayByHand(Console.In);
            else
                player.Play(script.Name, File.ReadLines(script.FullName));
            return 0;
        }
        catch (DriveException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }
}
