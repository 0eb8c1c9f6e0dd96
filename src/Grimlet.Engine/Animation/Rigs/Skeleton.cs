namespace Grimlet.Engine;

/// <summary>A bone: its parent's index (-1 for the root), the point it turns about, and whether the second layer drives it.</summary>
public readonly record struct Bone(string Name, int Parent, Vector3 Joint, bool IsLower = false);

/// <summary>The bones of a model in game space, parents before their children.</summary>
public sealed class Skeleton
{
    private readonly List<Bone> _bones = [];

    /// <param name="jointLists">The rig's joints, then each model's changes and additions.</param>
    /// <param name="lower">The names of the bones that the second layer drives; without it, all.</param>
    /// <param name="scale">The scale of the model.</param>
    internal Skeleton(IEnumerable<ContentNode> jointLists, ContentNode? lower, float scale)
    {
        foreach (var (name, joint, _) in jointLists.SelectMany(list => list.Entries))
            Numbers.Read(joint, text => SetJoint(name, text, scale));

        var lowerNames = lower?.Items.SelectMany(name => new[] { name.AsText().Replace('*', 'l'), name.AsText().Replace('*', 'r') });
        for (int i = 0; i < Count; i++)
        {
            var bone = _bones[i];
            _bones[i] = bone with { IsLower = lowerNames?.Contains(bone.Name) ?? true };
        }
    }

    public int Count => _bones.Count;

    public Bone this[int index] => _bones[index];

    public int IndexOf(string name)
    {
        for (int i = 0; i < Count; i++)
        {
            if (_bones[i].Name == name)
                return i;
        }

        return -1;
    }

    /// <summary>Works out, for each bone, the matrix that takes its vertices from the rest pose to <paramref name="pose"/>.</summary>
    public void Skin(ReadOnlySpan<BonePose> pose, Span<Matrix4x4> matrices)
    {
        for (int i = 0; i < Count; i++)
        {
            var bone = _bones[i];
            var own = pose[i].About(bone.Joint);
            matrices[i] = bone.Parent < 0 ? own : own * matrices[bone.Parent];
        }
    }

    internal int Require(string name) => IndexOf(name) is >= 0 and var index
        ? index
        : throw new FormatException($"there is no bone '{name}'; there are {string.Join(", ", _bones.Select(bone => bone.Name))}");

    /// <summary>Reads <c>[parent] x,y,z</c>. A name ending in <c>_*</c> is a pair, of which the left one is given.</summary>
    private int SetJoint(string name, string text, float scale)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length is not (1 or 2))
            throw new FormatException("write a joint as 'x,y,z', or a new one as 'parent x,y,z'");

        var joint = AuthorSpace.ToGame(Numbers.Point(words[^1])) * scale;
        string? parent = words.Length > 1 ? words[0] : null;
        if (name.EndsWith('*'))
            SetBone(name.Replace('*', 'r'), parent?.Replace('*', 'r'), joint with { X = -joint.X });
        return SetBone(name.Replace('*', 'l'), parent?.Replace('*', 'l'), joint);
    }

    private int SetBone(string name, string? parent, Vector3 joint)
    {
        int index = IndexOf(name);
        if (index >= 0)
        {
            _bones[index] = _bones[index] with { Joint = joint };
            return index;
        }

        if (parent == null && Count > 0)
            throw new FormatException($"the rig has no bone '{name}'; to add one, name its parent: '{name}: body 0,1,0'");
        if (Count == Mesh.MaxBones)
            throw new FormatException($"a model can have {Mesh.MaxBones} bones at most");

        _bones.Add(new Bone(name, parent == null ? -1 : Require(parent), joint));
        return Count - 1;
    }
}
