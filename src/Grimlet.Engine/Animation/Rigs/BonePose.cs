namespace Grimlet.Engine;

/// <summary>How far a bone is from its rest pose: scaled and turned about its joint, then moved.</summary>
public record struct BonePose(Quaternion Turn, Vector3 Move, Vector3 Scale)
{
    public static readonly BonePose Rest = new(Quaternion.Identity, Vector3.Zero, Vector3.One);

    public static BonePose Lerp(in BonePose from, in BonePose to, float share) => new(
        Quaternion.Lerp(from.Turn, to.Turn, share), Vector3.Lerp(from.Move, to.Move, share), Vector3.Lerp(from.Scale, to.Scale, share));

    public readonly Matrix4x4 About(Vector3 joint)
    {
        var matrix = Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Turn);
        matrix.Translation = joint + Move - Vector3.TransformNormal(joint, matrix);
        return matrix;
    }
}
