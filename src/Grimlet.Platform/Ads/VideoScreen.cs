namespace Grimlet.Platform;

/// <summary>Plays one of the game's own short spots. As under a phone's video, the game's time stands still meanwhile.</summary>
public sealed class VideoScreen : PlatformScreen
{
    private const int TipRewardIn = 125021;
    private const int TipRewardEarned = 125022;

    [Bind] private Node Stage = null!;
    [Bind] private Button Skip = null!;
    [Bind] private ProgressBar Progress = null!;
    [Bind] private Text Status = null!;

    private List<FilmActor> _actors = [];
    private float _time;
    private float _gameTimeScale;

    /// <summary>The spots' templates; they take turns.</summary>
    [Tunable] public string[] Spots { get; set; } = [];

    /// <summary>How long a spot has to be watched to earn the reward.</summary>
    [Tunable] public float Seconds { get; set; } = 3;

    /// <summary>How long the last picture stays after that.</summary>
    [Tunable] public float HoldSeconds { get; set; } = 0.6f;

    public static bool IsPlaying => Top is VideoScreen;

    private bool IsWatched => _time >= Seconds;

    /// <param name="turn">How many videos were played before this one.</param>
    /// <param name="closed">Learns whether the video was watched to its end.</param>
    public static void Play(int turn, Action<bool> closed) => Show<VideoScreen>("Platform/Video", closed).Begin(turn);

    public override void Back()
    {
        Time.Scale = _gameTimeScale;
        Answer(IsWatched);
    }

    protected override void OnUpdate()
    {
        _time += Time.UnscaledDelta;
        Draw();
        if (_time >= Seconds + HoldSeconds)
            Back();
    }

    private void Begin(int turn)
    {
        _actors = World.Instantiate(Spots[turn % Spots.Length], Stage).GetAllInChildren<FilmActor>();
        _gameTimeScale = Time.Scale;
        Time.Scale = 0;
        Skip.OnClick(Back);
        Draw();
    }

    private void Draw()
    {
        _actors.ForEach(actor => actor.Pose(_time));
        Progress.Value = Maths.Clamp01(_time / Seconds);
        Status.Value = IsWatched ? Tip.Text(TipRewardEarned) : Tip.Text(TipRewardIn, (int)MathF.Ceiling(Seconds - _time));
        Skip.Node.Active = !IsWatched;
    }
}
