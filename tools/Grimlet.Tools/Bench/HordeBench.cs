using System.Runtime;

namespace Grimlet.Tools;

/// <summary>
/// Times fights against the two floors. Game and floor take short turns, so that whatever else the machine does slows both alike.
/// </summary>
internal static class HordeBench
{
    private const int Small = 100;
    private const int Usual = 150;
    private const int Huge = 500;

    /// <summary>Each size is fought so often, in turn, and the middle result counts: a shared machine has slow spells.</summary>
    private const int Repeats = 5;

    private const int GatheringFrames = 200;
    private const int TimedFrames = 600;

    /// <summary>With these, each turn has as many fixed steps, and most of its frames find their data in the caches.</summary>
    private const int FramesATurn = 30;

    private const int MostWarmUpRounds = 30;
    private const int FramesARound = 40;
    private const int FewMethods = 30;

    private static readonly TimeSpan s_roundPause = TimeSpan.FromSeconds(1);

    public static void Simulate(Bench bench)
    {
        WarmUp(bench);
        int[] sizes = [Huge, Usual, Small];
        var all = Enumerable.Range(0, Repeats).SelectMany(_ => sizes).Select(size => Simulate(bench, size)).ToList();
        foreach (int size in sizes)
        {
            var run = Median(size, run => run.Game);
            bench.Report.Add($"sim{size}Ms", run.Game, run.Note);
        }

        var typical = Median(Huge, run => run.Ratio);
        bench.Report.Add("simRatio", typical.Ratio, $"the physics library alone takes {typical.Floor:0.00} ms a frame");
        bench.Report.Add("scaling", (Cost(Huge) - Cost(Small)) / (Floor(Huge) - Floor(Small)));
        bench.Report.Add("gen2InFight", all.Sum(run => run.FullCollections));

        Run Median(int size, Func<Run, double> figure) => all.Where(run => run.Size == size).OrderBy(figure).ElementAt(Repeats / 2);

        double Floor(int size) => Median(size, run => run.Floor).Floor;

        // The ratio is the steadier figure, since game and floor take turns.
        double Cost(int size) => Median(size, run => run.Ratio).Ratio * Floor(size);
    }

    public static void Draw(Bench bench)
    {
        if (bench.Window is null)
            return;

        using var game = bench.Veteran(Horde.Pass);
        var horde = new Horde(game, Usual);
        for (int frame = 0; frame < GatheringFrames; frame++)
        {
            horde.Step();
            game.Show();
        }

        var picture = new DrawList();
        game.World.Get<RenderSystem>().Draw(picture);
        using var floor = new BareDrawLoad(picture.Passes.ToArray().MaxBy(pass => pass.Meshes.Count)!);
        Timings whole = new(), drawing = new(), bare = new();
        for (int frame = 0; frame < TimedFrames; frame++)
        {
            whole.Add(Timings.Of(horde.Step) + drawing.Take(game.Show));
            bare.Take(floor.Frame);
        }

        bench.Report.Add("drawRatio", drawing.Median / bare.Median,
            $"{drawing.Median:0.0} ms against {bare.Median:0.0} ms for the bare loop's {floor.Triangles} triangles");
        bench.Report.Add("fightP99Ms", whole.Percentile(99), $"median {whole.Median:0.0}");
    }

    /// <summary>Fights until the runtime has all but stopped recompiling hot code, for the game and the floor alike.</summary>
    private static void WarmUp(Bench bench)
    {
        using var game = bench.Veteran(Horde.Pass);
        var horde = new Horde(game, Usual);
        var floor = new BarePhysicsLoad(Usual);
        long compiled = 0;
        for (int round = 0; round < MostWarmUpRounds && JitInfo.GetCompiledMethodCount() - compiled > FewMethods; round++)
        {
            compiled = JitInfo.GetCompiledMethodCount();
            for (int frame = 0; frame < FramesARound; frame++)
            {
                horde.Step();
                floor.Frame();
            }

            Thread.Sleep(s_roundPause);
        }
    }

    private static Run Simulate(Bench bench, int size)
    {
        using var game = bench.Veteran(Horde.Pass);
        var horde = new Horde(game, size);
        var floor = new BarePhysicsLoad(size);
        for (int frame = 0; frame < GatheringFrames; frame++)
        {
            horde.Step();
            floor.Frame();
        }

        Timings fight = new(), bare = new(), ratios = new();
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        int collections = GC.CollectionCount(GC.MaxGeneration);
        for (int turn = 0; turn < TimedFrames / FramesATurn; turn++)
            ratios.Add(fight.Add(Turn(horde.Step)) / bare.Add(Turn(floor.Frame)));

        double kilobytes = (GC.GetAllocatedBytesForCurrentThread() - allocated) / 1024.0 / TimedFrames;
        return new Run(size, fight.Median, bare.Median, ratios.Median, GC.CollectionCount(GC.MaxGeneration) - collections,
            $"{horde.Killed} killed, {kilobytes:0.0} kB allocated a frame");
    }

    /// <summary>The mean milliseconds of a frame over one turn.</summary>
    private static double Turn(Action frame) => Timings.Of(() =>
    {
        for (int i = 0; i < FramesATurn; i++)
            frame();
    }) / FramesATurn;

    /// <summary>One fight, with the milliseconds of a frame in its median turn.</summary>
    private sealed record Run(int Size, double Game, double Floor, double Ratio, int FullCollections, string Note);
}
