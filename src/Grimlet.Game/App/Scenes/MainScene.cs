namespace Grimlet.Game;

/// <summary>The hub, where everything but the camp's ground is a panel.</summary>
public sealed class MainScene : BaseScene
{
    private readonly TimerMgr m_TimerMgr = new();

    public override void Update(float dt) => m_TimerMgr.Update(dt * TimeScale);

    public override TimerMgr GetTimerMgr() => m_TimerMgr;

    public override void OnDestroy() => m_TimerMgr.Destroy();

    public void CacheAndOpenUI(bool fromLogo)
    {
        var ui = Global.gApp.gUiMgr;
        if (fromLogo)
        {
            ui.CachePanel(Wndid.MainPanel);
            ui.LastingPanel(Wndid.CommonPanel);
            ui.LastingPanel(Wndid.RewardEffectUi);
            ui.OpenPanel(Wndid.LogoPanel);
            return;
        }

        ui.ClossAllPanel(false);
        foreach (string page in (string[])[Wndid.WeaponPanel, Wndid.CampsiteUI, Wndid.SkillUI, Wndid.ShopPanel, Wndid.MainPanel])
            ui.CachePanel(page);
        foreach (string lasting in (string[])[Wndid.CommonPanel, Wndid.RewardEffectUi])
        {
            ui.LastingPanel(lasting);
            ui.OpenPanel(lasting);
        }
        ReportLogUtil.instance.SendClickLog(ClickEnum.BOTTOM_MAIN);
    }
}
