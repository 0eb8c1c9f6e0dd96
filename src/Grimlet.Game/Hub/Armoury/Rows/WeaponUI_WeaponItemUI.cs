/*
 * Draws one main gun's row and connects its buttons. UIFresh reads the open state, fills the row
 * through ShowOwned or ShowLocked, and finishes with the gift. ShowLockOn suspends that redraw, so
 * the locked look holds until ShowLockOff or Recycle lets go of it. On each update the row checks
 * the standing level offer, and about once a second it ticks the gift's countdown. Since rows are
 * reused, Recycle has to drop the lock, the flash, the inheritance mark and the offer before
 * another gun moves in.
 */
namespace Grimlet.Game;

/// <summary>The row of one main gun. This file draws it; the others hold what its buttons do, and <see cref="GunUpgrades"/> does the selling.</summary>
public sealed partial class WeaponUI_WeaponItemUI : WeaponRow
{
    private const int TipLevelOfCap = 4521;
    private const int TipUpgrade = 4116;
    private const int TipStepUp = 4230;
    private const int TipBreakthrough = 124010;
    private const int TipMax = 124011;
    private const int EmptyGemSlot = 100;
    private const string GemSlotSprites = "UI/Icon/Quality/quality";
    private const float InheritFadeSeconds = 0.5f;

    [Bind] private Node m_Item = null!, m_AskBg = null!, m_Owned = null!, m_Mask1 = null!, m_Trial = null!;
    [Bind] private Node m_Equip = null!, m_EquipBg = null!, m_NewWeapon = null!, m_WeaponUp = null!, m_CanUpArrow2 = null!;
    [Bind] private Node m_CanXQArrow = null!, m_GiftNode = null!, m_LevelInheritance = null!, m_Gain = null!, m_Milestone = null!;
    [Bind] private Image m_WeaponBg = null!, m_InheritMask = null!, m_LevelFill = null!;
    [Bind("q")] private Image[] m_GemSlots = [];
    [Bind] private Text m_WeaponNameTxt = null!, m_WeaponLvTxt = null!, m_Param1Txt = null!, m_GainTxt = null!;
    [Bind] private Text m_MaskTxt = null!, m_dotxt = null!, m_GiftCountDown = null!;
    [Bind] private Button m_EquipBtn = null!, m_UpBtn = null!, m_StepUpBtn2 = null!, m_XQBtn = null!, m_UnlockBtn = null!, m_Gift = null!;
    [Bind] private UpgradeCost m_LevelCost = null!, m_UnlockCost = null!;
    [Bind] private RankBadge m_WeaponQua = null!;
    [Bind] private GunSkillIcons m_SkillList = null!;

    private bool m_ShowLock;
    private float m_SinceGiftTick;

    /// <summary>
    /// Built from the current item at each use, so nothing of the previous gun is left when a
    /// pooled row gets a new one.
    /// </summary>
    private GunUpgrades Gun => new(Item);

    public int GetMaxLv() => Gun.Cap;

    public override void UIFresh()
    {
        // While the lock is held nothing is redrawn, not even the gift, so a broadcast in the
        // meantime cannot uncover the gun.
        if (m_ShowLock)
            return;

        // Asking may unlock the gun, which changes its level and step.
        bool owned = Weapons.GetWeaponOpenState(Item);
        // A withheld gun that is not owned shows m_AskBg in place of m_Item. The rest of the row
        // is filled in all the same.
        bool teaser = !owned && WeaponLook.IsWithheld(Item);
        m_AskBg.Active = teaser;
        m_Item.Active = !teaser;
        m_Trial.Active = !owned && WeaponName == Weapons.GetTrialWeapon();
        m_WeaponBg.SetSprite(string.Format(CommonResourceConstVal.WEAPON_BG_PATH, Gun.Step));
        WeaponIcon.SetSprite(WeaponLook.Picture(Item));
        if (owned)
            ShowOwned();
        else
            ShowLocked();
        // Runs for locked guns as well, since a gift does not depend on owning the gun.
        FreshGift();
    }

    /// <summary>Shows the level and the attack that the gun has, or had, at a level.</summary>
    public void ShowLevel(int level)
    {
        m_WeaponLvTxt.Value = Tip.Text(TipLevelOfCap, level, GetMaxLv());
        // The cast comes before the division and keeps the fraction: level 30 under a cap of 40
        // fills 0.75, where whole numbers would give 0.
        m_LevelFill.Fill = (float)level / GetMaxLv();
        m_Param1Txt.Value = UiTools.FormateMoney(Weapons.ShownAttack(WeaponName, level, Gun.Step));
    }

