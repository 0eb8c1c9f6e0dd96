/*
 * Offers three buttons: two only close the panel, while the third logs an analytics event, calls
 * up the platform's app review and then closes the panel too.
 */
namespace Grimlet.Game;

/// <summary>Asks the player to rate the game.</summary>
public sealed class EvaluateUI : BaseUi
{
    [Bind] private Button m_BtnC = null!, m_CancelBtn = null!, m_ConfirmBtn = null!;

    protected override void InitOnceInfo()
    {
        m_BtnC.OnClick(TouchClose);
        m_CancelBtn.OnClick(TouchClose);
        m_ConfirmBtn.OnClick(OnConfim);
    }

    private void OnConfim()
    {
        ORBISAnalyticsManager.trackEvent("af_vj_rate");
        OrbisNativeUtil.Instance.pullupAppReview();
        TouchClose();
    }
}
