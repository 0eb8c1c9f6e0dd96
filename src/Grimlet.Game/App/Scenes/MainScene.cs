/*
 * Keeps the hub's timers and sets up its panels; GameCtrl installs and initialises the scene
 * through ChangeCtrl before it calls CacheAndOpenUI.
 */
namespace Grimlet.Game;

/// <summary>The hub, where everything but the camp's ground is a panel.</summary>
public sealed class MainScene : BaseScene
{
    private readonly TimerMgr m_TimerMgr = new();

    /// <summary>
    /// The frame time arrives unscaled, so a held pause, which sets TimeScale to 0, turns a 0.016 s
    /// frame into a step of 0.
    /// </summary>
    public override void Update(float dt) => m_TimerMgr.Update(dt * TimeScale);

    public override TimerMgr GetTimerMgr() => m_TimerMgr;

    public override void OnDestroy() => m_TimerMgr.Destroy();

    public void CacheAndOpenUI(bool fromLogo)
    {
        // After a launch, LogoUi_Logic.EnterGame opens the common and reward panels and logs the
        // hub click, so returning early avoids doing either twice.
        if (fromLogo)
        {
            Panels.CachePanel(Wndid.MainPanel);
            Panels.LastingPanel(Wndid.CommonPanel);
            Panels.LastingPanel(Wndid.RewardEffectUi);
            Panels.OpenPanel(Wndid.LogoPanel);
            return;
        }

        Panels.ClossAllPanel(false);
        foreach (string page in (string[])[Wndid.WeaponPanel, Wndid.CampsiteUI, Wndid.SkillUI, Wndid.ShopPanel, Wndid.MainPanel])
            Panels.CachePanel(page);
        foreach (string lasting in (string[])[Wndid.CommonPanel, Wndid.RewardEffectUi])
        {
            Panels.LastingPanel(lasting);
            Panels.OpenPanel(lasting);
        }
        ReportLogUtil.instance.SendClickLog(ClickEnum.BOTTOM_MAIN);
    }
}
