namespace Grimlet.Game;

// Weapons lent for one fight: trials, and the free second weapon after a loss.
public partial class WeaponMgr
{
    private const int FreeWeaponDrawMax = 10000;

    private static int FreeOfferInterval => GeneralSetting.Int(GeneralConfigConstVal.WEAPON_SECTRYDURTIME);

    private static double CampTime => Camp.GetCampCurTime();

    /// <summary>A vehicle pass does not use up a trial, since the hero carries no weapon in it.</summary>
    private static bool InVehiclePass => Global.gApp.CurScene?.GetPassData()?.passType == PassTypeConstVal.Vehicle;

    private static int LentWeaponLevel => Tables.GunSubDataConfig.items[^1].level;

    private bool SecondWeaponIsLent => !string.IsNullOrEmpty(m_Data.FreeSecondWpnName);

    public string GetTrialWeapon() => m_Data.m_TrialWeaponName;

    public string GetTrialSecondWeapon() => m_Data.m_TrialSecondWeaponName;

    public void SetTrialWeapon(string trialWeaponName) => SaveIfChanged(ref m_Data.m_TrialWeaponName, trialWeaponName);

    public void SetTrialSecondWeapon(string trialSecondWeaponName) =>
        SaveIfChanged(ref m_Data.m_TrialSecondWeaponName, trialSecondWeaponName);

    public void ClearTrialWeapon()
    {
        if (!InVehiclePass)
            SetTrialWeapon("");
    }

    public void ClearTrialSecondWeapon()
    {
        if (!InVehiclePass)
            SetTrialSecondWeapon("");
    }

    /// <summary>The hero skin that goes with a gun (the equipped one by default), if it has one.</summary>
    public ItemItem? GetSpecialGun(string? weapon = null)
    {
        string name = string.IsNullOrEmpty(weapon) ? m_Data.curMainWeapon : weapon;
        return CatalogueOf(ItemTypeConstVal.SPECIAlGUNSKIN).Find(skin => skin.gamename == name);
    }

    public ItemItem? GetSpecialGunAndIsTrial(out bool isTrialWeapon)
    {
        isTrialWeapon = !string.IsNullOrEmpty(m_Data.m_TrialWeaponName);
        return GetSpecialGun(m_Data.m_TrialWeaponName);
    }

    /// <summary>Offers a free second weapon after a lost fight; each loss is looked at once.</summary>
    public bool ShowSecondWpnFreePlayUI()
    {
        if (Passes.GetCufFightResult() >= 1)
            return false;

        Passes.ResetFightResult();
        if (!IsGoodMomentToOffer() || SecondWeaponIsLent || CampTime <= m_Data.FreeSecondWpnTime + FreeOfferInterval)
            return false;

        m_Data.FreeSecondWpnTime = CampTime;
        GenerateFreeSecondWpn();
        if (SecondWeaponIsLent)
            Panels.OpenPanel(Wndid.WeaponSecTryUse);
        return true;
    }

    /// <summary>Draws a second weapon to lend in its super form, for a player who has raised none yet.</summary>
    public void GenerateFreeSecondWpn()
    {
        if (CatalogueOf(ItemTypeConstVal.SUB_WEAPON).Exists(weapon => GetSecondWeaponStep(weapon) == SuperStep))
            return;

        int roll = Rng.Range(0, FreeWeaponDrawMax + 1);
        foreach (int[] candidate in GeneralSetting.Ints(GeneralConfigConstVal.WEAPON_SECRANDWEIGHT).Chunk(2))
        {
            roll -= candidate[1];
            if (roll > 0 || Tables.ItemData.Get(candidate[0]) is not { } weapon)
                continue;

            m_Data.FreeSecondWpnName = weapon.name;
            m_Data.FreeSecondQuality = SuperStep;
            return;
        }
    }

    /// <summary>The answer to the free offer. After a refusal the next loss may offer again at once.</summary>
    public void SetConfirmUseFreeWpn(bool confirm)
    {
        if (!confirm)
        {
            m_Data.FreeSecondWpnName = "";
            m_Data.FreeSecondWpnTime = CampTime - 2 * FreeOfferInterval;
        }

        SaveData();
    }

    /// <summary>Lends a second weapon in its plain form.</summary>
    public void SetConfirmUseFreeWpn(string secondWnp)
    {
        m_Data.FreeSecondWpnName = secondWnp;
        m_Data.FreeSecondQuality = 0;
        SaveData();
    }

    public void ClearFreeSecondWpn()
    {
        if (SecondWeaponIsLent)
            SetConfirmUseFreeWpn("");
    }

    public string GetFreeSecondWpnName() => m_Data.FreeSecondWpnName;

    public bool ShowTrySecondWonBtn() => !SecondWeaponIsLent;

    /// <summary>
    /// Whether a second weapon can be lent, and would be better than the player's own: it comes at the top level, but in its plain form.
    /// </summary>
    public bool CanBorrow(string weapon) =>
        !SecondWeaponIsLent && GetWeaponLevel(weapon) < LentWeaponLevel && GetSecondWeaponStep(weapon) < SuperStep;

    public string GetCurFightSubWeapon() => SecondWeaponIsLent ? m_Data.FreeSecondWpnName : m_Data.curSubWeapon;

    /// <summary>A lent second weapon fights at the top level.</summary>
    public int GetFightSecondWpnLv(string weaponName) =>
        weaponName == m_Data.FreeSecondWpnName ? LentWeaponLevel : GetWeaponLevel(weaponName);

    public int GetFightSecondWeaponStep(string weaponName) =>
        weaponName == m_Data.FreeSecondWpnName ? m_Data.FreeSecondQuality : GetWeaponStepMinZero(weaponName);

    private static bool IsGoodMomentToOffer()
    {
        var campGuide = Managers.GetCampGuidMgr();
        return campGuide.GetStepFinished(CampNpcBehaviorMgr.DrstrangeGuidStep)
            && !Panels.CheckPanelExit(Wndid.WeaponSecTryUse)
            && Global.gApp.CheckCanOpenAutoUI()
            && campGuide.GetCurGuidStep() < 0;
    }
}
