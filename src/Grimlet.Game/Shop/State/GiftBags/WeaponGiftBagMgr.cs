using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>
/// Offers a main weapon the chip bag of its quality step, for a limited time, when its level reaches that step's cap; and reminds the
/// player of such a bag at most once a day, at login or after a lost fight.
/// </summary>
public sealed class WeaponGiftBagMgr : BaseDataMgr<WeaponGiftBgDTO>
{
    private const string SaveFileName = "weapongift";
    private const int NoFight = -1;
    private const int FightLost = 0;

    /// <summary>The weapon whose offer was opened last: the one that a bought bag was meant for.</summary>
    private string? m_ShownWeapon;

    public WeaponGiftBagMgr() => OnInit();

    /// <summary>How the last fight ended (0 lost, 1 won, 2 left); -1 when that has been dealt with.</summary>
    public int FightResult { get; set; } = NoFight;

    public int TodayOpen { get => m_Data.TodayOpen; set => Store(ref m_Data.TodayOpen, value); }

    public double LastLogin { get => m_Data.LastLogin; set => Store(ref m_Data.LastLogin, value); }

    public double LastFail { get => m_Data.LastFail; set => Store(ref m_Data.LastFail, value); }

    /// <summary>The bag of each quality step; a value below 1 means none.</summary>
    private static int[] Bags => GeneralSetting.Ints(WEAPON_GIFT_BAG);

    private static IEnumerable<string> OwnedWeapons =>
        Tables.ItemTypeMapData[ItemTypeConstVal.BASE_MAIN_WEAPON].Where(Weapons.GetWeaponOpenState).Select(weapon => weapon.name);

    public override void OnInit()
    {
        Init(SaveFileName);
        m_Data ??= new WeaponGiftBgDTO();
    }

    public void AfterInit() => CheckWeaponBagGiftState();

    public WeaponGiftBagItemDTO GetWeaponGiftBagItemDTO(string weaponName) => m_Data.GetGiftBagItemDTO(weaponName);

    /// <summary>The bag on offer for a weapon, or -1.</summary>
    public int GetGiftBageId(string wpnName) => GetWeaponGiftBagItemDTO(wpnName).GetAvailableGiftId();

    /// <summary>Milliseconds left on a weapon's offer, or -1.</summary>
    public double GetLeftTime(string wpnName) => m_Data.GetLeftTime(wpnName);

    /// <summary>How many weapons have a bag on offer.</summary>
    public int GetCurGiftCount() => m_Data.WeaponMap.Values.Count(offers => offers.GetAvailableGiftId() > 0);

    /// <summary>Delivers a bought bag and ends its offer, whether or not the popup is still open.</summary>
    public void BuyGiftBageId(int giftId)
    {
        if (FindWeaponOffered(giftId) is { } weapon)
            SetGiftBuy(weapon, giftId);

        Inventory.AddItem(new ItemDTO(giftId, 1, BehaviorTypeConstVal.OPT_BUY_WPNBAG));
        Events.Broadcast(MsgIds.BuyWpnChipBag, giftId);
    }

    public void SetGiftBuy(string wpnName, int giftId)
    {
        m_Data.SetState(wpnName, giftId, WeaponGiftBagState.HaveBought);
        SaveData();
    }

    /// <summary>Ends the offers that have run out, and offers its bag to every capped weapon that never had it.</summary>
    public void CheckWeaponBagGiftState()
    {
        bool changed = false;
        foreach (var offers in m_Data.WeaponMap.Values)
            changed |= offers.CheckWpnGiftState(NowMills, WeaponGiftBagItemDTO.OfferMills);

        foreach (string weapon in OwnedWeapons)
        {
            if (BagEarnedBy(weapon) is { } bag && m_Data.GetState(weapon, bag) == WeaponGiftBagState.None)
            {
                GetWeaponGiftBagItemDTO(weapon).Offer(bag);
                changed = true;
            }
        }

        if (changed)
            SaveData();
    }

    /// <summary>After a step-up or a reset: ends the offer of a bag that has nothing more to do for the weapon.</summary>
    public void EndOutgrownOffer(string wpnName)
    {
        if (GetGiftBageId(wpnName) is not (> 0 and var bag) || bag == BagEarnedBy(wpnName))
            return;

        GetWeaponGiftBagItemDTO(wpnName).Clear();
        SaveData();
    }

