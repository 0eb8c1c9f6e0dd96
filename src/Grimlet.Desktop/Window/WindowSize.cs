using System.CommandLine;
using System.Globalization;

namespace Grimlet.Desktop;

/// <summary>The size of a window's inside, written "540x960".</summary>
public readonly record struct WindowSize(int Width, int Height)
{
    public const int Smallest = 90;
    public const int Largest = 8192;

    /// <summary>Half of the screen's units: the size at which tools take their pictures.</summary>
    public static readonly WindowSize Half = new(Screen.Width / 2, Screen.LeastHeight / 2);

    /// <summary>The size in a text, or none when it is not one that a window can have.</summary>
    public static WindowSize? Parse(string text) =>
        text.Split('x', 'X') is [var across, var down] && Side(across) is { } width && Side(down) is { } height
            ? new WindowSize(width, height)
            : null;

    /// <summary>The --size option of a command line.</summary>
    public static Option<WindowSize?> NewOption(string description) => new("--size")
    {
        Description = description,
        HelpName = "WxH",
        CustomParser = result =>
        {
            var size = Parse(result.Tokens[0].Value);
            if (size is null)
                result.AddError($"--size takes WIDTHxHEIGHT, each from {Smallest} to {Largest}, such as 540x960.");
            return size;
        },
    };

    /// <summary>The largest 9:16 size that leaves a monitor room for a title bar and a task bar.</summary>
    public static WindowSize LargestOn(int monitorWidth, int monitorHeight)
    {
        int steps = Math.Max(Math.Min(monitorWidth / 9, monitorHeight * 9 / 10 / 16), Smallest / 9);
        return new WindowSize(steps * 9, steps * 16);
    }

    private static int? Side(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int side) && side is >= Smallest and <= Largest
            ? side
            : null;
}
