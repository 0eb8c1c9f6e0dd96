namespace Grimlet.Game;

/// <summary>The hero's weapons in one fight: the main gun, a temporary one in its place, the second weapon and a temporary third.</summary>
public sealed class FightWeaponMgr
{
    /// <summary>Ends the template name of a main gun's super form.</summary>
    public const string SuperSuffix = "_s";

    /// <summary>The step at which a lent gun fights.</summary>
    public const int TrialQuality = 5;

    private const string WeaponFolder = "Prefabs/Weapon/";
    private const string RaisedSuffix = "_1";
    private const float IdleWeaponTime = 1e8f;

    private readonly Player m_Player;
    private readonly Node m_WeaponNodeTsf;
    private readonly Gun m_OwnGun;
    private readonly Gun? m_SecondGun;
    private readonly string? m_LentGun;
    private readonly int m_UseWpnQuality;

    private Gun m_FirstGun;
    private string m_UseWeaponName;
    private bool m_FirstGunIsEnable = true;
    private float m_FirstGunTime;
    private float m_FirstGunDuration;
    private bool m_DirtyRocketGun;

    private Gun? m_CurThirdGun;
    private string m_ThirdWeaponName = "";
    private float m_ThirdRunTime;
    private float m_ThirdGunDuration;

    public FightWeaponMgr(Player player)
    {
        m_Player = player;
        m_WeaponNodeTsf = player.Figure.Child("weapon_bip_real");
        m_UseWeaponName = GetCurUseWeapon();

        bool isTrial = m_UseWeaponName != GetMainWeapon();
        m_UseWpnQuality = isTrial ? TrialQuality : Weapons.GetWeaponStep(m_UseWeaponName);
        string form = Weapons.GetFormName(m_UseWeaponName);
        m_LentGun = isTrial ? m_UseWeaponName : null;
        m_OwnGun = CreateGun(isTrial || Weapons.GetIsSuperGun(m_UseWeaponName) ? form + SuperSuffix : form);
        m_FirstGun = m_OwnGun;
        m_SecondGun = InitSecondWeapon();
    }

    /// <summary>The gun that the hero came with, be it his own or a lent one, as he holds it on a screen.</summary>
    public string ScreenModel =>
        HeroStage.GunModel(m_LentGun ?? GetMainWeapon(), m_LentGun is not null || Weapons.GetIsSuperGun(GetMainWeapon()));

    private bool IsChangingFirstWeapon => m_FirstGun != m_OwnGun;

    /// <summary>Sets the guns up, once all of the hero's managers exist.</summary>
    public void InitGun()
    {
        (m_FirstGun as MainGun)?.SetCurWpnName(GetMainWeapon());
        m_FirstGun.Init(this);
        m_SecondGun?.Init(this);
    }

    public string GetMainWeapon() => Weapons.GetCurMainWeapon();

    /// <summary>The trial weapon, which asking uses up, or else the equipped one.</summary>
    public string GetCurUseWeapon()
    {
        string trial = Weapons.GetTrialWeapon();
        if (string.IsNullOrEmpty(trial))
            return GetMainWeapon();

        Weapons.ClearTrialWeapon();
        return trial;
    }

    /// <summary>The trial second weapon, which asking uses up; empty without one.</summary>
    public string GetCurUseSceondWeapon()
    {
        string trial = Weapons.GetTrialSecondWeapon();
        if (!string.IsNullOrEmpty(trial))
            Weapons.ClearTrialSecondWeapon();
        return trial;
    }

    public int GetQuality(string wpnName) =>
        wpnName == m_UseWeaponName || wpnName == Weapons.GetFormName(m_UseWeaponName) ? m_UseWpnQuality : Weapons.GetWeaponStep(wpnName);

    public Gun GetFirstGun() => m_FirstGun;

    public Gun? GetSecondWeapon() => m_SecondGun;

    /// <summary>Whether the main gun comes with a look of its own, and so is never swapped.</summary>
    public bool SpecialSkinMainGun() => Weapons.GetSpecialGun(m_UseWeaponName) != null;

    public void SetCurMainWeaponEnabled(bool isEnabled)
    {
        m_FirstGunIsEnable = isEnabled;
        m_FirstGun.Enabled = isEnabled;
    }

