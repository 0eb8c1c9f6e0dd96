/*
 * Races the engine's physics load against the bare library's and turns the outcome into an exit
 * code. Describe builds the command, whose action calls Measure once without parked bodies and
 * once with many. Measure prints the times of one race and tells whether the engine stayed within
 * the limit.
 */
using System.CommandLine;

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
        // The single & runs the second measurement even if the first fails, so both lines are
        // printed; the code is 0 only if both pass.
        command.SetAction(_ => Measure(parked: 0) & Measure(Parked) ? 0 : 1);
        return command;
    }

    private static bool Measure(int parked)
    {
        Action bare = new BarePhysicsLoad().Step;
        Action engine = new EnginePhysicsLoad(parked).Step;
        var (bareTime, engineTime) = Race.Run(bare, engine, WarmUpSteps, TimedSteps);
        Console.WriteLine($"{PhysicsLoad.Bodies} bodies, {PhysicsLoad.Triggers} triggers, {parked} parked: "
            + $"{engineTime:0.00} ms a step, the library alone {bareTime:0.00} ms, ratio {engineTime / bareTime:0.00}");
        // If the library takes 2 ms a step, the engine may take up to 5 ms, and exactly 5 still
        // passes.
        return engineTime <= bareTime * MostRatio;
    }
}
