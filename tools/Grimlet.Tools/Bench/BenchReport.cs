/*
 * Keeps the rounded figures in the order in which their keys were first added, for the final
 * verdict and for the JSON file.
 */
using System.Text.Json;

namespace Grimlet.Tools;

/// <summary>Prints each figure as it is measured, beside its goal if it has one.</summary>
internal sealed class BenchReport
{
    /// <summary>
    /// A goal is the highest value allowed, and a figure equal to it passes, so gen2InFight passes
    /// at 0 but not at 1. A key that is not listed prints no verdict and cannot fail the run.
    /// </summary>
    private static readonly Dictionary<string, double> s_goals = new()
    {
        ["simRatio"] = 2.5,
        ["scaling"] = 3,
        ["drawRatio"] = 1.2,
        ["fightP99Ms"] = 33,
        ["hubP99Ms"] = 16.7,
        ["gen2InFight"] = 0,
        ["startMs"] = 1500,
        ["loadMs"] = 500,
        ["panelMs"] = 50,
        ["rssMb"] = 500,
        ["heapGrowthMb"] = 1,
    };

    private readonly OrderedDictionary<string, double> _figures = [];

    public bool MeetsGoals => !_figures.Any(figure => Misses(figure.Key, figure.Value));

    public void Add(string key, double value, string note = "")
    {
        // Adding a key again replaces its figure but prints another line.
        _figures[key] = Math.Round(value, 2);
        string goal = s_goals.TryGetValue(key, out double most) ? $"{(Misses(key, value) ? "MISSES" : "within")} {most}" : "";
        Console.WriteLine(FormattableString.Invariant($"{key,-18}{value,9:0.00}  {goal,-12} {note}").TrimEnd());
    }

    public void SaveJson(string path) =>
        File.WriteAllText(path, JsonSerializer.Serialize(_figures, new JsonSerializerOptions { WriteIndented = true }));

    private static bool Misses(string key, double value) => s_goals.TryGetValue(key, out double most) && value > most;
}
