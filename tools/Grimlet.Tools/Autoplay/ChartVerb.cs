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

    private static int Chart(FileInfo picture, FileInfo[] runs)
    {
        var records = new List<PassRecord>();
        int misses = 0;
        foreach (var run in runs)
        {
            var passes = JsonSerializer.Deserialize<List<PassRecord>>(File.ReadAllText(run.FullName), JsonSerializerOptions.Web) ?? [];
            records.AddRange(passes);
            foreach (var pass in passes)
            {
                foreach (string miss in BalanceTargets.Misses(pass))
                {
                    Console.Error.WriteLine($"{run.Name}: {pass.Line} pass {pass.Serial} {miss}");
                    misses++;
                }
            }
        }

        File.WriteAllText(picture.FullName, new BalanceChart(records).Draw());
        foreach (var line in records.GroupBy(record => record.Line))
        {
            Console.WriteLine($"{line.Key}: {line.Count()} passes, {line.Count(record => record.Tries > 1)} retried, "
                + $"at most {line.Max(record => record.Tries)} tries, {line.Min(record => record.Seconds):0} to "
                + $"{line.Max(record => record.Seconds):0} s, {line.Average(record => record.Hits):0.0} hearts lost on average, "
                + $"{line.Average(record => record.Crowd):0} monsters on the screen, "
                + $"{line.Sum(record => record.MinutesWaitedForEnergy):0} minutes of waiting");
        }

        return misses == 0 ? 0 : 1;
    }
}
