namespace Grimlet.Game;

/// <summary>Reads the wide tables, whose columns are named after weapons, talents, buffs or languages.</summary>
public static class ReflectionUtil
{
    /// <summary>The column of exactly that name; null or 0 when there is no such column or no record.</summary>
    public static TValue? GetValueByProperty<TRecord, TValue>(string propertyName, TRecord? instance) where TRecord : TableRecord =>
        instance is null ? default : instance.Column<TValue>(propertyName);
}
