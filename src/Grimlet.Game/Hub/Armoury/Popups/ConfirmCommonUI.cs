/*
 * Ask opens the panel first, because the popup that takes the text and the action can be fetched
 * only once it is open; if none is found, neither is set and the action does not run.
 */
namespace Grimlet.Game;

/// <summary>Any yes-or-no question.</summary>
public sealed class ConfirmCommonUI : ActionConfirmation
{
    [Bind] private Text m_confirmtxt = null!;

    public static void Ask(int tipId, Action onConfirm, params object[] args)
    {
        Panels.OpenPanel(Wndid.ConfirmCommonUI);
        var question = Panels.GetOpenPanelCompent<ConfirmCommonUI>(Wndid.ConfirmCommonUI);
        question?.SetConfirmtxt(tipId, args);
        question?.SetOnConfirm(onConfirm);
    }

    public void SetConfirmtxt(int tipsId, params object[] args) => m_confirmtxt.Value = Tip.Text(tipsId, args);

    public void SetOnConfirm(Action onConfirm) => SetConfirmAction(onConfirm);
}
