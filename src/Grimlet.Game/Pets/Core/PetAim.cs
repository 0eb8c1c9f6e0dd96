namespace Grimlet.Game;

/// <summary>The geometry that pets and turrets share.</summary>
public static class PetAim
{
    /// <summary>The angle at which a figure faces along a direction, whatever the direction's height.</summary>
    public static float AngleOf(Vector3 direction) => WJMath.SignedAngleBetween(direction.WithZ(0f), Vector3.UnitY);

    public static float RadiusOf(Monster monster) => monster.Collider.Radius * monster.Node.LocalScale.X;
}
