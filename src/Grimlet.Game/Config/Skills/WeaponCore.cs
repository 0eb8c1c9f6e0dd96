namespace Grimlet.Game;

/// <summary>The weapon cores.</summary>
public sealed class WeaponCore : Table<int, WeaponCoreItem>;

/// <summary>One core.</summary>
public sealed class WeaponCoreItem : TableRecord
{
    public int id { get; init; }

    /// <summary>1 growth, 2 ability, 3 skill.</summary>
    public int type { get; init; }

    /// <summary>Lowest weapon rank that can equip it.</summary>
    public int ranklevel { get; init; }

    /// <summary>The only weapon that can use it; -1 for any.</summary>
    public int itemId { get; init; }

    public int name { get; init; }
    public string icon { get; init; } = "";

    /// <summary>Its WeaponCore_data row for each level.</summary>
    public int[] WeaponCore_data { get; init; } = [];
}
