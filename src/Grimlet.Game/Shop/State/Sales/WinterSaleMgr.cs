namespace Grimlet.Game;

/// <summary>The winter sale: two weapons in the store, a free trial of both, and a daily reminder.</summary>
public sealed class WinterSaleMgr : BaseDataMgr<WinterSaleDTO>
{
    public const string s_SaveFileName = "wintersaledata";
    public const string TrialWeaponName = "weapon_winterwyvern";
    public const string TrialSceondWeaponName = "weapon_snowleopard";
    public const int weapon_winterwyvern = 1018;
    public const int weapon_snowleopard = 2013;

    private const int TrialCooldownDays = 2;

    public WinterSaleMgr() => OnInit();

    /// <summary>1 once the sale has opened by itself today.</summary>
    public int FirstLanding
    {
        get => m_Data.m_FirstLanding;
        set
        {
            m_Data.m_FirstLanding = value;
            SaveData();
        }
    }

    /// <summary>Whether there is a weapon in the sale that the player does not own yet.</summary>
    public bool HasStock => !(WhetherHaveWeapon(TrialWeaponName) && WhetherHaveWeapon(TrialSceondWeaponName));

    public override void OnInit()
    {
        Init(s_SaveFileName);
        m_Data ??= new WinterSaleDTO();
    }

    public void AfterInit() => WhetherTheCD();

    /// <summary>Whether the trial is cooling down. The first check of each new day counts one day off and answers false.</summary>
    public bool WhetherTheCD()
    {
        if (m_Data.m_WhetherTheCD < 1)
            return false;

        if (!Today.HasTurnedSince(m_Data.m_CDTime))
            return true;

        SetCooldown(m_Data.m_WhetherTheCD - 1);
        return false;
    }

    /// <summary>Lends both weapons for the next fight and starts the cooldown.</summary>
    public void SetCD()
    {
        Weapons.SetTrialWeapon(TrialWeaponName);
        Weapons.SetTrialSecondWeapon(TrialSceondWeaponName);
        SetCooldown(TrialCooldownDays);
    }

    public bool IsWeaponTrial() => Weapons.GetTrialWeapon() == TrialWeaponName;

    public bool WhetherHaveWeapon(string weaponname) => Weapons.GetWeaponOpenState(weaponname) > WeaponStateConstVal.NONE;

    /// <summary>Records a weapon delivered by the store, if it is one of the sale's.</summary>
    public void BuyWeapon(int weaponID)
    {
        if (weaponID is weapon_winterwyvern or weapon_snowleopard && !m_Data.weaponIds.Contains(weaponID))
        {
            m_Data.weaponIds.Add(weaponID);
            SaveData();
        }
    }

    /// <summary>Whether both weapons were bought in the store.</summary>
    public bool WhetherHaveAllWeapon() => m_Data.weaponIds.Contains(weapon_winterwyvern) && m_Data.weaponIds.Contains(weapon_snowleopard);

    /// <summary>Whether the entry shows its dot. The first check of a day also lets the sale open by itself again.</summary>
    public bool WhetherTheShowRed()
    {
        if (!HasStock)
            return false;

        if (Today.HasTurnedSince(m_Data.m_RedTime))
        {
            m_Data.m_RedTime = NowMills;
            m_Data.m_ShowRed = 0;
            FirstLanding = 0;
        }

        return m_Data.m_ShowRed != 1;
    }

    public void CancelRed()
    {
        m_Data.m_ShowRed = 1;
        SaveData();
    }

    private void SetCooldown(int days)
    {
        m_Data.m_WhetherTheCD = days;
        m_Data.m_CDTime = NowMills;
        SaveData();
    }
}
