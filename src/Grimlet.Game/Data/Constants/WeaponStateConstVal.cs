namespace Grimlet.Game;

/// <summary>Whether a weapon is locked, owned, or owned and not yet looked at.</summary>
public static class WeaponStateConstVal
{
    public const int NONE = 0;
    public const int EXIST = 1;
    public const int NEW = 2;
}
