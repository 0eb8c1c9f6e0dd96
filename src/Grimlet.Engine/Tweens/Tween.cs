namespace Grimlet.Engine;

/// <summary>What a tween does when it reaches its end.</summary>
public enum TweenLoop
{
    Once,
    Restart,
    PingPong,
}

/// <summary>A change over engine time that belongs to a node: it waits while the node is inactive and ends when it is destroyed.</summary>
public sealed class Tween
{
    private readonly Action<float> _apply;
    private readonly float _seconds;
    private Ease _ease = Ease.OutQuad;
    private TweenLoop _loop;
    private Action? _completed;
    private float _time;
    private bool _ended;

    private Tween(Node owner, float seconds, Action<float> apply)
    {
        Owner = owner;
        _seconds = seconds;
        _apply = apply;
        owner.World.Get<TweenSystem>().Add(this);
    }

    public Node Owner { get; }

    public bool IsDone => _ended || !Owner.IsAlive();

    /// <summary>A factor on the tween's time; 0 holds it.</summary>
    public float Speed { get; set; } = 1f;

    /// <summary>Hands <paramref name="apply"/> a value on its way from one number to another, each frame.</summary>
    public static Tween Value(Node owner, float from, float to, float seconds, Action<float> apply) =>
        new(owner, seconds, t => apply(float.Lerp(from, to, t)));

    /// <inheritdoc cref="Value(Node, float, float, float, Action{float})"/>
    public static Tween Value(Node owner, Vector3 from, Vector3 to, float seconds, Action<Vector3> apply) =>
        new(owner, seconds, t => apply(Vector3.Lerp(from, to, t)));

    /// <summary>Calls an action after a time, unless the node is gone by then.</summary>
    public static Tween After(Node owner, float seconds, Action action) => new Tween(owner, seconds, static _ => { }).Then(action);

    public static Tween Move(Node node, Vector3 to, float seconds) =>
        Towards(node, () => node.Position, to, seconds, at => node.Position = at);

    /// <summary>Moves to a world point at so many units a second.</summary>
    public static Tween MoveAtSpeed(Node node, Vector3 to, float speed) => Move(node, to, Vector3.Distance(node.Position, to) / speed);

    public static Tween MoveLocal(Node node, Vector3 to, float seconds) =>
        Towards(node, () => node.LocalPosition, to, seconds, at => node.LocalPosition = at);

    public static Tween Scale(Node node, Vector3 to, float seconds) =>
        Towards(node, () => node.LocalScale, to, seconds, size => node.LocalScale = size);

    public static Tween Scale(Node node, float to, float seconds) => Scale(node, new Vector3(to), seconds);

    /// <summary>Swells by <paramref name="amount"/> and settles again. Punches may overlap: each takes back just what it added.</summary>
    public static Tween PunchScale(Node node, Vector3 amount, float seconds)
    {
        var added = Vector3.Zero;
        return Value(node, Vector3.Zero, amount, seconds, offset =>
        {
            node.LocalScale += offset - added;
            added = offset;
        }).Eased(Ease.Punch);
    }

    /// <summary>Ends every tween of a node where it stands, without completion calls.</summary>
    public static void StopAll(Node owner) => owner.World.Get<TweenSystem>().StopAll(owner);

    /// <summary>Sets the easing; the default is <see cref="Ease.OutQuad"/>.</summary>
    public Tween Eased(Ease ease)
    {
        _ease = ease;
        return this;
    }

    public Tween Delayed(float seconds)
    {
        _time = -seconds;
        return this;
    }

    public Tween Looped(TweenLoop loop)
    {
        _loop = loop;
        return this;
    }

    /// <summary>Adds a completion call.</summary>
    public Tween Then(Action completed)
    {
        _completed += completed;
        return this;
    }

    public void Stop() => _ended = true;

    /// <summary>Jumps to the end and makes the completion calls.</summary>
    public void Finish()
    {
        if (IsDone)
            return;
        _ended = true;
        _apply(_ease.Apply(1f));
        _completed?.Invoke();
    }

    internal void Advance(float delta)
    {
        if (IsDone || !Owner.ActiveInTree)
            return;

        _time += delta * Speed;
        if (_time < 0f)
            return;

        if (_time >= _seconds - 1e-5f && (_loop == TweenLoop.Once || _seconds <= 0f))
        {
            Finish();
            return;
        }

        _time %= 2f * _seconds;
        _apply(_ease.Apply(_loop == TweenLoop.PingPong ? Maths.PingPong(_time / _seconds, 1f) : _time / _seconds % 1f));
    }

    /// <summary>
    /// Reads the starting value only when the tween begins, so that a delayed one sets out from where its forerunner ended.
    /// </summary>
    private static Tween Towards(Node node, Func<Vector3> read, Vector3 to, float seconds, Action<Vector3> write)
    {
        Vector3? from = null;
        return new Tween(node, seconds, t => write(Vector3.Lerp(from ??= read(), to, t)));
    }
}
