namespace Grimlet.Engine;

/// <summary>
/// Models and rigs are written right-handed, y up, facing +z. The game is left-handed, up is -z and figures face +y.
/// These are the ways from one to the other.
/// </summary>
internal static class AuthorSpace
{
    public static Vector3 ToGame(Vector3 point) => new(-point.X, point.Z, -point.Y);

    public static Quaternion ToGame(Quaternion turn) => new(turn.X, -turn.Z, turn.Y, turn.W);

    public static Vector3 ScaleToGame(Vector3 scale) => new(scale.X, scale.Z, scale.Y);

    public static Vector2 ToGround(Vector3 point) => new(-point.X, point.Z);

    public static Vector3 FromGround(float x, float y) => new(-x, 0, y);

    /// <summary>Turns by degrees about z, then x, then y.</summary>
    public static Quaternion Turn(Vector3 degrees)
    {
        var radians = Vector3.DegreesToRadians(degrees);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>The same bone or socket on the figure's other side.</summary>
    public static string OtherSide(string name)
    {
        if (name.EndsWith("_l", StringComparison.Ordinal))
            return name[..^1] + "r";
        return name.EndsWith("_r", StringComparison.Ordinal) ? name[..^1] + "l" : name;
    }
}
