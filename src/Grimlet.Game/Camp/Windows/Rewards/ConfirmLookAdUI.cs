/*
 * Offers camp drops for a video and passes the outcome to the camp panel.
 */
namespace Grimlet.Game;

/// <summary>The billboard's offer: gifts for a video.</summary>
public sealed class ConfirmLookAdUI : BaseUi
{
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!;
    [Bind] private Text m_num = null!;

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(TouchClose);
        m_Btn2.OnClick(OnConfirm);
        m_num.Value = $"×{Managers.GetCampResDropMgr().DropsPerVideo}";
    }

    private void OnConfirm()
    {
        // The panel is looked up when the result arrives, so this popup may close at once; with no
        // panel then, the result is dropped.
        AdManagerMediator.ShowRewardVedio(watched => ICampPanel.Current?.CompleteAds(watched), AdShowSceneType.CAMP_GET_HEART);
        TouchClose();
    }
}
