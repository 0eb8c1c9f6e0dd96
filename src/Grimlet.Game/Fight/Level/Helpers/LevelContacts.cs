namespace Grimlet.Game;

/// <summary>Tells a level's zones who has touched them.</summary>
public static class LevelContacts
{
    /// <summary>The monster whose body this is, if it is one.</summary>
    public static Monster? TouchingMonster(this Collider other) =>
        other.Node.Tag == GameConstVal.MonsterTag ? other.Node.Get<Monster>() : null;

    /// <summary>Whether this is the hero, on foot or in a vehicle.</summary>
    public static bool IsHeroOrRide(this Collider other) => other.Node.Tag is GameConstVal.DamageRangeTag or GameConstVal.CarrierTag;
}
