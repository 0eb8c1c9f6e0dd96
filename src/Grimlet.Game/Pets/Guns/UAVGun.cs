namespace Grimlet.Game;

/// <summary>The drone's light gun.</summary>
public sealed class UAVGun : PetGun;
