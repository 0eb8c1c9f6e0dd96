using System.Globalization;

namespace Grimlet.Game;

// Tables write item lists as flat arrays: id, amount, id, amount. An odd length is reported to the player and gives no list.
public sealed partial class GameItemFactory
{
    public List<ItemDTO>? DealItems(int[] strs, int behaviorTypeConstVal) => ReadPairs(strs, behaviorTypeConstVal, value => value);

    public List<ItemDTO>? DealItems(float[] strs, int behaviorTypeConstVal) => ReadPairs(strs, behaviorTypeConstVal, value => value);

    public List<ItemDTO>? DealItems(double[] strs, int behaviorTypeConstVal) => ReadPairs(strs, behaviorTypeConstVal, value => value);

    public List<ItemDTO>? DealItems(string[] strs, int behaviorTypeConstVal) =>
        ReadPairs(strs, behaviorTypeConstVal, text => double.Parse(text, CultureInfo.InvariantCulture));

    /// <summary>What an item amounts to when opened: a package's contents, or else the item itself. Grants nothing.</summary>
    public List<ItemDTO> DealItem(int id, double num, int behaviorTypeConstVal) =>
        PackageContents(id, num, behaviorTypeConstVal) ?? [new ItemDTO(id, num, behaviorTypeConstVal)];

    /// <summary>Whether the player holds every amount of a flat list. Shows no tip.</summary>
    public bool HoldsAll(int[] pairs) => pairs.Length % 2 == 0 && pairs.Chunk(2).All(pair => GetItem(pair[0]) >= pair[1]);

    /// <summary>The general setting named like the item lists its contents; null when there is no such setting.</summary>
    internal List<ItemDTO>? PackageContents(int id, double count, int reason)
    {
        if (Tables.ItemData.Get(id) is not { } item || Tables.GeneralConfigData.Get(item.gamename) is not { } setting)
            return null;

        var contents = DealItems(setting.contents, reason) ?? [];
        contents.ForEach(content => content.num *= count);
        return contents;
    }

    private static List<ItemDTO>? ReadPairs<T>(T[] values, int reason, Func<T, double> toNumber)
    {
        if (values.Length % 2 == 0)
            return [.. values.Chunk(2).Select(pair => new ItemDTO((int)Math.Round(toNumber(pair[0])), toNumber(pair[1]), reason))];

        FloatingTip.Show(TipMalformedList);
        return null;
    }
}
