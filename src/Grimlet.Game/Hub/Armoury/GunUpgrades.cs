namespace Grimlet.Game;

/// <summary>What the level button of a gun buys next. Every tenth level is a breakthrough, and a step-up lifts the cap.</summary>
public enum GunUpgrade { Level, Breakthrough, StepUp, None }

/// <summary>Sells one main gun, its levels and its steps, and tells all that counts them.</summary>
public sealed class GunUpgrades(ItemItem gun)
{
    private const int Reason = BehaviorTypeConstVal.OPT_WEAPON_LEVEL_UP;
    private const int LastStep = (int)WeaponMgr.WeaponQuality.Colours;

    public int Level => Weapons.GetWeaponLevel(gun.name);

    public int Step => Weapons.GetWeaponStepMinZero(gun.name);

    public int Cap => Weapons.GetCurQualityMaxLv(Step);

    public bool HasNextStep => Step < LastStep;

    public GunUpgrade Next =>
        Weapons.CanLevelUp(gun.name) != WeaponMgr.Allowed ? GunUpgrade.None
        : Level >= Cap ? GunUpgrade.StepUp
        : Level % 10 == 9 ? GunUpgrade.Breakthrough
        : GunUpgrade.Level;

    public ItemDTO LevelPrice => Price(Weapons.GetLevelUpCost(gun), $"{Level}");

    public int[] StepCost => Tables.GunsStepUpConfig.items[Step].stepUpCost;

    /// <summary>Whether the player can pay what the level button sells, if need be with premium currency for missing chips.</summary>
    public bool CanAffordNext => Next == GunUpgrade.StepUp
        ? StepMaterials is { } bill && new StepUpBill(bill).IsAffordable
        : Weapons.CanUpdateWeapon(gun);

    public List<ItemDTO>? StepMaterials => Inventory.DealItems(StepCost, Reason);

    /// <summary>The price of the levels up to the cap that remain after the next one.</summary>
    public ItemDTO? PriceToCap()
    {
        var prices = Enumerable.Range(Level + 1, Cap - Level - 1)
            .Select(level => Tables.GunDataConfig.Get(level)?.Column<double[]>(gun.name + GameConstVal.Cost))
            .OfType<double[]>()
            .ToList();
        return prices.Count == 0 ? null : Price([prices[0][0], prices.Sum(pair => pair[1])], $"{Cap - 1}");
    }

    public bool Unlock(double[] pair)
    {
        var price = Price(pair);
        if (Weapons.IsOwned(gun.name) || !Inventory.ReduceItem(price))
        {
            FloatingTip.ShowShortOf(price.itemId);
            return false;
        }

        Weapons.NotConditionUnlockMainWeapon(gun);
        return true;
    }

    public bool LevelUp()
    {
        var price = LevelPrice;
        if (!Upgrades.Pay(price))
        {
            CheckMoneyBag(DepositActivateType.WeaponLevelUpLoser);
            return false;
        }

        bool raised = Weapons.LevelUp(gun.name);
        if (raised)
            CountForQuests(FilterTypeConstVal.TEMP_UPGRADE_TYPE_ID_TIMES, 1);
        else
            Upgrades.Refund(price, gun.name);
        Announce();
        return raised;
    }

    public bool LevelUpTo(int level, ItemDTO price)
    {
        if (!Upgrades.Pay(price))
            return false;

        int gained = level - Level;
        Weapons.SetWeaponLevel(gun.name, level);
        CountForQuests(FilterTypeConstVal.TEMP_UPGRADE_TYPE_ID_TIMES, gained);
        Events.Broadcast(MsgIds.MainWpnLvUp, gun.name);
        return true;
    }

    public bool StepUp(StepUpBill bill)
    {
        if (!bill.Pay())
            return false;

        Weapons.SetWeaponStep(gun.name, Step + 1);
        Managers.GetWpnGiftBagMgr().EndOutgrownOffer(gun.name);
        Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.UP_MAINWEAPON, 1);
        CountForQuests(FilterTypeConstVal.TEMP_UPSTEP_TYPE_ID_TIMES, 1);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.HAVE_QUALEVEL_GUN, Step, 1);
        Panels.OpenPanel(Wndid.WeaponGunStepUpSuccessUI, gun.name);
        CountForQuests(FilterTypeConstVal.TEMP_UPGRADE_TYPE_ID_TIMES, 1);
        Announce();
        return true;
    }

    private static void Announce()
    {
        Events.Broadcast(MsgIds.UIFresh);
        CheckMoneyBag(DepositActivateType.WeaponLevelUpSucceed);
    }

    private static void CheckMoneyBag(DepositActivateType trigger) => Managers.GetADMgr().CheckActivateDeposit(trigger);

    /// <summary>The reports tell prices apart by the gun and the level.</summary>
    private ItemDTO Price(double[] pair, string? level = null)
    {
        var price = Upgrades.Price(pair, Reason);
        (price.paramStr1, price.paramStr2) = (gun.name, level);
        return price;
    }

    /// <summary>Once for the quests about this gun, once for those about any gun.</summary>
    private void CountForQuests(float condition, int times)
    {
        Managers.GetQuestMgr().QuestChange(condition, gun.showtype, gun.id, times);
        Managers.GetQuestMgr().QuestChange(condition, gun.showtype, 0, times);
    }
}
