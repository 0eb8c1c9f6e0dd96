namespace Grimlet.Game;

/// <summary>
/// Lends the lottery's gun, in its super form, for the fight that is about to start. Its argument starts that fight, after either answer;
/// a tap beside it and the back key give none, and so call the fight off.
/// </summary>
public sealed class NewGunTrial : BaseUi
{
    [Bind] private Button m_BgBtn = null!, m_ConfirmBtn = null!, m_GiveUpBtn = null!;
    [Bind] private Image m_Picture = null!;
    [Bind] private Text m_GunName = null!;

    private Action? m_ClickCallBack;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_ClickCallBack = arg as Action;
    }

    protected override void InitOnceInfo()
    {
        m_BgBtn.OnClick(TouchClose);
        m_GiveUpBtn.OnClick(StartFight);
        m_ConfirmBtn.OnClick(OnConfirm);
        if (Tables.GetItemDataByName(Managers.GetLotteryMgr().GetWeaponTrial()) is not { } gun)
            return;

        m_Picture.SetSprite(WeaponLook.Picture(gun, super: true));
        m_GunName.Tip = gun.sourceLanguage;
    }

    private void OnConfirm()
    {
        Managers.GetLotteryMgr().UpdateWeaponTrialData();
        Weapons.SetTrialWeapon(Managers.GetLotteryMgr().GetWeaponTrial());
        StartFight();
    }

    private void StartFight()
    {
        TouchClose();
        m_ClickCallBack?.Invoke();
    }
}