    /// <summary>After a level change: starts the offer when the weapon stands at its cap, and shows it on the weapon screen.</summary>
    public void CheckOpenGiftUi(string wpnName)
    {
        if (BagEarnedBy(wpnName) is not { } bag)
            return;

        ReplaceOffer(wpnName, bag);

        // While levels are being handed to another weapon, the screen opens the offer itself after its animation.
        if (Panels.CheckPanelExit(Wndid.WeaponPanel) && Weapons.GetData().endWeapon is null)
            OpenWpnGiftBg(wpnName);
    }

    public void CheckOpenGiftUI4Fail()
    {
        if (FightResult != FightLost)
            return;

        FightResult = NoFight;
        if (IsReminderDue(LastFail, GEM_GIFT_FAIL_CD) && Remind(EquippedOrBestWeapon(), WeaponGiftOffer.TipFailReminder))
            LastFail = NowMills;
    }

    public void CheckOpenGiftUI4Login()
    {
        if (IsReminderDue(LastLogin, GEM_GIFT_LOGIN_CD) && Remind(BestWeapon(), WeaponGiftOffer.TipLoginReminder))
            LastLogin = NowMills;
    }

    /// <summary>Shows a weapon's running offer on the weapon screen, in its turn.</summary>
    public void OpenWpnGiftBg(string? wpnName) =>
        Panels.InTurn(() => OpenWpnGiftBgForce(wpnName), over: Panels.GetPanelCompent(Wndid.WeaponPanel), afterTapping: true);

    public void OpenWpnGiftBgForce(string? wpnName) => Show(wpnName, WeaponGiftOffer.TipLevelCap);

    /// <summary>The bag of a weapon's step, when the weapon has reached that step's level cap.</summary>
    private static int? BagEarnedBy(string weapon)
    {
        int step = Weapons.GetWeaponStep(weapon);
        bool earned = Bags.ElementAtOrDefault(step) > 0 && Weapons.GetWeaponLevel(weapon) >= Weapons.GetCurQualityMaxLv(step);
        return earned ? Bags[step] : null;
    }

    /// <summary>The highest-level weapon that can still step up; of equals, the later one.</summary>
    private static string? BestWeapon() =>
        OwnedWeapons.Where(weapon => Weapons.GetWeaponStep(weapon) < Bags.Length - 1).OrderBy(Weapons.GetWeaponLevel).LastOrDefault();

    private static string? EquippedOrBestWeapon()
    {
        string equipped = Weapons.GetData().curMainWeapon;
        return Weapons.GetWeaponStep(equipped) == Bags.Length - 1 ? BestWeapon() : equipped;
    }

    private bool IsReminderDue(double lastShown, string cooldownSetting) =>
        TodayOpen < 1
        && Passes.GetPassSerial() > GeneralSetting.Int(GEM_GIFT_CD_PASS)
        && NowMills - lastShown > GeneralSetting.Double(cooldownSetting) * DateTimeUtil.m_Day_Mills;

    private bool Remind(string? weapon, int tipId)
    {
        if (weapon is null || BagEarnedBy(weapon) is not { } bag || m_Data.GetState(weapon, bag) == WeaponGiftBagState.CountDown)
            return false;

        ReplaceOffer(weapon, bag);
        TodayOpen = 1;
        Show(weapon, tipId);
        return true;
    }

    private void ReplaceOffer(string weapon, int bag)
    {
        var offers = GetWeaponGiftBagItemDTO(weapon);
        offers.Clear();
        offers.Offer(bag);
        SaveData();
    }

    private void Show(string? weapon, int tipId)
    {
        if (!string.IsNullOrEmpty(weapon) && GetGiftBageId(weapon) is > 0 and var bag)
        {
            m_ShownWeapon = weapon;
            Panels.OpenPanel(Wndid.WeaponGiftBagUI, new WeaponGiftOffer(weapon, bag, tipId));
        }
    }

    /// <summary>A product names only the bag, and several weapons can have the same one on offer.</summary>
    private string? FindWeaponOffered(int giftId)
    {
        var offered = m_Data.WeaponMap.Keys.Where(weapon => m_Data.GetState(weapon, giftId) == WeaponGiftBagState.CountDown);
        bool wasShown = m_ShownWeapon is not null && m_Data.GetState(m_ShownWeapon, giftId) != WeaponGiftBagState.None;
        return wasShown ? m_ShownWeapon : offered.FirstOrDefault();
    }
}
