namespace Grimlet.Game;

/// <summary>The pets that a level can summon. Each name is that of a template below Prefabs/Pet.</summary>
public enum PetName
{
    UAV,
    UAV002,
    Dog,
    Beetle,
    Maniac,
    Robot,
    DeathWalker,
    Ninja,
}
