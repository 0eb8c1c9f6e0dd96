namespace Grimlet.Tools;

/// <summary>Watches a sequence run undisturbed, and names the frames at which an interruption is worth trying.</summary>
public sealed class FrameNotes
{
    /// <summary>A fight in which nothing else goes on is interrupted more seldom by this factor.</summary>
    private const int PlainFightFactor = 12;

    /// <summary>For so many frames after something has changed, a fight is not plain yet.</summary>
    private const int UnrestFrames = 45;

    private readonly GameDriver _game;
    private readonly int _first;
    private readonly List<bool> _isPlain = [];
    private readonly List<int> _saves = [];
    private string _look = "";
    private int _lastChange;
    private long _lastWrite;

    public FrameNotes(GameDriver game)
    {
        (_game, _first, _lastWrite) = (game, game.Frames, NewestWrite());
        game.AfterFrame += Note;
    }

    /// <summary>Whether anything was paid, won or otherwise changed.</summary>
    public bool SawSaves => _saves.Count > 0;

    public void Stop() => _game.AfterFrame -= Note;

    /// <summary>Counted from the first frame of the sequence, which is 1.</summary>
    public IEnumerable<int> WorthTrying(Interruption interruption, int every)
    {
        int last = -every;
        foreach (int frame in interruption == Interruption.Kill ? _saves : Enumerable.Range(1, _isPlain.Count))
        {
            int spacing = _isPlain[frame - 1] ? every * PlainFightFactor : interruption == Interruption.Kill ? 1 : every;
            if (frame - last < spacing)
                continue;

            yield return frame;
            last = frame;
        }
    }

    private void Note()
    {
        int frame = _game.Frames - _first + 1;
        string look = Look();
        if (look != _look)
            (_look, _lastChange) = (look, frame);
        _isPlain.Add(look.StartsWith("fight", StringComparison.Ordinal) && frame - _lastChange > UnrestFrames);

        // Only what is on the disk outlives a kill, so it is tried once for each state of that.
        long write = NewestWrite();
        if (write != _lastWrite)
            _saves.Add(frame);
        _lastWrite = write;
    }

    private string Look()
    {
        if (!_game.App.IsRunning)
            return "start";

        string panels = string.Join(' ', _game.App.gUiMgr.OpenPanels.Select(panel => panel.GetName()));
        if (_game.App.CurScene is not FightScene { Ended: false } fight)
            return panels;

        bool isHeld = BaseScene.TimeScale <= 0 || _game.App.gGameCtrl.GetHasGlobalTouchMask() || _game.Hero.IsMoveLocked;
        return $"{(isHeld ? "scene" : "fight")} {panels} {fight.GetTaskMgr().GetCurTaskMode()?.GetType().Name}";
    }

    private long NewestWrite() => new DirectoryInfo(IoUtils.GetDocumentPath()).EnumerateFiles()
        .Select(file => file.LastWriteTimeUtc.Ticks).DefaultIfEmpty().Max();
}
