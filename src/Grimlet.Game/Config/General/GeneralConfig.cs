namespace Grimlet.Game;

/// <summary>The general settings: tunable numbers, lists and switches by name.</summary>
public sealed class GeneralConfig : Table<string, GeneralConfigItem>;

/// <summary>One general setting.</summary>
public sealed partial class GeneralConfigItem : TableRecord
{
    /// <summary>The setting's name, one of GeneralConfigConstVal's values.</summary>
    public string id { get; init; } = "";

    /// <summary>The single value.</summary>
    public string content { get; init; } = "";

    /// <summary>The list value.</summary>
    public string[] contents { get; init; } = [];
}