    public void FreshGemUi()
    {
        // Cleared up front because the loop only ever turns it on: one open slot without a gem is
        // enough to show the arrow.
        m_CanXQArrow.Active = false;
        foreach (var (position, slot) in m_GemSlots.Index())
        {
            var gem = Tables.ItemData.Get(Weapons.GetInlaidGemId(WeaponName, position));
            // Positions count from 0, so a gun at step 2 has the slots at 0 and 1 open and the one
            // at 2 hidden.
            slot.Node.Active = Gun.Step > position;
            slot.SetSprite(GemSlotSprites + (gem?.qualevel ?? EmptyGemSlot));
            m_CanXQArrow.Active |= slot.Node.Active && gem is null;
        }
    }

    /// <summary>Holds the locked look on a gun that is owned already.</summary>
    public void ShowLockOn()
    {
        m_ShowLock = true;
        // Called directly, because UIFresh returns at once now that the flag is set.
        ShowLocked();
    }

    public void ShowLockOff()
    {
        // The flag has to fall before the redraw, or UIFresh would return early and leave the
        // locked look in place.
        m_ShowLock = false;
        UIFresh();
    }

    /// <summary>Comes out of a flash as a gun of level 1.</summary>
    public void BeginInheriting()
    {
        m_NewWeapon.Active = m_WeaponUp.Active = m_Gain.Active = false;
        // Changes the display only. The gun's stored level is untouched, and the next full redraw
        // of the owned gun shows it again.
        ShowLevel(1);
        m_InheritMask.Node.Active = true;
        // The mask starts opaque and fades to nothing, then is switched off.
        Tween.Value(m_InheritMask.Node, 1f, 0f, InheritFadeSeconds, alpha => m_InheritMask.Alpha = alpha)
            .Then(() => m_InheritMask.Node.Active = false);
    }

    /// <summary>
    /// The mark and the upgrade button take turns: showing one hides the other, so a row that keeps
    /// the mark cannot be levelled by its button.
    /// </summary>
    public void ShowInheritanceMark(bool shown)
    {
        m_LevelInheritance.Active = shown;
        m_UpBtn.Node.Active = !shown;
    }

    public override void PlayLevelUp()
    {
        base.PlayLevelUp();
        Upgrades.Bounce(m_Param1Txt.Node);
    }

    public override void Recycle()
    {
        base.Recycle();
        m_ShowLock = false;
        // The offer's button is switched off before HideUpMoreBtn runs, which then finds it
        // inactive and skips the slide. Only the stored price and the press count are left for it
        // to clear, and no new slide starts on a row that is going back to the pool.
        m_InheritMask.Node.Active = m_UpMoreBtn.Node.Active = false;
        ShowInheritanceMark(false);
        HideUpMoreBtn();
    }

    protected override void OnCreate()
    {
        m_Gift.OnClick(() => Managers.GetWpnGiftBagMgr().OpenWpnGiftBgForce(WeaponName));
        m_EquipBtn.OnClick(() => OpenDetail());
        // OpenDetail gives null for a gun that is not owned, and the gems are then not highlighted
        // either.
        m_XQBtn.OnClick(() => OpenDetail()?.HighlightGems());
        // This button tells a tap from a hold, so it takes two actions in place of OnClick. The
        // held one returns whether the press should go on.
        var press = m_UpBtn.Node.Require<OnButtonPressed>();
        press.m_ClickAction = OnLevelUp;
        press.m_PressAction = LevelUpWhileHeld;
        m_StepUpBtn2.OnClick(StepUpdate);
        m_UnlockBtn.OnClick(OnUnlock);
        m_UpMoreBtn.OnClick(OnUpMore);
    }

    protected override void OnUpdate()
    {
        WatchOffer();
        // Runs on while no gift is shown, which does no harm: FreshGift ticks at once when a gift
        // appears, and that sets the count back to 0.
        m_SinceGiftTick += Time.Delta;
        if (m_SinceGiftTick >= 1f && m_GiftNode.Active)
            TickGift();
    }

    private void ShowOwned()
    {
        m_Owned.Active = true;
        m_Mask1.Active = false;
        m_Equip.Active = m_EquipBg.Active = WeaponName == Weapons.GetCurMainWeapon();
        m_NewWeapon.Active = IsNew;
        WeaponIcon.Color = Color.White;
        WeaponLook.ShowName(m_WeaponNameTxt, Item, Gun.Step);
        Glow.ShowStep(Gun.Step);
        m_WeaponQua.Show(Item);
        m_SkillList.Show(Item);
        ShowLevel(GetCurLv());
        FreshGemUi();
        // Being the strongest, not being in hand, decides whether the arrows and the button stand
        // out or stay faint.
        bool isStrongest = WeaponName == Weapons.GetStrongestGun();
        FreshLevelButton(isStrongest);
        ShowArrow(m_CanUpArrow2, Gun.HasNextStep && Inventory.HoldsAll(Gun.StepCost), isStrongest);
    }

