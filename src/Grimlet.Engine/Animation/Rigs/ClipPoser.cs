/*
 * Compiles a clip's tracks into curves filed by bone and channel, then samples them into a pose on
 * demand. The constructor resolves names, mirroring and paired limbs against the rig, so Pose only
 * looks curves up by index. Pose first fills in turn, move and size for each bone, adding the
 * model's stance to the turns, and then bends limbs towards their reach targets.
 */
namespace Grimlet.Engine;

/// <summary>Works a clip's key frames out into poses for one model, whatever its proportions.</summary>
internal sealed class ClipPoser
{
    /// <summary>The share of a one-shot clip, at each end, over which the model's stance gives way to it.</summary>
    private const float StanceFade = 0.25f;

    private readonly ClipSource _clip;
    private readonly Rig _rig;
    private readonly int _body;
    private readonly float _moveScale;
    private readonly Dictionary<(int Bone, Channel Channel), Track> _tracks = [];
    private readonly Dictionary<(int Bone, Channel Channel), Track> _stance = [];

    public ClipPoser(ClipSource clip, Rig rig)
    {
        _clip = clip;
        _rig = rig;
        // The same index is used in the standard figure and in this model's skeleton, so both must
        // list their bones in the same order.
        _body = Math.Max(0, rig.Standard.IndexOf("body"));
        float standardHeight = rig.Standard[_body].Joint.Z;
        // With the body joint at height 2 in the standard figure and 1 here, the scale is 0.5 and
        // a move of 0.4 becomes 0.2.
        _moveScale = standardHeight == 0 ? 1 : rig.Skeleton[_body].Joint.Z / standardHeight;
        foreach (var track in clip.Tracks)
            Numbers.Read(track.Keys, keys => Add(_tracks, track, keys));
        // A single key at time 0 makes a curve that holds its value throughout.
        foreach (var turn in rig.Stance)
            Numbers.Read(turn.Keys, value => Add(_stance, turn, "0 " + value));
    }

    private enum Channel
    {
        Turn,
        Move,
        Size,
        Reach,
    }

    public void Pose(float time, Span<BonePose> pose)
    {
        // In a one-shot clip the share is 1 at time 0, 0.6 at 0.1, 0 from 0.25 to 0.75, and 1
        // again at the end.
        float stanceShare = _clip.Loops ? 1 : Math.Clamp(1 - MathF.Min(time, 1 - time) / StanceFade, 0, 1);
        for (int bone = 0; bone < pose.Length; bone++)
        {
            var stance = Value(_stance, bone, Channel.Turn, 0) ?? default;
            var turn = (Value(_tracks, bone, Channel.Turn, time) ?? default) + stance * stanceShare;
            pose[bone] = new BonePose(
                AuthorSpace.ToGame(AuthorSpace.Turn(turn)),
                AuthorSpace.ToGame(Value(_tracks, bone, Channel.Move, time) ?? default) * _moveScale,
                AuthorSpace.ScaleToGame(Value(_tracks, bone, Channel.Size, time) ?? Vector3.One));
        }

        // A separate pass, because the solver is handed the whole pose and needs each bone filled
        // in first. Unlike moves, targets are not multiplied by the move scale here.
        for (int bone = 0; bone < pose.Length; bone++)
        {
            if (Value(_tracks, bone, Channel.Reach, time) is { } target)
                LimbReach.Solve(_rig, pose, _body, bone, AuthorSpace.ToGame(target));
        }
    }

    private static Vector3? Value(Dictionary<(int, Channel), Track> tracks, int bone, Channel channel, float time)
    {
        if (!tracks.TryGetValue((bone, channel), out var track))
            return null;

        // A delay of 0.5 turns time 0.7 into 0.2. Without a delay the remainder is skipped, or the
        // end of a one-shot clip, time 1, would jump back to 0.
        var value = track.Keys.Evaluate(track.Delay > 0 ? (time + track.Delay) % 1 : time).AsVector3();
        if (!track.IsMirrored || channel == Channel.Size)
            return value;
        // Mirroring is across x: a turn keeps its x part and flips the others, while a move or
        // reach flips only x.
        return channel == Channel.Turn ? value * new Vector3(1, -1, -1) : value * new Vector3(-1, 1, 1);
    }

    /// <summary>Reads a target <c>bone[.move|.size|.reach]</c>: <c>leg_*</c> is both legs together, <c>leg_~</c> both in turn.</summary>
    private KeyFrames Add(Dictionary<(int, Channel), Track> tracks, TrackSource source, string keys)
    {
        string[] target = source.Target.Split('.', 2);
        var channel = Channel.Turn;
        if (target.Length > 1 && !Enum.TryParse(target[1], ignoreCase: true, out channel))
            throw new FormatException($"a bone has no '{target[1]}'; it has turn, move, size and reach");

        var curve = new KeyFrames(keys, _clip.Length, _clip.Loops, text => ReadValue(channel, text).AsVector4());
        string bone = target[0];
        if (bone.EndsWith('*') || bone.EndsWith('~'))
        {
            Put(bone[..^1] + "r", isMirrored: true, bone.EndsWith('~') ? 0.5f : 0);
            bone = bone[..^1] + "l";
        }

        Put(bone, isMirrored: false, 0);
        return curve;

        void Put(string name, bool isMirrored, float delay)
        {
            int index = _rig.Skeleton.Require(source.IsMirrored ? AuthorSpace.OtherSide(name) : name);
            if (channel == Channel.Reach && !LimbReach.CanReach(_rig.Skeleton, index))
                throw new FormatException($"only the end of a limb of two bones can reach, and '{name}' is none");
            // Two mirrorings cancel out: the right half of a pair in a mirrored clip lands on the
            // left bone with its values unflipped. A later track replaces an earlier one for the
            // same bone and channel only, so "leg_l" after "leg_*" leaves the right leg as it was.
            tracks[(index, channel)] = new Track(curve, isMirrored != source.IsMirrored, delay);
        }
    }

    /// <summary>
    /// A lone number is a turn about x, so "10" reads as 10, 0, 0.
    /// </summary>
    private static Vector3 ReadValue(Channel channel, string text) =>
        channel == Channel.Turn && !text.Contains(',') ? new Vector3(Numbers.One(text), 0, 0) : Numbers.Size(text);

    private readonly record struct Track(KeyFrames Keys, bool IsMirrored, float Delay);
}
