namespace Grimlet.Game;

/// <summary>Keeps a displayed weapon on a bone that it is not a child of.</summary>
public sealed class WeaponBip_update : Component
{
    /// <summary>A bone that turns further aside than this would flip the weapon over.</summary>
    private const float MaxYaw = 98f;

    private const float RestYaw = -90f;

    /// <summary>The bone to follow.</summary>
    [Tunable] public Node weaponBip_Trans = null!;

    protected override void OnCreate() => Node.LocalScale = weaponBip_Trans.LocalScale;

    protected override void OnUpdate()
    {
        var angles = weaponBip_Trans.LocalEuler;
        Node.Position = weaponBip_Trans.Position;
        Node.LocalEuler = Math.Abs(Maths.DeltaAngle(0f, angles.Y)) > MaxYaw ? angles with { Y = RestYaw } : angles;
    }
}
