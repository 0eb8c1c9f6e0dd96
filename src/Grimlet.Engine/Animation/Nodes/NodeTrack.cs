/*
 * Turns one written track into a curve and a setter for whatever it animates. The constructor
 * splits the target into path, component and property, and picks a setter that takes a Vector4, so
 * one kind of curve serves all value types. BindTo then finds the object below a root and returns
 * an action that evaluates the curve and sets the value. Check makes the same search in a design,
 * so the two must stay in step.
 */
namespace Grimlet.Engine;

/// <summary>
/// One value of one node over time. The target is <c>[path.]position</c>, <c>rotation</c>, <c>scale</c> or <c>active</c>,
/// or <c>[path.]Component.tunable</c>.
/// </summary>
internal sealed class NodeTrack
{
    private readonly ContentNode _source;
    private readonly string _path;
    /// <summary>
    /// Null when the track sets a property of the node itself.
    /// </summary>
    private readonly Type? _component;
    private readonly Action<object, Vector4> _set;
    private readonly KeyFrames _keys;

    public NodeTrack(TrackSource track, ClipSource clip, ContentLibrary content)
    {
        _source = track.Keys;
        string[] target = track.Target.Split('.');
        string property = target[^1];
        var valueType = property == "active" ? typeof(bool) : typeof(Vector3);
        // A node property takes at most one name before it: "door.rotation" turns the child
        // "door". With three parts, as in "door.Lamp.scale", the middle one is looked up as a
        // component, even if the last is also a node property.
        if (NodeSetter(property) is { } setNode && target.Length <= 2)
        {
            _path = string.Join('.', target[..^1]);
            _set = setNode;
        }
        else
        {
            _component = (target.Length > 1 ? ComponentRegistry.Find(target[^2]) : null)
                ?? throw new FormatException($"'{track.Target}' should end in position, rotation, scale, active or Component.tunable");
            var member = MemberSet.OfTunables(_component).Require(new ContentEntry(property, _source, _source.Location));
            valueType = member.Type;
            // Looking the converter up here makes a type that cannot be animated fail on reading,
            // not during play.
            var convert = ConverterTo(valueType) ?? throw new FormatException($"a {valueType.Name} cannot be animated");
            _path = string.Join('.', target[..^2]);
            _set = (component, value) => member.Set(component, convert(value));
        }

        string keys = _source.AsText();
        bool isAngle = _component == null && property == "rotation";
        // Flags have to step: halfway from 0 to 1 a blend gives 0.5, which already counts as true.
        // The prefix is not added twice, because "step step 0 true" would leave a key of three
        // words, which KeyFrames refuses.
        keys = valueType == typeof(bool) && !keys.StartsWith("step ", StringComparison.Ordinal) ? "step " + keys : keys;
        _keys = new KeyFrames(keys, clip.Length, clip.Loops, text => ReadValue(text, valueType, isAngle, content.Theme));
    }

    public void Check(NodeDesign root)
    {
        var node = (_path == "" ? root : root.Search(_path)) ?? throw NoChild(root.Name);
        if (_component != null && node.Get(_component) == null)
            throw NoComponent(node.Name);
    }

    public Action<float> BindTo(Node root)
    {
        var node = (_path == "" ? root : root.Search(_path)) ?? throw NoChild(root.Name);
        SceneObject target = _component == null ? node : node.Get(_component) ?? throw NoComponent(node.Name);
        return time =>
        {
            // Bound actions are kept by the animator and can outlive their target; a dead one is
            // skipped.
            if (target.IsAlive())
                _set(target, _keys.Evaluate(time));
        };
    }

    private ContentException NoChild(string root) => _source.Error($"'{root}' has no child '{_path}' to animate");

    private ContentException NoComponent(string node) => _source.Error($"'{node}' has no {_component!.Name} to animate");

    private static Action<object, Vector4>? NodeSetter(string property) => property switch
    {
        "position" => static (node, value) => ((Node)node).LocalPosition = value.AsVector3(),
        "rotation" => static (node, value) => ((Node)node).LocalEuler = value.AsVector3(),
        "scale" => static (node, value) => ((Node)node).LocalScale = value.AsVector3(),
        "active" => static (node, value) => ((Node)node).Active = value.X != 0,
        _ => null,
    };

    /// <summary>
    /// Each result is boxed as exactly the member's type. Whole numbers round halves to the even
    /// side, so 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    private static Func<Vector4, object>? ConverterTo(Type type) => type.Name switch
    {
        nameof(Single) => static value => value.X,
        nameof(Double) => static value => (double)value.X,
        nameof(Int32) => static value => (int)MathF.Round(value.X),
        nameof(Boolean) => static value => value.X != 0,
        nameof(Vector2) => static value => value.AsVector2(),
        nameof(Vector3) => static value => value.AsVector3(),
        nameof(Vector4) => static value => value,
        nameof(Color) => static value => Color.FromVector(value),
        _ => null,
    };

    /// <summary>One number stands for every axis, except in a rotation, where it is the angle about z.</summary>
    private static Vector4 ReadValue(string text, Type type, bool isAngle, Theme theme)
    {
        if (type == typeof(Color))
            return theme.TryColor(text, out var color) ? color.ToVector() : throw new FormatException($"'{text}' is not a colour");
        // Fills all four numbers with 1 or 0; the setters for flags look only at X.
        if (bool.TryParse(text, out bool isOn))
            return new Vector4(isOn ? 1 : 0);

        // Missing axes become 0, so "2,3" for a scale means 2, 3, 0, while a lone "2" means 2 on
        // each axis.
        return Numbers.Several(text) switch
        {
            [var only] => isAngle ? new Vector4(0, 0, only, 0) : new Vector4(only),
            [var x, var y] => new Vector4(x, y, 0, 0),
            [var x, var y, var z] => new Vector4(x, y, z, 0),
            [var x, var y, var z, var w] => new Vector4(x, y, z, w),
            _ => throw new FormatException($"'{text}' has more than four numbers"),
        };
    }
}
