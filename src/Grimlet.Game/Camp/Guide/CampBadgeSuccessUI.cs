/*
 * Fills the window from the badge of the guide step that is passed to Init, and hands control back
 * to that step through BrageClose once the window has closed.
 */
namespace Grimlet.Game;

/// <summary>Presents the badge of a guide step, which goes on when this closes.</summary>
public sealed class CampBadgeSuccessUI : BaseUi
{
    [Bind] private Image m_BrageIcon = null!;
    [Bind] private Text m_BrageDes = null!, m_Detail = null!, m_CoinDes = null!;
    [Bind] private Button m_CloseBtn = null!;

    private CampNewGuidBase? m_CampNewGuidBase;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_CampNewGuidBase = arg as CampNewGuidBase;
        // Without a step the lookup uses id 0; when no badge is found, the labels stay as they
        // are.
        if (Tables.CampBadgeConfig.Get(m_CampNewGuidBase?.GetCampStepItem().brageId ?? 0) is not { } badge)
            return;

        m_BrageIcon.SetSprite(badge.activeIcon);
        m_BrageDes.Value = Tip.Text(badge.title);
        m_Detail.Value = Tip.Text(badge.detail);
        m_CoinDes.Value = Tip.Text(badge.coindes, badge.coinInc);
    }

    public override void TouchClose()
    {
        // The step is taken out of the field first, so a second close cannot move the guide on
        // again.
        var step = m_CampNewGuidBase.OrNull();
        m_CampNewGuidBase = null;
        base.TouchClose();
        step?.BrageClose();
    }

    protected override void InitOnceInfo() => m_CloseBtn.OnClick(TouchClose);
}