    /// <summary>Puts another main gun in the hero's hands for a while.</summary>
    public void ChangeWeapon(string weaponName, float keepTime, float damageCoefficient)
    {
        if (SpecialSkinMainGun())
            return;

        m_FirstGunDuration = weaponName == m_UseWeaponName ? MathF.Max(keepTime, m_FirstGunDuration) : keepTime;
        DestroyFirstWpnToOri();
        m_OwnGun.Node.Active = false;
        m_FirstGun = CreateGun(weaponName);
        m_FirstGun.Init(this);
        m_FirstGun.SetDamageCoefficient(damageCoefficient);
        TakeUpFirstGun();
        m_FirstGunTime = 0;
        m_UseWeaponName = weaponName;
    }

    /// <summary>Takes the main gun in use out of use; a temporary one is destroyed.</summary>
    public void DestroyFirstWpnToOri()
    {
        m_FirstGun.ChangeGun(false);
        m_FirstGun.Release();
        if (!IsChangingFirstWeapon)
            return;

        m_FirstGun.Node.Active = false;
        m_FirstGun.Node.Destroy();
        m_FirstGun = m_OwnGun;
        m_UseWeaponName = GetMainWeapon();
    }

    /// <summary>Gives the hero its own main gun back.</summary>
    public void ResetFirstWeapon()
    {
        bool wasChanged = IsChangingFirstWeapon;
        m_FirstGunDuration = 0;
        DestroyFirstWpnToOri();
        if (!wasChanged)
            return;

        m_OwnGun.Node.Active = true;
        m_OwnGun.Init(this);
        TakeUpFirstGun();
    }

    /// <summary>Adds a weapon that fires beside the main gun for a while, whatever is locked.</summary>
    public void ChangeThirdWeapon(string weaponName, float keepTime, float damageCoefficient)
    {
        float duration = weaponName == m_ThirdWeaponName ? MathF.Max(keepTime, m_ThirdGunDuration) : keepTime;
        ResetThirdWeapon();
        m_CurThirdGun = CreateGun(weaponName);
        m_CurThirdGun.Init(this);
        m_CurThirdGun.SetDamageCoefficient(damageCoefficient);
        m_ThirdWeaponName = weaponName;
        m_ThirdGunDuration = duration;
        m_ThirdRunTime = 0;
    }

    public void ResetThirdWeapon()
    {
        m_CurThirdGun?.Node.Destroy();
        m_CurThirdGun = null;
        m_ThirdWeaponName = "";
    }

    /// <summary>Lends a rocket launcher for as long as the player keeps their hands off the controls.</summary>
    public void CheckIdleWeapon()
    {
        bool isIdle = !HeroUserControl.IsInputHeld;
        if (isIdle == m_DirtyRocketGun)
            return;

        m_DirtyRocketGun = isIdle;
        if (!isIdle)
        {
            ResetFirstWeapon();
            return;
        }
        m_FirstGunDuration = 0;
        Events.Broadcast(MsgIds.AddFightUICountItem, WeaponProp.MainSlot, GameConstVal.WRPG, -1f);
        ChangeWeapon(GameConstVal.WRPG, IdleWeaponTime, 1);
    }

    public void Update()
    {
        float dt = BaseScene.GetDtTime();
        m_FirstGunTime += dt;
        m_ThirdRunTime += dt;
        if (IsChangingFirstWeapon && m_FirstGunTime >= m_FirstGunDuration)
            ResetFirstWeapon();
        if (m_CurThirdGun != null && m_ThirdRunTime >= m_ThirdGunDuration)
            ResetThirdWeapon();
    }

    private Gun CreateGun(string template) => Global.gApp.gResMgr.Instantiate<Gun>(WeaponFolder + template, m_WeaponNodeTsf);

    private void TakeUpFirstGun()
    {
        m_FirstGun.ChangeGun(true);
        SetCurMainWeaponEnabled(m_FirstGunIsEnable);
    }

    private Gun? InitSecondWeapon()
    {
        if (!Global.gApp.CurScene.IsNormalHandlePass())
            return null;

        string equipped = Weapons.GetCurFightSubWeapon();
        string trial = GetCurUseSceondWeapon();
        bool isTrial = !string.IsNullOrEmpty(trial);
        string name = isTrial ? trial : equipped;
        if (string.IsNullOrEmpty(name))
            return null;

        var gun = CreateGun(isTrial || Weapons.GetFightSecondWeaponStep(name) >= 1 ? name + RaisedSuffix : name);
        if (gun.GetSecondGunType() == Gun.SecondGunType.Ride)
            m_Player.SetUpPos(gun.Node, gun.GetUpPos());
        return gun;
    }
}
