/*
 * Draws the card of a second weapon or a pet and carries out its equip, unlock and level-up taps.
 * UIFresh rebuilds the look from the state that Weapons holds; the actions change that state and
 * then broadcast UIFresh. Unlocking and levelling share one path: OnUpdateLevel chooses the price,
 * and Buy takes the payment, delivers, and refunds if the delivery fails. Subclasses supply what
 * differs, such as the test for being equipped, the way to take the item off and the call that
 * raises its level.
 */
namespace Grimlet.Game;

/// <summary>The card of a second weapon or a pet: a tap equips it or takes it off, and its button unlocks or levels it.</summary>
public abstract class CompanionCard : WeaponRow
{
    private const int TipNotOwned = 3091;
    private const int TipLevel = 124013;
    private const int TipMaxLevel = 124014;
    private const int TipStaysBehind = 124071;

    [Bind] private Image m_Plate = null!, m_bottom = null!;
    [Bind] private Node m_Mask = null!, m_Equip = null!, m_Lock = null!, m_NewWeapon = null!, m_WeaponUp = null!, m_Trial = null!;
    [Bind] private Node m_AtkMsg = null!, m_Mastered = null!;
    [Bind] private Text m_WeaponNameTxt = null!, m_Lvtxt = null!, m_Atk = null!, m_Unlocktxt = null!;
    [Bind] private Button m_EquipBtn = null!, m_detail = null!, m_BtnUnlock = null!, m_BtnUpgrade = null!;
    [Bind] private UpgradeCost m_UnlockCost = null!, m_LevelCost = null!;
    [Bind] private RankBadge m_WeaponQua = null!;

    protected abstract string DetailPanel { get; }

    protected abstract (ClickEnum Unlock, ClickEnum LevelUp) Clicks { get; }

    protected abstract bool IsEquipped { get; }

    protected virtual bool IsOnTrial => false;

    /// <summary>
    /// The top is the level whose successor has no percent: if level 9 has one and level 10 gives
    /// null, a card at level 9 is at the top.
    /// </summary>
    protected virtual bool IsAtTopLevel => WeaponLook.Percent(Item, GetCurLv() + 1) is null;

    public override void UIFresh()
    {
        bool owned = Weapons.GetWeaponOpenState(Item);
        int step = Weapons.GetWeaponStepMinZero(WeaponName);
        // Plates, bottoms and glows are numbered from 1 while steps start at 0, so a card at step
        // 0 uses number 1.
        m_Plate.SetSprite(string.Format(CommonResourceConstVal.SUB_BG, step + 1));
        m_bottom.SetSprite(string.Format(CommonResourceConstVal.SUB_BOTTOM, step + 1));
        Glow.Show(EffectConstVal.SUB_EFFECT, step + 1);
        WeaponIcon.SetSprite(WeaponLook.Picture(Item));
        WeaponIcon.Color = ColorUtil.GetColor(owned ? ColorUtil.m_DeaultColor : ColorUtil.m_WhiteColor);
        m_WeaponNameTxt.Tip = Item.sourceLanguage;
        m_WeaponQua.Show(Item, plus: step > 0);
        m_Trial.Active = !owned && IsOnTrial;
        m_Mask.Active = m_Equip.Active = owned && IsEquipped;
        m_Lock.Active = !owned;
        m_NewWeapon.Active = IsNew;
        m_AtkMsg.Active = Glow.Node.Active = owned;
        m_Atk.Value = WeaponLook.Percent(Item, GetCurLv()) ?? "";
        m_Lvtxt.Value = Tip.Text(IsAtTopLevel ? TipMaxLevel : TipLevel, GetCurLv());
        FreshButtons(owned);
    }

    public virtual void OnEquip()
    {
        if (IsEquipped)
        {
            UnEquip();
            FloatingTip.Show(TipStaysBehind, Tip.ItemName(Item.id));
        }
        else if (Weapons.GetWeaponOpenState(Item))
        {
            List.Equip(WeaponName);
            Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Equip_Weapon);
            Upgrades.Bounce(WeaponIcon.Node);
        }
        else
        {
            FloatingTip.Show(TipNotOwned);
            return;
        }

