/*
 * Reads the fight records of one or more autoplay JSON files, draws them all into one SVG chart
 * and prints a summary for each pair of player and line. Misses are looked for within each file,
 * walls across the records of all files together. Both go to standard error, which keeps standard
 * output for the summaries, and either kind makes the exit code 1.
 */
using System.CommandLine;
using System.Text.Json;

namespace Grimlet.Tools;

/// <summary>Draws the figures of some autoplay runs, and holds them against the targets.</summary>
public sealed class ChartVerb : IVerb
{
    public Command Describe()
    {
        var picture = new Argument<FileInfo>("SVG") { Description = "The chart to write." };
        var runs = new Argument<FileInfo[]>("RUNS") { Description = "Files from autoplay --json.", Arity = ArgumentArity.OneOrMore };
        var command = new Command("chart", "Chart autoplay runs and list where they miss the balance targets.")
        {
            picture, runs.AcceptExistingOnly(),
        };
        command.SetAction(result => Chart(result.GetRequiredValue(picture), result.GetRequiredValue(runs)));
        return command;
    }

    /// <summary>Writes the chart, lists the misses and sums each player's lines up. The answer is the exit code.</summary>
    public static int Chart(FileInfo picture, IEnumerable<FileInfo> runs)
    {
        var records = new List<PassRecord>();
        int misses = 0;
        foreach (var run in runs)
        {
            // A file that holds only the JSON word null counts as an empty run. Malformed JSON
            // throws here, before any chart is written.
            var passes = JsonSerializer.Deserialize<List<PassRecord>>(File.ReadAllText(run.FullName), JsonSerializerOptions.Web) ?? [];
            records.AddRange(passes);
            foreach (string miss in BalanceTargets.Misses(passes))
            {
                Console.Error.WriteLine($"{run.Name}: {miss}");
                misses++;
            }
        }

        foreach (string wall in BalanceTargets.Walls(records))
        {
            Console.Error.WriteLine(wall);
            misses++;
        }

        // The chart is drawn whether or not targets were missed, so a failing run can still be
        // looked at.
        File.WriteAllText(picture.FullName, new BalanceChart(records).Draw());
        foreach (var line in records.GroupBy(record => (record.Player, record.Line)).OrderBy(line => line.Key))
            Console.WriteLine(Summary($"{line.Key.Player}", [.. line]));
        return misses == 0 ? 0 : 1;
    }

    /// <summary>
    /// Needs at least one record, all of the same line, as the grouping in Chart provides.
    /// </summary>
    private static string Summary(string player, List<PassRecord> line)
    {
        var bosses = line.FindAll(record => record.BossSeconds is not null);
        // Average and Min pass over nulls, so passes without a boss don't pull the figures down.
        string lives = bosses.Count == 0 ? "" : $", bosses live {bosses.Average(record => record.BossSeconds):0.0} s "
            + $"(at least {bosses.Min(record => record.BossSeconds):0.0}), alone for {bosses.Average(record => record.BossAlone):P0} of it, and make {bosses.Average(record => record.BossMoves):0.0} moves";
        return $"{player}, {line[0].Line}: {line.Count} passes, {line.Count(record => record.Tries > 1)} retried, "
            + $"at most {line.Max(record => record.Tries)} tries, {line.Min(record => record.Seconds):0} to "
            + $"{line.Max(record => record.Seconds):0} s, {line.Average(record => record.Hits):0.0} hearts lost on average, "
            + $"{line.Average(record => record.Crowd):0} monsters on the screen, "
            + $"{line.Sum(record => record.MinutesWaitedForEnergy):0} minutes of waiting{lives}";
    }
}
