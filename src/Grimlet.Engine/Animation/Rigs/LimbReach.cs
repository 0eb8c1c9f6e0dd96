namespace Grimlet.Engine;

/// <summary>Bends a limb of two bones so that its end comes to a point, as hands do to hold a gun or to clap.</summary>
internal static class LimbReach
{
    public static bool CanReach(Skeleton skeleton, int end) => skeleton[end].Parent > 0 && skeleton[skeleton[end].Parent].Parent > 0;

    /// <summary>
    /// The target and the end's own turn are both relative to the <paramref name="body"/> bone, so twisting the chest does not
    /// spoil the aim. The target is given for the rig's standard proportions.
    /// </summary>
    public static void Solve(Rig rig, Span<BonePose> pose, int body, int end, Vector3 target)
    {
        var skeleton = rig.Skeleton;
        int middle = skeleton[end].Parent;
        int top = skeleton[middle].Parent;
        var shoulder = skeleton[top].Joint;
        var upper = skeleton[middle].Joint - shoulder;
        var lower = skeleton[end].Joint - skeleton[middle].Joint;
        if (end < rig.Standard.Count)
        {
            var standard = rig.Standard[top].Joint;
            target = shoulder + (target - standard) * ((upper + lower).Length() / Vector3.Distance(standard, rig.Standard[end].Joint));
        }

        var trunk = Matrix4x4.Identity;
        var trunkTurn = Quaternion.Identity;
        for (int bone = skeleton[top].Parent; bone >= 0 && bone != body; bone = skeleton[bone].Parent)
        {
            trunk *= pose[bone].About(skeleton[bone].Joint);
            trunkTurn = pose[bone].Turn * trunkTurn;
        }

        Matrix4x4.Invert(trunk, out var toTrunk);
        var way = Vector3.Transform(target, toTrunk) - shoulder;
        var outwardDownAndBack = new Vector3(MathF.Sign(shoulder.X), -0.4f, 1);
        var elbow = Elbow(way, upper.Length(), lower.Length(), outwardDownAndBack);
        pose[top].Turn = Between(upper, elbow);
        pose[middle].Turn = Between(lower, Vector3.Transform(way - elbow, Quaternion.Inverse(pose[top].Turn)));
        pose[end].Turn = Quaternion.Inverse(trunkTurn * pose[top].Turn * pose[middle].Turn) * pose[end].Turn;
    }

    private static Vector3 Elbow(Vector3 way, float upper, float lower, Vector3 bendTowards)
    {
        float distance = Math.Clamp(way.Length(), 1e-3f, upper + lower);
        var direction = Vector3.Normalize(way);
        float along = (upper * upper - lower * lower + distance * distance) / (2 * distance);
        var aside = Vector3.Normalize(bendTowards - direction * Vector3.Dot(bendTowards, direction));
        return direction * along + aside * MathF.Sqrt(MathF.Max(0, upper * upper - along * along));
    }

    private static Quaternion Between(Vector3 from, Vector3 to) =>
        Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), from.Length() * to.Length() + Vector3.Dot(from, to)));
}
