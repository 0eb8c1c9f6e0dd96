namespace Grimlet.Game;

/// <summary>The day's ladder of premium currency for videos, which the shop and the shortfall popup share.</summary>
public static class VexVideoLadder
{
    public static List<ShopItem> Rungs => Tables.ShopTypeMapData[ChargeShowTypeConstVal.VEX];

    public static int Taken => Misc.VideoVEXDatatTimes;

    public static int Left => Math.Max(0, Rungs.Count - Taken);

    public static ShopItem? Next => Rungs.ElementAtOrDefault(Taken);

    public static VideoCooldown Cooldown =>
        new(Misc.LastVideoVEXDataMills, GeneralSetting.Int(GeneralConfigConstVal.AD_ADD_VEX_CD));

    /// <summary>
    /// Pays the next rung for a video that was watched and returns it; <paramref name="announce"/> sees it just before the grant.
    /// </summary>
    public static ItemDTO? Climb(Action<ItemDTO> announce)
    {
        if (Next is not { } rung)
            return null;

        var reward = new ItemDTO(rung.goodsType, rung.goodsNum, BehaviorTypeConstVal.OPT_WATCH_ADS_4_VEX) { paramStr1 = $"{Taken}" };
        announce(reward);
        Inventory.AddItem(reward);
        Misc.VideoVEXDatatTimes++;
        Misc.LastVideoVEXDataMills = NowMills;
        Events.Broadcast(MsgIds.UIFresh);
        return reward;
    }
}
