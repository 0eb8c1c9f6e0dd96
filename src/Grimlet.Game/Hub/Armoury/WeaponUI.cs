/*
 * Runs three weapon lists behind three tabs, with a Page record joining each tab to its list,
 * opening pass and click report. InitOnceInfo must have built the pages before Init, which opens
 * the guns, draws locks and marks, and may offer a money bag. Tab taps go through Choose, which
 * refuses a locked page or swaps the lists and refreshes the marks. Recycle and Release both mark
 * the lists as seen.
 */
namespace Grimlet.Game;

/// <summary>The weapon screen: a tab each for guns, second weapons and pets.</summary>
public sealed class WeaponUI : BaseUi
{
    private const int TipGunsLocked = 1004;
    private const int TipOpensAtPass = 3022;

    [Bind] private UpgradeTab m_WeaponTab = null!, m_SubWeaponTab = null!, m_PetTab = null!;
    [Bind] private WeaponNode m_WeaponNode = null!;
    [Bind] private SubWeaponNode m_SubWeaponNode = null!;
    [Bind] private PetNode m_PetNode = null!;
    [Bind] private UpgradeMoneyBag m_MoneyBag = null!;

    private Page[] m_Pages = [];

    public override void Prepare() => m_WeaponNode.ReserveRows();

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        OnMainWeapon();
        foreach (var page in m_Pages)
            page.Tab.ShowLock(page.IsLocked);
        // Choose has refreshed already unless the guns are locked; then it returned early, and the
        // marks are drawn only here.
        UIFresh();
        CheckNewbieButton();
        OfferMoneyBag();
    }

    public override void Recycle()
    {
        LeaveList();
        base.Recycle();
    }

    public override void Release()
    {
        LeaveList();
        base.Release();
    }

    public void OnMainWeapon() => Choose(m_Pages[0]);

    public void OnSubWeapon() => Choose(m_Pages[1]);

    public void OnPet() => Choose(m_Pages[2]);

    public void UIFresh()
    {
        foreach (var page in m_Pages)
            page.Tab.ShowMarks(Weapons.CanUpdateWeapon(page.List.ItemType), Weapons.HaveNewWeapon(page.List.ItemType));
        m_MoneyBag.UIFresh();
    }

    public void CheckNewbieButton() => Upgrades.OfferToGuide(Node);

    protected override void InitOnceInfo()
    {
        int[] openLevels = GeneralSetting.Ints(GeneralConfigConstVal.WEAPON_OPEN_PASS);
        m_Pages =
        [
            new(m_WeaponTab, m_WeaponNode, openLevels[0], ClickEnum.WEAPON_MAIN),
            new(m_SubWeaponTab, m_SubWeaponNode, openLevels[1], ClickEnum.WEAPON_SUB),
            new(m_PetTab, m_PetNode, openLevels[2], ClickEnum.WEAPON_PET),
        ];

        Listeners.Add(MsgIds.UIFresh, UIFresh);
        Listeners.Add(MsgIds.CheckGameGuide, CheckNewbieButton);
        foreach (var page in m_Pages)
            page.List.Init(Listeners);
        m_WeaponTab.Button.OnClick(OnMainWeapon);
        m_SubWeaponTab.Button.OnClick(OnSubWeapon);
        m_PetTab.Button.OnClick(OnPet);
    }

    private void LeaveList()
    {
        foreach (var page in m_Pages)
            page.List.MarkSeen();
    }

    /// <summary>
    /// Asks for a deposit only when the current main gun has a price of at least two entries and
    /// the player cannot pay it.
    /// </summary>
    private static void OfferMoneyBag()
    {
        if (Tables.GetItemDataByName(Weapons.GetCurMainWeapon()) is { } gun
            && Weapons.GetLevelUpCost(gun) is [_, _, ..] cost
            && !Inventory.CanReduce(Upgrades.Price(cost, BehaviorTypeConstVal.OPT_WEAPON_LEVEL_UP)))
        {
            Managers.GetADMgr().CheckActivateDeposit(DepositActivateType.WeaponLevelUpLoser);
        }
    }

    private void Choose(Page chosen)
    {
        // Sent before the lock is checked, so refused taps are reported too, as is the choice that
        // Init makes.
        ReportLogUtil.instance.SendClickLog(chosen.Click);
        if (chosen.IsLocked)
        {
            if (chosen.IsGuns)
                FloatingTip.Show(TipGunsLocked);
            else
                FloatingTip.Show(TipOpensAtPass, PassSerials.Before(chosen.OpenLevel));
            return;
        }

        // Guns are shown again even when their tab is selected, because Init chooses them on a
        // screen where that tab may still be selected from before.
        if (chosen.Tab.IsSelected && !chosen.IsGuns)
            return;

        foreach (var page in m_Pages)
        {
            page.List.DisableItems();
            page.Tab.IsSelected = page == chosen;
        }

        chosen.List.ShowItems();
        // Comes after the selection, since a selected tab hides its dot for new weapons.
        UIFresh();
    }

    /// <summary>
    /// With an OpenLevel of 5 and a pass serial of 4, guns are locked, while pets are locked only
    /// if the player has none.
    /// </summary>
    private sealed record Page(UpgradeTab Tab, WeaponList List, int OpenLevel, ClickEnum Click)
    {
        public bool IsGuns => List is WeaponNode;

        /// <summary>Owning a second weapon or a pet opens its tab early.</summary>
        public bool IsLocked => Passes.GetPassSerial() < OpenLevel && (IsGuns || !List.IsHave());
    }
}
