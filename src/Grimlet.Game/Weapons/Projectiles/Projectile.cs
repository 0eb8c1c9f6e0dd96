namespace Grimlet.Game;

/// <summary>Makes projectiles that do not come from the pool, and points things that fly in three dimensions.</summary>
public static class Projectile
{
    /// <summary>Makes a template among the fight's bullets and gives the first part of that class.</summary>
    public static T Make<T>(Template template) where T : Component => PartOf<T>(template.Instantiate(Global.gApp.gBulletNode));

    /// <inheritdoc cref="Make{T}(Template)"/>
    public static T Make<T>(string path) where T : Component =>
        PartOf<T>(Global.gApp.gResMgr.InstantiateObj(path, Global.gApp.gBulletNode));

    /// <summary>The turn that points local +x along a direction.</summary>
    public static Quaternion Pointing(Vector3 direction)
    {
        float climb = MathF.Atan2(-direction.Z, direction.XY().Length());
        return Maths.AboutZ(direction.XY().Angle()) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, climb);
    }

    /// <summary>The place of one of several things that are spread evenly about 0.</summary>
    public static float Spread(int index, int count, float gap) => (index - (count - 1) * 0.5f) * gap;

    private static T PartOf<T>(Node root) where T : Component =>
        root.GetInChildren<T>(includeInactive: true) ?? throw new InvalidOperationException($"{root.Name} has no {typeof(T).Name}.");
}