    private void ShowLocked()
    {
        m_Owned.Active = m_Equip.Active = m_EquipBg.Active = false;
        m_Mask1.Active = true;
        WeaponIcon.Color = ColorUtil.GetColor(ColorUtil.m_BlackColor);
        Glow.Clear();
        m_UnlockBtn.Node.Active = UnlockPrice is not null;
        // UnlockPrice holds exactly an id and an amount when it is not null, so this matches
        // whenever there is a price. Otherwise the mask tells what is still to be done to earn the
        // gun.
        if (UnlockPrice is [var itemId, var amount])
        {
            // Whoever pays wants to know for what.
            m_MaskTxt.Value = $"<icon={GameConstVal.NumToIcon[Item.ranklevel]}> {Tip.Text(Item.sourceLanguage)}";
            m_UnlockCost.Show((int)itemId, amount, color: null);
        }
        else
        {
            m_MaskTxt.Value = FilterFactory.GetInstance().GetUnfinishTips(Item.opencondition) ?? "";
        }
    }

    /// <summary>
    /// Dresses the upgrade button for what Gun.Next says comes next, so that its caption agrees
    /// with what OnLevelUp will do on a tap.
    /// </summary>
    private void FreshLevelButton(bool isStrongest)
    {
        var next = Gun.Next;
        var (caption, color) = next switch
        {
            GunUpgrade.Level => (TipUpgrade, "confirm"),
            GunUpgrade.Breakthrough => (TipBreakthrough, "primary"),
            GunUpgrade.StepUp => (TipStepUp, "purple"),
            _ => (TipMax, "dark"),
        };
        m_dotxt.Tip = caption;
        ShowArrow(m_WeaponUp, Weapons.CanUpdateWeapon(Item), isStrongest);

        // Only the strongest gun calls for the player's gold: what an older one in hand takes is lost to him once he changes over.
        bool isQuiet = !isStrongest && next != GunUpgrade.None;
        // A gun that is not the strongest gets the secondary plate instead of its own colour,
        // except at the top, where the plate is dark for every gun.
        m_UpBtn.Image!.SetSprite("Plate/button_" + (isQuiet ? "secondary" : color));
        m_LevelCost.Node.Active = next == GunUpgrade.Level;
        m_Milestone.Active = next is GunUpgrade.StepUp or GunUpgrade.Breakthrough;
        // A breakthrough raises the level too, so it shows a gain like a plain level, but as a
        // milestone and without the cost. A step-up shows neither gain nor cost.
        m_Gain.Active = next is GunUpgrade.Level or GunUpgrade.Breakthrough;
        if (m_Gain.Active)
        {
            var price = Gun.LevelPrice;
            m_LevelCost.Show(price.itemId, price.num);
            m_GainTxt.Value = UiTools.FormateGain(Weapons.GetWpnShowAtk(WeaponName), Weapons.GetNextWpnShowAtkInCurQuality(WeaponName));
        }
        else
        {
            // When a step-up or nothing comes next there is no level to sell, so an offer for more
            // levels must not stay up.
            HideUpMoreBtn();
        }

        // At the top there is nothing to pay for, so the button is not marked as short of money
        // there.
        PriceTag.ShowBill(m_UpBtn, !Gun.CanAffordNext && next != GunUpgrade.None, isDear: false);
    }

    private void FreshGift()
    {
        var gift = Tables.ItemData.Get(Managers.GetWpnGiftBagMgr().GetGiftBageId(WeaponName));
        m_GiftNode.Active = gift is not null;
        if (gift is null)
            return;

        m_Gift.Image?.SetSprite(gift.image_grow);
        // Ticks straight away, so the countdown does not keep an old text for up to a second, and
        // a gift whose time has run out is hidden again at once.
        TickGift();
    }

    private void TickGift()
    {
        m_SinceGiftTick = 0f;
        double left = Managers.GetWpnGiftBagMgr().GetLeftTime(WeaponName);
        // Once hidden here the gift is no longer ticked by OnUpdate; it takes another FreshGift to
        // bring it back.
        m_GiftNode.Active = left > 0;
        if (left > 0)
            m_GiftCountDown.Value = WJMath.FormateTimePlus((int)(left / DateTimeUtil.m_Sec_Mills));
    }

    /// <summary>
    /// Opens the detail panel for an owned gun and hands it this row to work with. The result is
    /// null if the gun is not owned or the panel cannot be found after opening, so callers have to
    /// allow for that.
    /// </summary>
    private WeaponGunMsgUI? OpenDetail()
    {
        if (!Weapons.GetWeaponOpenState(Item))
            return null;

        Panels.OpenPanel(Wndid.WeaponGunMsgUI, WeaponName);
        var detail = Panels.GetOpenPanelCompent<WeaponGunMsgUI>(Wndid.WeaponGunMsgUI);
        detail?.SetHandleNode(this);
        return detail;
    }
}
