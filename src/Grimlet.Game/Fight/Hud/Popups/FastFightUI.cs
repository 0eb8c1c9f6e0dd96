namespace Grimlet.Game;

/// <summary>Offers the fight's speed-up for the rest of the day for a video.</summary>
public sealed class FastFightUI : PausingPanel
{
    [Bind] private Button m_BtnC = null!, m_Btn2 = null!;

    protected override void InitOnceInfo()
    {
        m_Btn2.OnClick(() => AdManagerMediator.ShowRewardVedio(CompleteAd, AdShowSceneType.TodayFastFight));
        m_BtnC.OnClick(TouchClose);
    }

    /// <summary>Only the level is stored: the fight takes its speed when the last pause is given back.</summary>
    private void CompleteAd(bool res)
    {
        if (!res)
            return;

        int fastest = GeneralSetting.Floats(GeneralConfigConstVal.REAL_FAST_LV).Length - 1;
        Misc.CurFastLv = fastest;
        Misc.FastToday = 1;
        Events.Broadcast(MsgIds.FastFightChange, fastest);
        TouchClose();
    }
}
