/*
 * Turns the command line into one LaunchOptions record and starts the game with it. Run declares
 * the options, parses the arguments and, when they are valid, calls play; the number that play
 * returns becomes the result of Run. A request for help or a failed parse ends in the command
 * library, and play is not called.
 */
using System.CommandLine;
using System.CommandLine.Parsing;

namespace Grimlet.Desktop;

/// <summary>What the player asked for on the command line.</summary>
public sealed record LaunchOptions(WindowSize? Size, bool Smooth, string DataFolder, Uri? Server, bool Debug, bool Simulators, int? Seed)
{
    /// <summary>Parses the arguments and hands them to <paramref name="play"/>; help and mistakes are answered here.</summary>
    public static int Run(string[] arguments, Func<LaunchOptions, int> play)
    {
        var size = WindowSize.NewOption("The window's size; the largest 9:16 that fits the screen unless given.");
        var smooth = new Option<bool>("--smooth") { Description = "Smooth the edges even without a graphics card, which is slow." };
        var data = new Option<DirectoryInfo>("--data")
        {
            Description = "The folder for saves; one in your user data unless given.",
            HelpName = "DIR",
        };
        var server = new Option<Uri?>("--server")
        {
            Description = "Use this server instead of starting one.",
            HelpName = "URL",
            CustomParser = ParseServer,
        };
        var debug = new Option<bool>("--debug") { Description = "Offer the cheat panels and print the whole log." };
        var simulators = new Option<bool>("--simulators") { Description = "Show the lottery simulators instead of the game." };
        var seed = new Option<int?>("--seed") { Description = "Start the random generator from this number.", HelpName = "N" };

        var command = new RootCommand("Grimlet, a horde shooter.") { size, smooth, data, server, debug, simulators, seed };
        // A relative --data folder becomes absolute through FullName. Size and Seed stay null when
        // not given, which leaves the choice to the caller.
        command.SetAction(result => play(new LaunchOptions(
            result.GetValue(size),
            result.GetValue(smooth),
            result.GetValue(data)?.FullName ?? UserDataFolder(),
            result.GetValue(server),
            result.GetValue(debug),
            result.GetValue(simulators),
            result.GetValue(seed))));
        // With the library's own handler off, an exception from play passes through Invoke to the
        // caller, which can then choose the message and exit code.
        return command.Parse(arguments).Invoke(new InvocationConfiguration { EnableDefaultExceptionHandler = false });
    }

    /// <summary>
    /// DoNotVerify returns the path even if the folder does not exist yet. Without it the result
    /// would be empty, and Combine would yield a relative "Grimlet" under the current directory.
    /// </summary>
    private static string UserDataFolder() =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "Grimlet");

    private static Uri? ParseServer(ArgumentResult result)
    {
        // The login and the save must not cross a network in the clear.
        if (Uri.TryCreate(result.Tokens[0].Value, UriKind.Absolute, out var address)
            && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback)))
        {
            return address;
        }

        // The recorded error makes the parse fail, so this null is not mistaken for a missing
        // --server.
        result.AddError("--server takes an https address, or an http one of this computer.");
        return null;
    }
}
