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
                _amounts[$"item {item.id}"] = game.Amount(item.id);
        }

        var passes = game.Data.GetPassMgr();
        _amounts["the normal pass"] = passes.GetCurPassTypeId();
        _amounts["the branch"] = passes.GetFBIndex();
    }

    private static bool IsUnique(ItemItem item) =>
        FIGIT_WIN_RES.Contains(item.id) && item.showtype is not (ItemTypeConstVal.CORE or ItemTypeConstVal.CORE_STONE);

    /// <summary>"item 7001: 20 and not 50" for each difference; empty if there is none.</summary>
    public List<string> DifferencesFrom(Possessions other) => [.. _amounts.Where(held => held.Value != other._amounts[held.Key])
        .Select(held => string.Create(CultureInfo.InvariantCulture, $"{held.Key}: {held.Value} and not {other._amounts[held.Key]}"))];
}
