/*
 * Keeps the currency counters of the top bar in line with the player's holdings and counts down to
 * the next energy refill. InitCounters fills m_Lockable with the freezable counters and their
 * change handlers; StartCounters then releases and draws them, so it must come second. UnLockById
 * freezes or releases a counter around a flying reward, and GetIconById tells where the reward
 * lands. Two tasks run every second: one moves the energy countdown, the other releases counters
 * left frozen.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game;

// The currencies, and how they wait for flying rewards.
public sealed partial class CommonUI
{
    private const int TipEnergy = 129000;
    private const int TipEnergyShort = 129001;

    /// <summary>A refill time below this means that the energy is full.</summary>
    private const int NotRefillingBelow = -100;

    /// <summary>
    /// Keyed by item id. UnLockById and ChangeLanguage redraw through the stored handler, so a
    /// currency left out here can be neither frozen nor redrawn by them.
    /// </summary>
    private readonly OrderedDictionary<int, (BarCounter Counter, Action<double> Changed)> m_Lockable = [];

    [Bind] private BarCounter m_Coinbg = null!, m_Moneybg = null!, m_VEXbg = null!, m_Energybg = null!, m_WeaponChipbg = null!;
    [Bind] private BarCounter m_RedHeartNode = null!, m_GemChipNode = null!;
    [Bind] private Text m_EneryCount = null!;
    [Bind] private Node m_EffectPos = null!;
    [Bind("UserMsg")] private Tweener m_ProfileBounce = null!;

    /// <summary>
    /// Seconds to the next energy refill, lowered by TickEnergy. From -1 down to -100 a refill is
    /// due and the countdown reads zero; below that it is hidden.
    /// </summary>
    private int m_FreshTime = -1;

    public void UnLockById(int itemId, bool endLock, bool playDT)
    {
        if (m_Lockable.TryGetValue(itemId, out var lockable))
        {
            // Set before the handler runs, because the handlers leave a frozen counter alone: with
            // endLock false the old amount stays, with true the present one appears.
            lockable.Counter.Frozen = !endLock;
            lockable.Changed(Inventory.GetItem(itemId));
            if (playDT)
                lockable.Counter.Bounce();
        }
        else if (playDT && LandsOnProfile(itemId))
        {
            m_ProfileBounce.Play();
        }
    }

    public Node? GetIconById(int itemId)
    {
        if (m_Lockable.TryGetValue(itemId, out var lockable))
            return lockable.Counter.Icon;
        if (LandsOnProfile(itemId))
            return m_exp.Node;
        // Camp resources land on the campsite's own counter, or on m_EffectPos if there is none to
        // be had; an id that fits no group gives null.
        return CAMP_SOURCES.Contains(itemId) ? CampsiteUI.Current?.CounterOf(itemId) ?? m_EffectPos : null;
    }

    /// <summary>Large amounts have a decimal sign.</summary>
    public override void ChangeLanguage()
    {
        base.ChangeLanguage();
        foreach (var (itemId, lockable) in m_Lockable)
            lockable.Changed(Inventory.GetItem(itemId));
    }

    public void SetHeartNodeEnable(bool enable) => m_RedHeartNode.Node.Active = enable;

    public void SetGemChipNodeEnable(bool enable) => m_GemChipNode.Node.Active = enable;

    private static bool LandsOnProfile(int itemId) =>
        CAMP_DROP_RES_UI.ContainsKey(itemId) || MISC.Contains(itemId) || PACHAGE.Contains(itemId)
        || (Tables.ItemData.Get(itemId) is { } item && ItemTypeConstVal.GemTypeSet.Contains(item.showtype));

    public static void OpenPremiumShop() => OpenShop("m_PurchaseVex");

    private static void OpenShop(string section) => Events.Broadcast(MsgIds.CommonUIIndexChange4Param, ShopTab, section);

    private static void ShowAndRefresh(BarCounter counter, double amount)
    {
        // A frozen counter skips the broadcast too; both are made up for when UnLockById calls the
        // handler after the release.
        if (counter.Frozen)
            return;

        // A price is paid in whole coins, so part of one does not count.
        counter.Show(UiTools.FormateMoney(Math.Floor(amount)));
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void InitCounters()
    {
        m_Lockable[GOLD] = (m_Coinbg, GoldChanged);
        m_Lockable[DIAMOND] = (m_Moneybg, DiamondChanged);
        m_Lockable[ENERGY] = (m_Energybg, EnergyChanged);
        m_Lockable[VEX] = (m_VEXbg, VEXChanged);
        m_Lockable[RED_HEART] = (m_RedHeartNode, RedHeartChanged);
        m_Lockable[GEM_CHIP] = (m_GemChipNode, GemChipChanged);

        m_Coinbg.OnClick(OnCoin);
        m_Moneybg.OnClick(OnMoney);
        m_VEXbg.OnClick(OpenPremiumShop);
        m_Energybg.OnClick(OnEnergy);
        m_WeaponChipbg.OnClick(OnWeaponChip);
    }

    private void StartCounters()
    {
        Managers.GetBaseAttrMgr().FreshEnergy();
        foreach (int itemId in m_Lockable.Keys)
            UnLockById(itemId, endLock: true, playDT: false);
        EverySecond(TickEnergy);
        EverySecond(ReleaseForgottenCounters);
        FreshEnery();
    }

    /// <summary>
    /// A counter is frozen ahead of its flight, often by a popup. If that closes and nothing flies, nobody else would release it.
    /// </summary>
    private void ReleaseForgottenCounters()
    {
        // An open popup may still send off its reward, so nothing is released while one is up.
        if (Panels.OpenPanels.Any(panel => panel.GetUiInfo()?.UILevel == UIInfo.PopupLevel))
            return;

        var flights = Panels.GetOpenPanelCompent<RewardEffectUi>(Wndid.RewardEffectUi);
        foreach (var (itemId, lockable) in m_Lockable)
        {
            // Without a flight panel the comparison yields true as well, so a frozen counter is
            // then released.
            if (lockable.Counter.Frozen && flights?.IsFlying(itemId) != true)
                UnLockById(itemId, endLock: true, playDT: false);
        }
    }

    private void GoldChanged(double amount) => ShowAndRefresh(m_Coinbg, amount);

    private void DiamondChanged(double amount) => ShowAndRefresh(m_Moneybg, amount);

    private void RedHeartChanged(double amount) => ShowAndRefresh(m_RedHeartNode, amount);

    private void GemChipChanged(double amount) => ShowAndRefresh(m_GemChipNode, amount);

    private void VEXChanged(double amount)
    {
        if (!m_VEXbg.Frozen)
            m_VEXbg.Show(UiTools.FormateMoney(amount));
    }

    /// <summary>
    /// Takes the energy from the manager rather than from the argument, and reads the refill time
    /// again, since the change may have started or ended the refilling.
    /// </summary>
    private void EnergyChanged(double amount)
    {
        if (m_Energybg.Frozen)
            return;

        double energy = Managers.GetBaseAttrMgr().GetEnergy();
        bool isShort = energy < GeneralSetting.Doubles(GeneralConfigConstVal.GAME_CONSUME_ITEMS)[1];
        m_Energybg.Show(Tip.Text(isShort ? TipEnergyShort : TipEnergy, energy, BaseAttrMgr.EnergyLimit));
        FreshEnery();
    }

    private void FreshEnery()
    {
        m_FreshTime = Managers.GetBaseAttrMgr().GetNextFreshTime();
        ShowEnergyCountdown();
    }

    private void TickEnergy()
    {
        // From 1 the count goes to 0, which is still shown; the next tick makes it -1, refills the
        // energy and reads a new time. Below -100 the first test fails, so the count stands still
        // until FreshEnery reads it again.
        if (m_FreshTime >= NotRefillingBelow && --m_FreshTime < 0)
        {
            Managers.GetBaseAttrMgr().FreshEnergy();
            m_FreshTime = Managers.GetBaseAttrMgr().GetNextFreshTime();
        }

        ShowEnergyCountdown();
    }

    private void ShowEnergyCountdown()
    {
        m_EneryCount.Node.Active = m_FreshTime >= NotRefillingBelow;
        m_EneryCount.Value = WJMath.FormateTime(Math.Max(0, m_FreshTime));
    }

    private static void OnCoin() => OpenShop("m_gold");

    private static void OnMoney()
    {
        OpenShop("m_Boxs");
        Explain(DIAMOND);
    }

    private static void OnEnergy() => OpenShop("m_Energy");

    private static void OnWeaponChip()
    {
        OpenShop("m_Boxs");
        Explain(WEAPON_CHIP);
    }

    /// <summary>Says what a currency is for that the shop does not sell by itself.</summary>
    private static void Explain(int itemId) => FloatingTip.Show($"{Tip.ItemName(itemId)}\n{Tip.Text(Tables.ItemData[itemId].detailTip)}");
}
