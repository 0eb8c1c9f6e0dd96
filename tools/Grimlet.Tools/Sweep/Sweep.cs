namespace Grimlet.Tools;

/// <summary>A fault that an interruption brought out, and the script that brings it out again.</summary>
public sealed record SweepFault(int Frame, string Reason, IReadOnlyList<string> Script);

/// <summary>
/// Plays a sequence again and again and breaks in at one frame after another. Each time the player has to get home, and to hold either
/// what he has without the sequence or what the whole of it brings.
/// </summary>
public sealed class Sweep(Sequence sequence, int every, Action<GameDriver>? prepare = null)
{
    private const string LongestFight = "600";

    /// <summary>A sequence with this many faults has shown what is wrong with it, and being stuck takes long.</summary>
    private const int MostFaults = 8;

    private Interruption _interruption;
    private FrameNotes? _notes;
    private Possessions? _before, _after;

    /// <summary>The frames of the sequence between which it is interrupted.</summary>
    public int From { get; init; }

    public int To { get; init; } = int.MaxValue;

    /// <summary>How many interruptions the last run tried.</summary>
    public int Tries { get; private set; }

    private string Command => _interruption switch
    {
        Interruption.Focus => "leave 2s",
        Interruption.Esc => "back",
        Interruption.Absence => "leave 61m",
        Interruption.Close => "relaunch",
        _ => "kill",
    };

    /// <exception cref="DriveException">The sequence fails without an interruption.</exception>
    public IEnumerable<SweepFault> Run(Interruption interruption)
    {
        _interruption = interruption;
        if (_notes is null || !sequence.IsFight)
            PlayUndisturbed();

        List<int> frames = [.. _notes!.WorthTrying(interruption, every).Where(frame => frame >= From && frame <= To)];
        Tries = 0;
        if (sequence.BearsVolleys && interruption is Interruption.Focus or Interruption.Esc && Volley(frames))
        {
            Tries = frames.Count;
            yield break;
        }

        for (int faults = 0; Tries < frames.Count && faults < MostFaults;)
        {
            if (Try(frames[Tries++]) is not { } fault)
                continue;

            faults++;
            yield return fault;
        }
    }

    private void PlayUndisturbed()
    {
        using (var game = Begin(out var script))
        {
            _notes = new FrameNotes(game);
            script.Play(Sequence.Lines(sequence.Steps));
            _notes.Stop();
            if (!sequence.IsFight && !_notes.SawSaves)
                throw new DriveException("nothing is saved in it, so there is nothing to lose");

            _after = Settle(game, script);
        }

        using (var game = Begin(out var script))
            _before = Settle(game, script);
    }

    /// <summary>Breaks in at all these frames of a single play, which is much quicker. Only if that goes wrong is each tried alone.</summary>
    private bool Volley(List<int> frames)
    {
        using var game = Begin(out var script);
        try
        {
            script.Play(frames.Select(frame => $"after {frame} {Command}"));
            script.Play(Sequence.Lines(sequence.Steps));
            var held = GoHome(game, script);
            return IsWhole(held);
        }
        catch (DriveException)
        {
            return false;
        }
    }

    private SweepFault? Try(int frame)
    {
        using var game = Begin(out var script);
        try
        {
            int end = game.Frames + frame;
            script.Play([$"after {frame} stop"]);
            script.Play(Sequence.Lines(sequence.Steps).TakeWhile(_ => game.Frames < end));
            var held = Interrupt(game, script);
            if (IsWhole(held))
                return null;

            if (sequence.Collect is { } steps)
            {
                script.Play(Sequence.Lines(steps));
                held = new Possessions(game, sequence.IsFight);
                if (held.Covers(_after!))
                    return null;
            }

            var (sinceBefore, untilAfter) = (held.Missing(_before!), held.Missing(_after!));
            script.Played.Add($"expect {untilAfter[0]}");
            return new SweepFault(frame, $"the player holds neither what he had ({string.Join(", ", sinceBefore)}) nor what was to come "
                + $"({string.Join(", ", untilAfter)}) but {held.Describe(sinceBefore.Union(untilAfter))}", script.Played);
        }
        catch (DriveException fault)
        {
            return new SweepFault(frame, fault.Message, script.Played);
        }
    }

    /// <summary>Whether the player holds all that he had before the sequence, or all that it brings.</summary>
    private bool IsWhole(Possessions held) => held.Missing(_before!).Count == 0 || held.Missing(_after!).Count == 0;

    private GameDriver Begin(out Recorded script)
    {
        var game = new GameDriver();
        prepare?.Invoke(game);
        script = new Recorded(game);
        script.Play(Sequence.Lines(sequence.Setup));
        return game;
    }

    /// <summary>At the hub an interruption lets time pass, which can bring something too, so it is part of what is to be expected.</summary>
    private Possessions Settle(GameDriver game, Recorded script)
    {
        if (!game.App.IsRunning)
            script.Play(["skip logo"]);
        return sequence.IsFight || game.App.CurScene is FightScene { Ended: false }
            ? new Possessions(game, sequence.IsFight)
            : Interrupt(game, script);
    }

    private Possessions Interrupt(GameDriver game, Recorded script)
    {
        script.Play([Command]);
        return GoHome(game, script);
    }

    private Possessions GoHome(GameDriver game, Recorded script)
    {
        script.Play(["run 0.5"]);
        if (game.App.IsRunning && game.App.CurScene is FightScene { Ended: false })
            script.Play([$"play {LongestFight}", "expect ended"]);
        script.Play(["home"]);
        if (game.World.QuitRequested)
            script.Play(["relaunch", "home"]);
        script.Play(["run 1"]);
        return new Possessions(game, sequence.IsFight);
    }

    /// <summary>Plays lines and remembers them.</summary>
    private sealed class Recorded(GameDriver game)
    {
        private readonly DriveScript _script = new(game);

        public List<string> Played { get; } = [];

        public void Play(IEnumerable<string> lines)
        {
            foreach (string line in lines)
            {
                Played.Add(line);
                _script.Play("sweep", [line], Played.Count);
            }
        }
    }
}
