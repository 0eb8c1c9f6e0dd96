namespace Grimlet.Game;

// What opens by itself: one after another, and never over anything that waits for an answer.
public sealed partial class UiMgr
{
    /// <summary>Within this long after a touch the next may follow, from a player who taps an upgrade on and on.</summary>
    private const float TappingSeconds = 0.6f;

    private readonly List<Turn> m_Turns = [];
    private float m_SinceTouch;

    /// <summary>The popup that was opened last.</summary>
    public BaseUi? TopPopup => m_CurPanels.FindLast(static panel => panel.GetUiInfo() is { UILevel: UIInfo.PopupLevel });

    /// <summary>
    /// Opens a popup that no tap has asked for, as soon as nothing else claims the player, not even a tip or a reward on its way to the bar.
    /// Since that can take a while or never come, the action itself looks whether the popup is still due, and records that it was shown.
    /// </summary>
    /// <param name="open">What opens it. Asking for the same again while it waits changes nothing.</param>
    /// <param name="over">
    /// The panel that it belongs to. It is dropped when that closes, which asks again when it next opens. Without one it waits for any page
    /// of the hub, if need be until after the next fight.
    /// </param>
    /// <param name="afterTapping">Whether it comes up amid upgrades, where the next tap would close it unseen.</param>
    public void InTurn(Action open, BaseUi? over = null, bool afterTapping = false)
    {
        var turn = new Turn(open, over, afterTapping);
        if (!m_Turns.Contains(turn))
            m_Turns.Add(turn);
    }

    /// <summary>Gives whoever waits their turn, once a frame.</summary>
    public void Update()
    {
        m_SinceTouch = Input.PointerHeld ? 0f : m_SinceTouch + Time.UnscaledDelta;
        if (m_Turns.Count == 0)
            return;

        m_Turns.RemoveAll(static turn => turn.Over is { IsOpen: false });
        while (m_Turns.Find(MayOpen) is { } next)
        {
            m_Turns.Remove(next);
            Log.Guard(next.Open);
        }
    }

    private bool MayOpen(Turn turn)
    {
        if (turn.AfterTapping && m_SinceTouch < TappingSeconds)
            return false;

        return turn.Over is { } over && over == TopPopup
            ? !Global.gApp.gGameCtrl.GetHasGlobalTouchMask()
            : Global.gApp.CheckCanOpenAutoUI() && !Global.gApp.gGameCtrl.GameTipsMgr.IsShowing
                && GetOpenPanelCompent<RewardEffectUi>(Wndid.RewardEffectUi) is not { IsAnyFlying: true };
    }

    private sealed record Turn(Action Open, BaseUi? Over, bool AfterTapping);
}
