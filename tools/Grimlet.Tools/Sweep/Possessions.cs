using System.Globalization;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>What a player would miss: all that he holds, and how far he has come.</summary>
public sealed class Possessions
{
    /// <summary>It refills with time.</summary>
    private const int Refilling = ENERGY;

    private readonly SortedDictionary<string, double> _amounts = [];

    public Possessions(GameDriver game, bool onlyUnique)
    {
        foreach (var item in game.Tables.ItemData.items.Where(item => item.id != Refilling && Shortcuts.Inventory.Serves(item.showtype)))
        {
            if (!onlyUnique || IsUnique(item))
                _amounts[KeyOf(item)] = _amounts.GetValueOrDefault(KeyOf(item)) + game.Amount(item.id);
        }

        var passes = game.Data.GetPassMgr();
        _amounts["pass"] = passes.GetCurPassTypeId();
        _amounts["branch"] = passes.GetFBIndex();
        _amounts["evil"] = Shortcuts.Evil.GetData().m_ChallengePassIndex;
    }

    /// <summary>A mystery gem turns into one of any kind, but of a certain level.</summary>
    private static string KeyOf(ItemItem item) =>
        ItemTypeConstVal.GemTypeSet.Contains(item.showtype) ? $"gems {GemMgr.LevelOf(item.id)}" : $"item {item.id}";

    private static bool IsUnique(ItemItem item) =>
        FIGIT_WIN_RES.Contains(item.id) && item.showtype is not (ItemTypeConstVal.CORE or ItemTypeConstVal.CORE_STONE);

    /// <summary>What differs here, as claims about the other that a drive script can check, such as "item 7001 50".</summary>
    public List<string> Missing(Possessions other) =>
        [.. other._amounts.Where(held => held.Value != _amounts[held.Key]).Select(held => Words(held.Key, held.Value))];

    /// <summary>Whether there is at least as much of everything here.</summary>
    public bool Covers(Possessions other) => other._amounts.All(held => _amounts[held.Key] >= held.Value);

    public string Describe(IEnumerable<string> claims) =>
        string.Join(", ", claims.Select(claim => Words(claim[..claim.LastIndexOf(' ')])));

    private string Words(string thing) => Words(thing, _amounts[thing]);

    private static string Words(string thing, double amount) => string.Create(CultureInfo.InvariantCulture, $"{thing} {amount}");
}
