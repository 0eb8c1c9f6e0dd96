using System.CommandLine;
using System.Diagnostics;

namespace Grimlet.Tools;

/// <summary>Times the engine's physics against the library that it is built on.</summary>
public sealed class PhysicsBenchVerb : IVerb
{
    private const double MostRatio = 2.5;
    private const int Parked = 5000;
    private const int WarmUpSteps = 400;
    private const int TimedSteps = 400;

    public Command Describe()
    {
        var command = new Command("bench-physics", $"Check that a crowded fight's physics costs at most {MostRatio} times the bare library's.");
        command.SetAction(_ => Measure(parked: 0) & Measure(Parked) ? 0 : 1);
        return command;
    }

    // The two take turns step by step, so that whatever else the machine is doing slows both alike.
    private static bool Measure(int parked)
    {
        Action bare = new BarePhysicsLoad().Step;
        Action engine = new EnginePhysicsLoad(parked).Step;
        var times = Enumerable.Range(0, WarmUpSteps + TimedSteps).Select(_ => (Bare: Milliseconds(bare), Engine: Milliseconds(engine))).ToArray();
        double bareTime = Median(times[WarmUpSteps..].Select(time => time.Bare));
        double engineTime = Median(times[WarmUpSteps..].Select(time => time.Engine));
        Console.WriteLine($"{PhysicsLoad.Bodies} bodies, {PhysicsLoad.Triggers} triggers, {parked} parked: "
            + $"{engineTime:0.00} ms a step, the library alone {bareTime:0.00} ms, ratio {engineTime / bareTime:0.00}");
        return engineTime <= bareTime * MostRatio;
    }

    private static double Median(IEnumerable<double> times) => times.Order().ElementAt(TimedSteps / 2);

    private static double Milliseconds(Action step)
    {
        long start = Stopwatch.GetTimestamp();
        step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
