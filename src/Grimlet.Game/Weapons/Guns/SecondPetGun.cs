namespace Grimlet.Game;

/// <summary>The gun of a pet.</summary>
public abstract class SecondPetGun : Gun;
