namespace Grimlet.Engine;

/// <summary>
/// Plays states by name: the clips of the model on or below its node, and clips of its own that move plain nodes.
/// Layer 0 drives the whole figure; layer 1, once something plays on it, takes over the lower body.
/// </summary>
public sealed partial class Animator : Component
{
    public const int LowerLayer = 1;

    private const string IdleState = "idle";

    private readonly AnimatorLayer[] _layers = [new(), new()];
    private Dictionary<string, float>? _parameters;

    /// <summary>Raised with an event's name when playing passes it, in either direction.</summary>
    public event Action<string>? ClipEvent;

    /// <summary>Raised with a state's name when a clip that does not loop reaches its end or, backwards, its start.</summary>
    public event Action<string>? Finished;

    /// <summary>The state it starts in whenever its node is activated; without one, "idle" if it has that.</summary>
    [Tunable]
    public string? DefaultState { get; set; }

    /// <summary>Clips that move this node and those below it. They go before the model's clips of the same name.</summary>
    [Tunable]
    public NodeClips? Clips { get; set; }

    /// <summary>The rate of play: 0 holds the pose, below 0 plays backwards.</summary>
    [Tunable]
    public float Speed { get; set; } = 1;

    /// <summary>Seconds over which <see cref="Play"/> blends a model from one state into another.</summary>
    [Tunable]
    public float Fade { get; set; } = 0.1f;

    /// <summary>The parameter (see <see cref="SetFloat"/>) that multiplies the rate of play.</summary>
    [Tunable]
    public string? SpeedParameter { get; set; }

    /// <summary>The states that the speed parameter applies to; when empty, all.</summary>
    [Tunable]
    public string[] SpeedParameterStates { get; set; } = [];

    /// <summary>Shows shared, ready-made frames instead of blending: the cheap way for crowds, with no fades and one layer.</summary>
    [Tunable]
    public bool Baked { get; set; }

    /// <summary>Plays on while the engine's time scale is 0.</summary>
    [Tunable]
    public bool IgnoresTimeScale { get; set; }

    internal bool IsListed { get; set; }

    /// <summary>Starts a state, also one that is playing. A layer below 0 is the first. An unknown state changes nothing.</summary>
    public bool Play(string state, int layer = 0, float normalizedTime = 0) =>
        CrossFade(state, state == StateOf(layer) ? 0 : Fade, layer, normalizedTime);

    public bool CrossFade(string state, float seconds, int layer = 0, float normalizedTime = 0)
    {
        if (FindClip(state) is not { } clip)
            return false;

        // A state that has not been shown yet is nothing to fade from.
        var playing = Layer(layer);
        playing.Start(clip, normalizedTime, Baked || (playing.IsFresh && !playing.IsFading) ? 0 : seconds, BoneCount);
        _isPoseStale = true;
        return true;
    }

    /// <summary>Leaves a layer empty: the lower body goes back to the first layer, moved nodes stay where they are.</summary>
    public void Stop(int layer = 0)
    {
        Layer(layer).Start(null, 0, 0, 0);
        _isPoseStale = true;
    }

    public AnimationClip? FindClip(string state)
    {
        if (Clips?.Find(state) is { } own)
            return own;

        // The model may have been added, or swapped for another object, since the last search.
        _hasSearched &= _renderer.IsAlive();
        return Renderer?.Model?.Rig?.FindClip(state);
    }

    public bool HasState(string state) => FindClip(state) != null;

    /// <summary>In seconds at speed 1; none when there is no such state.</summary>
    public float? ClipLength(string state) => FindClip(state)?.Length;

    public string? StateOf(int layer = 0) => Layer(layer).Clip?.Name;

    /// <summary>How far the layer's clip has played: from 0 to 1, and on beyond that for a loop.</summary>
    public float NormalizedTime(int layer = 0) => Layer(layer).Time;

    public void SetFloat(string parameter, float value) => (_parameters ??= [])[parameter] = value;

    /// <summary>A parameter that was never set is 1.</summary>
    public float GetFloat(string parameter) => _parameters?.GetValueOrDefault(parameter, 1) ?? 1;

    /// <summary>Plays on by so many seconds and moves the nodes. The engine does so each frame; 0 shows a state just started.</summary>
    public void Advance(float seconds)
    {
        var renderer = Renderer;
        foreach (var layer in _layers)
        {
            if (layer.Clip != null)
                Advance(layer, layer.Clip, seconds);
        }

        _isPoseStale = true;
        renderer?.MoveSockets();
    }

    protected override void OnEnable()
    {
        World.Get<AnimationSystem>().Add(this);
        if (_layers[0].Clip == null && !Play(DefaultState ?? IdleState) && DefaultState != null)
            Log.Error($"{this} has no state '{DefaultState}' to start in.");
    }

    protected override void OnDisable()
    {
        // Switching off the animator alone is a pause; a pooled object that comes back starts afresh.
        if (Node.ActiveInTree)
            return;

        Stop();
        Stop(LowerLayer);
    }

    private AnimatorLayer Layer(int layer) => _layers[layer <= 0 ? 0 : LowerLayer];

    private void Advance(AnimatorLayer layer, AnimationClip clip, float seconds)
    {
        var (from, isFresh, starts) = (layer.Time, layer.IsFresh, layer.Starts);
        float speed = Speed * ParameterFor(clip);
        layer.Advance(seconds, speed);
        float to = layer.Time;
        if (clip is NodeClip nodeClip && (isFresh || to != from))
            MoveNodes(nodeClip, clip.Wrap(to));

        if (seconds * speed == 0 || (to == from && !isFresh))
            return;

        // The lower layer often plays the same state as the first, which must not sound every event twice.
        if (layer != _layers[0] && clip == _layers[0].Clip)
            return;

        for (int i = 0; i < clip.Events.Length && layer.Starts == starts; i++)
        {
            var moment = clip.Events[speed > 0 ? i : clip.Events.Length - 1 - i];
            if (moment.IsPassed(from, to, clip.Loops) || (isFresh && moment.Time == clip.Wrap(from)))
                ClipEvent?.Invoke(moment.Name);
        }

        if (clip.Loops || to != (speed > 0 ? 1 : 0) || layer.Starts != starts)
            return;

        if (clip.Next != null && speed > 0)
            Play(clip.Next, Array.IndexOf(_layers, layer));
        Finished?.Invoke(clip.Name);
    }

    private float ParameterFor(AnimationClip clip) =>
        SpeedParameter != null && (SpeedParameterStates.Length == 0 || SpeedParameterStates.Contains(clip.Name))
            ? GetFloat(SpeedParameter)
            : 1;
}
