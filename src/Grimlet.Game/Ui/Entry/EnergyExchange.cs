/*
 * Reads the prices, amounts and limits of the energy offers from the settings at each access, and
 * grants what was bought or earned. The grants check neither payment nor cooldown, so callers do
 * that first.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>Energy for premium currency or a video, as both the energy popup and the shop offer it.</summary>
public static class EnergyExchange
{
    public static ItemDTO Price => Item(SpecialItemIdConstVal.VEX, ENERGY_BUY_ONCE);

    public static ItemDTO Bought => Item(SpecialItemIdConstVal.ENERGY, ENERGY_BUY_ADD);

    public static ItemDTO ForVideo => Item(SpecialItemIdConstVal.ENERGY, ENERGY_AD_ADD);

    public static int VideosLeft => GeneralSetting.Int(ENERGY_AD_ADD_TIMES) - Misc.adEnegyTimes;

    public static VideoCooldown Cooldown => new(Misc.lastAdEnegyMills, GeneralSetting.Int(AD_ADD_ENERGY_CD));

    /// <summary>Grants what the price, which the caller has taken, buys.</summary>
    public static void GrantBought(Vector3 flightStart, int iconsPerUnit) => Grant(Bought, flightStart, iconsPerUnit);

    /// <summary>
    /// Call once per finished video: besides granting, it uses up one of VideosLeft and restarts
    /// the Cooldown from now.
    /// </summary>
    public static void GrantForVideo(Vector3 flightStart, int iconsPerUnit)
    {
        Grant(ForVideo, flightStart, iconsPerUnit);
        Misc.adEnegyTimes++;
        Misc.lastAdEnegyMills = NowMills;
    }

    private static void Grant(ItemDTO energy, Vector3 flightStart, int iconsPerUnit)
    {
        // The multiplier affects only the flight: 5 energy at 3 icons per unit launches 15, yet 5
        // are added.
        RewardFlight.Launch(energy.itemId, energy.num * iconsPerUnit, flightStart);
        Inventory.AddItem(energy);
    }

    private static ItemDTO Item(int itemId, string amountSetting) =>
        new(itemId, GeneralSetting.Double(amountSetting), BehaviorTypeConstVal.OPT_VEX_EXCHANGE_ENERGY);
}
