namespace Grimlet.Game;

/// <summary>Says how the hero shows off a second weapon on the main screen.</summary>
public sealed class MainUISubWeapon : Component
{
    /// <summary>Whether he carries it at his thigh or rides it.</summary>
    [Tunable] public Gun.SecondGunType GunType;

    /// <summary>How high he stands when he rides it.</summary>
    [Tunable] public float UpPos;
}