        // Equipping and taking off both end here. Writing EXIST is what ends IsNew, and the
        // refusal above returns early so that an item the player lacks is not given an owned
        // state.
        Weapons.SetWeaponOpenState(WeaponName, WeaponStateConstVal.EXIST);
        Events.Broadcast(MsgIds.UIFresh);
    }

    public void OnUpdateLevel()
    {
        // An item that is earned rather than bought has no unlock price, so it falls through to
        // the level checks below.
        if (!Weapons.IsOwned(WeaponName) && UnlockPrice is { } unlockPrice)
        {
            Buy(Upgrades.Price(unlockPrice, BehaviorTypeConstVal.OPT_WEAPON_UNLOCK), Clicks.Unlock, Unlock);
            return;
        }

        // This tap shows that the player has gone on to levelling, so the mark that Unlock left on
        // the button comes off.
        AskPauseToUpgrade(false);
        int refusal = Weapons.CanLevelUpSub(WeaponName);
        if (refusal != WeaponMgr.Allowed)
            FloatingTip.Show(refusal);
        else if (IsAtTopLevel || Weapons.GetLevelUpCost(Item) is not [_, _, ..] price)
            FloatingTip.Show(TipNoNextLevel);
        else
            Buy(Upgrades.Price(price, BehaviorTypeConstVal.OPT_WEAPON_LEVEL_UP), Clicks.LevelUp, LevelUp);
    }

    protected abstract void UnEquip();

    protected abstract bool LevelUp();

    protected override void OnCreate()
    {
        m_EquipBtn.OnClick(OnEquip);
        m_BtnUnlock.OnClick(OnUpdateLevel);
        m_BtnUpgrade.OnClick(OnUpdateLevel);
        m_detail.OnClick(OnDetail);
    }

    private void FreshButtons(bool owned)
    {
        m_Unlocktxt.Node.Active = !owned && UnlockPrice is null;
        m_Unlocktxt.Value = FilterFactory.GetInstance().GetMiddleUnfinishTips(Item.opencondition) ?? "";
        m_Mastered.Active = owned && IsAtTopLevel;
        ShowArrow(m_WeaponUp, Weapons.CanUpdateWeapon(Item) && !IsAtTopLevel, IsEquipped);
        // A null price hides its button, and ownership makes one of the two null, so unlock and
        // upgrade do not show together.
        ShowPrice(m_BtnUnlock, m_UnlockCost, owned ? null : UnlockPrice);
        ShowPrice(m_BtnUpgrade, m_LevelCost, owned && !IsAtTopLevel ? Weapons.GetLevelUpCost(Item) : null);

        static void ShowPrice(Button button, UpgradeCost cost, double[]? price)
        {
            button.Node.Active = price is [_, _, ..];
            if (price is [var itemId, var amount, ..])
                cost.ShowHeld((int)itemId, amount, color: null);
        }
    }

    private bool Unlock()
    {
        Weapons.SetWeaponOpenState(WeaponName, WeaponStateConstVal.NEW);
        AskPauseToUpgrade(true);
        // Reports success in every case, so Buy does not refund an unlock.
        return true;
    }

    /// <summary>Who taps on after unlocking has not seen yet that the same spot now sells a level.</summary>
    private void AskPauseToUpgrade(bool asks) => PriceTag.ShowBill(m_BtnUpgrade, isShort: false, isDear: asks);

    /// <summary>
    /// Payment comes before delivery. A refused payment ends here with nothing delivered, logged or
    /// broadcast; a failed delivery is refunded, but the click is still logged and the screens
    /// still refreshed.
    /// </summary>
    private void Buy(ItemDTO price, ClickEnum click, Func<bool> deliver)
    {
        price.paramStr1 = WeaponName;
        // Taken before the delivery, so going from level 5 to 6 records "5".
        price.paramStr2 = $"{GetCurLv()}";
        if (!Upgrades.Pay(price))
            return;

        if (deliver())
            PlayLevelUp();
        else
            Upgrades.Refund(price, WeaponName);
        ReportLogUtil.instance.SendClickLog(click);
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void OnDetail() => Panels.OpenPanel(DetailPanel, WeaponName);
}
