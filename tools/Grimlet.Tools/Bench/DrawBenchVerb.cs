/*
 * Builds an engine scene, takes one frame of it as a plain Raylib load and races the two in one
 * window. The bare side repeats that frozen frame while the engine's monsters go on running. A
 * second race with effects is printed for information and does not affect the exit code.
 */
using System.CommandLine;
using Grimlet.Desktop;

namespace Grimlet.Tools;

/// <summary>Times the drawing of a horde on a map against a bare Raylib loop that draws the same triangles.</summary>
public sealed class DrawBenchVerb : IVerb
{
    private const double MostRatio = 1.5;
    private const int WarmUpFrames = 150;
    private const int TimedFrames = 150;

    public Command Describe()
    {
        var size = WindowSize.NewOption("The window's size; 540x960 unless given.");
        var picture = new Option<FileInfo?>("--picture") { Description = "Also save the last frame as this PNG file." };
        var command = new Command("bench", $"Check that drawing a horde takes at most {MostRatio} times a bare Raylib loop's time.") { size, picture };
        command.SetAction(result => Measure(result.GetValue(size) ?? WindowSize.Half, result.GetValue(picture)));
        return command;
    }

    private static int Measure(WindowSize size, FileInfo? picture)
    {
        // The window must come first, because the bare load sends meshes and a shader to the
        // graphics card.
        using var window = new GameWindow(size);
        var horde = new EngineDrawLoad(window);
        var bare = new BareDrawLoad(horde.Snapshot());
        var (bareTime, engineTime) = Race.Run(bare.Frame, horde.Frame, WarmUpFrames, TimedFrames);
        Console.WriteLine($"{horde.MonstersInView} monsters on a map, {bare.Triangles} triangles: "
            + $"{engineTime:0.0} ms a frame, bare Raylib {bareTime:0.0} ms, ratio {engineTime / bareTime:0.00}");

        horde.OpenFire();
        // The bare loop is timed again so that both times come from the same race. It still draws
        // the snapshot without effects, so the ratio carries their whole cost.
        var (laterBareTime, battleTime) = Race.Run(bare.Frame, horde.Frame, WarmUpFrames, TimedFrames);
        Console.WriteLine($"With {horde.Effects} effects playing: {battleTime:0.0} ms a frame, ratio {battleTime / laterBareTime:0.00}");

        if (picture is not null)
            horde.Host.Capture().SavePng(picture.FullName);
        // Passes only if all monsters are still in view, since a horde partly out of sight would
        // be cheaper to draw. At 4 ms for the bare loop, the engine may take up to 6 ms.
        return horde.MonstersInView == EngineDrawLoad.Monsters && engineTime <= bareTime * MostRatio ? 0 : 1;
    }
}
