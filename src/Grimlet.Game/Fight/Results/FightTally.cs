namespace Grimlet.Game;

/// <summary>What the current fight has yielded so far.</summary>
internal static class FightTally
{
    private const int VexBagItem = 90082;
    private const int GoldBagItem = 90083;

    public static PassItem Pass => FightScene.Current.GetPassData();

    public static Player Hero => FightScene.Current.GetMainPlayerComp();

    /// <summary>Kills by monster id.</summary>
    public static IEnumerable<KeyValuePair<int, int>> Kills => FightScene.Current.GetWaveMgr().GetCurKillMonsterInfo();

    /// <summary>The pickups that count, in the order found. Story survivors, photos, stones and cores count only after a win.</summary>
    public static List<(ItemItem Item, int Count)> Pickups(bool win)
    {
        List<(ItemItem, int)> pickups = [];
        foreach (var (name, count) in Hero.GetPlayerData().GetAllDropRes())
        {
            if (count >= 1 && Tables.GetItemDataByName(name) is { } item && (win || !SpecialItemIdConstVal.FIGIT_WIN_RES.Contains(item.id)))
                pickups.Add((item, count));
        }

        return pickups;
    }

    /// <summary>
    /// All that a popup lists: whom the fight was about, the pickups and the buffs' bags. It shows two rows at a time, so survivors and the
    /// rarer finds come first.
    /// </summary>
    public static IEnumerable<(ItemItem Item, int Count)> Finds(bool win) =>
    [
        .. Runaway(win),
        .. Pickups(win)
            .Concat(Bags())
            .OrderByDescending(static find => find.Item.showtype == ItemTypeConstVal.NPC)
            .ThenByDescending(static find => find.Item.qualevel),
    ];

    /// <summary>Pip, who is only shown: he has had his place in the camp all along.</summary>
    private static IEnumerable<(ItemItem Item, int Count)> Runaway(bool win)
    {
        if (win && Pass.id == PassMgr.BoyRescueBranchId)
            yield return (Tables.ItemData[SpecialItemIdConstVal.NPC_BOY], 1);
    }

    /// <summary>
    /// The bags that the two dropping fight buffs have brought. They are only shown: their worth is counted elsewhere. A gold bag pays as it
    /// drops, one of Vex once the hero has it, so after a defeat those that still lie there are lost.
    /// </summary>
    public static IEnumerable<(ItemItem Item, int Count)> Bags()
    {
        var buffs = Hero.GetBuffMgr();
        if (buffs.GetBuff(BuffType.fightBuff_vexDrop) is FightBuffVexDropBuff { TakenCount: > 0 } vex)
            yield return (Tables.ItemData[VexBagItem], vex.TakenCount);
        if (buffs.GetBuff(BuffType.fightBuff_goldDrop) is FightBuffGoldDropBuff gold && gold.DropCount() > 0)
            yield return (Tables.ItemData[GoldBagItem], gold.DropCount());
    }
}
