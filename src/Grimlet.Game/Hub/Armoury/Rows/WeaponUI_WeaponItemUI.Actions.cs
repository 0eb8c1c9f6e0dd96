using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

// Levelling, stepping up, unlocking and equipping.
public sealed partial class WeaponUI_WeaponItemUI
{
    private const int TipLacksPremium = 5427;
    private const int TipNoFurtherStep = 10057;
    private const int Reason = BehaviorTypeConstVal.OPT_WEAPON_LEVEL_UP;

    public void OnLevelUp()
    {
        int refusal = Weapons.CanLevelUp(WeaponName);
        if (refusal != WeaponMgr.Allowed)
        {
            ExplainNoLevel(refusal);
        }
        else if (IsAtCap)
        {
            AskStepUp();
        }
        else if (IsAtBreakthrough)
        {
            Ask(Wndid.ConfirmBreakthroughUI, LevelPrice(), BreakThrough);
        }
        else
        {
            CountPress();
            LevelUp();
        }
    }

    public void StepUpdate()
    {
        if (IsAtFinalLevel || Step >= LastStep)
            FloatingTip.Show(TipNoFurtherStep);
        else
            AskStepUp();
    }

    public void OnUnlock()
    {
        if (UnlockPrice is not { } pair)
            return;

        var price = Upgrades.Price(pair, Reason);
        price.paramStr1 = WeaponName;
        if (Weapons.IsOwned(WeaponName) || !Inventory.ReduceItem(price))
        {
            FloatingTip.ShowShortOf(price.itemId);
            return;
        }

        Weapons.NotConditionUnlockMainWeapon(Item);
        List.ShowItems();
    }

    public void OnEquip()
    {
        if (!Weapons.GetWeaponOpenState(Item) || WeaponName == Weapons.GetCurMainWeapon())
            return;

        if (Item.showtype != ItemTypeConstVal.BASE_MAIN_WEAPON)
        {
            FloatingTip.Show(TipWrongKind);
        }
        else if (m_Mask1.Active)
        {
            FloatingTip.Show(m_MaskTxt.Value);
        }
        else
        {
            Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Equip_Weapon);
            List.Equip(WeaponName);
        }
    }

    private static void CheckMoneyBag(DepositActivateType trigger) => Managers.GetADMgr().CheckActivateDeposit(trigger);

    private ItemDTO LevelPrice() => Upgrades.Price(Weapons.GetLevelUpCost(Item), Reason);

    private void ExplainNoLevel(int refusal)
    {
        if (GetCurLv() < Weapons.GetMaxQualityLv())
        {
            FloatingTip.Show(refusal);
            return;
        }

        Panels.OpenPanel(Wndid.WeaponGunQulityListUI);
        Panels.GetOpenPanelCompent<WeaponGunQulityListUI>(Wndid.WeaponGunQulityListUI)?.SetExtrudeNodeEnable(true);
    }

    private void AskStepUp()
    {
        if (Inventory.DealItems(Tables.GunsStepUpConfig.items[Step].stepUpCost, Reason) is { } materials)
            Ask(Wndid.ConfirmStepUpUI, materials, () => StepUp(new StepUpBill(materials)));
    }

    private void Ask<T>(string panel, T cost, Action confirmed)
    {
        Panels.OpenPanel(panel, cost);
        var question = Panels.GetOpenPanelCompent<GunConfirmation>(panel);
        question?.SetUiInfo(Step, Item);
        question?.SetConfirmAction(confirmed);
    }

    private void BreakThrough()
    {
        // An offer that still stands includes the price of this level.
        HideUpMoreBtn();
        if (LevelUp() && IsAtCap && Step < LastStep)
            Managers.GetWpnGiftBagMgr().CheckOpenGiftUi(WeaponName, true);
    }

    private bool LevelUp()
    {
        var price = LevelPrice();
        price.paramStr1 = WeaponName;
        price.paramStr2 = $"{GetCurLv()}";
        if (!Inventory.ReduceItem(price))
        {
            CheckMoneyBag(DepositActivateType.WeaponLevelUpLoser);
            FloatingTip.ShowShortOf(price.itemId);
            return false;
        }

        bool raised = Weapons.LevelUp(WeaponName);
        if (raised)
            Celebrate(upgrades: 1);
        else
            Upgrades.Refund(price, WeaponName);
        Announce();
        return raised;
    }

    private void StepUp(StepUpBill bill)
    {
        if (bill.Irreplaceable is { } material)
        {
            FloatingTip.ShowShortOf(material.itemId);
            return;
        }

        if (bill.LacksPremium)
        {
            FloatingTip.Show(TipLacksPremium);
            return;
        }

        if (!bill.Pay())
            return;

        Weapons.SetWeaponStep(WeaponName, Step + 1);
        Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.UP_MAINWEAPON, 1);
        CountForQuests(FilterTypeConstVal.TEMP_UPSTEP_TYPE_ID_TIMES, 1);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.HAVE_QUALEVEL_GUN, Step, 1);
        Panels.OpenPanel(Wndid.WeaponGunStepUpSuccessUI, WeaponName);
        Celebrate(upgrades: 1);
        Announce();
    }

    private void Celebrate(int upgrades)
    {
        CountForQuests(FilterTypeConstVal.TEMP_UPGRADE_TYPE_ID_TIMES, upgrades);
        PlayLevelUp();
    }

    private static void Announce()
    {
        Events.Broadcast(MsgIds.UIFresh);
        CheckMoneyBag(DepositActivateType.WeaponLevelUpSucceed);
    }

    /// <summary>Once for the quests about this gun, once for those about any gun.</summary>
    private void CountForQuests(float condition, int times)
    {
        Managers.GetQuestMgr().QuestChange(condition, Item.showtype, Item.id, times);
        Managers.GetQuestMgr().QuestChange(condition, Item.showtype, 0, times);
    }
}
