/*
 * Carries a supply box from the tap to the closing of its popup, while subclasses provide the
 * contents, the picture of the open box and the action behind the video button. Claim locks the
 * buttons, waits for a video if one is asked for, and hands over to ReceiveAward, which grants the
 * items and starts the shake. CompleteOpen then sends the items flying and closes the popup after
 * a delay. Between grant and flight the items wait in m_NotYetFlown, and Release launches any that
 * are still there.
 */
namespace Grimlet.Game;

/// <summary>A supply box that is claimed once: it grants, shakes, bursts open and closes its popup.</summary>
public abstract class AirDropPopup : HubPopup
{
    private const float ShakeSeconds = 0.6f;

    private static readonly Vector3 s_aboveBox = new(0f, 1.5f, 0f);

    [Bind] private Node m_airdropicon_close = null!;
    [Bind] private UiGroup m_Buttons = null!;
    [Bind] private Button m_Btn2 = null!, m_Btn = null!;

    private List<ItemDTO> m_NotYetFlown = [];
    private bool m_Claiming;

    protected static FallBox_dataItem Box => Tables.FallBoxDataConfig[Managers.GetBaseAttrMgr().GetLevel()];

    /// <summary>The picture of the open box.</summary>
    protected abstract Node OpenIcon { get; }

    public void OnClickClokse() => TouchClose();

    public override void Release()
    {
        // A popup released in the middle of the shake still launches its flights, so each
        // HoldCounter is met by a Launch.
        LaunchFlights();
        base.Release();
    }

    protected override void InitOnceInfo()
    {
        m_Btn2.OnClick(OnClickAdOpen);
        m_Btn.OnClick(OnClickClokse);
    }

    protected abstract void OnClickAdOpen();

    /// <summary>
    /// Claims the box, after a video if a place for one is given. Nothing happens while another claim is under way or done.
    /// </summary>
    protected void Claim(List<ItemDTO> contents, AdShowSceneType? video = null)
    {
        if (m_Claiming)
            return;

        SetClaiming(true);
        if (video is not { } place)
        {
            ReceiveAward(contents);
            return;
        }

        AdManagerMediator.ShowRewardVedio(watched =>
        {
            if (watched)
                ReceiveAward(contents);
            else
                SetClaiming(false);
        }, place);
    }

    private void SetClaiming(bool claiming)
    {
        m_Claiming = claiming;
        foreach (var button in Node.GetAllInChildren<Button>())
            button.Interactable = !claiming;
    }

    private void ReceiveAward(List<ItemDTO> contents)
    {
        Misc.FreshOnLineTime();
        // The video's callback can come after the popup has closed; the items are then granted
        // with no counter held and no animation.
        if (!IsOpen)
        {
            Inventory.AddItem(contents);
            return;
        }

        m_NotYetFlown = contents;
        contents.ForEach(item => RewardFlight.HoldCounter(item.itemId));
        Inventory.AddItem(contents);
        UiTools.Rattle(m_airdropicon_close, ShakeSeconds).Then(CompleteOpen);
    }

    private void CompleteOpen()
    {
        LaunchFlights();
        m_Buttons.Alpha = 0f;
        m_airdropicon_close.Active = false;
        OpenIcon.Active = true;
        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Coin_Box);
        After(GeneralSetting.Float(GeneralConfigConstVal.OPEN_BOX_DELAY_SECOND), TouchClose);
    }

    private void LaunchFlights()
    {
        m_NotYetFlown.ForEach(item => RewardFlight.Launch(item.itemId, item.num, m_airdropicon_close.Position + s_aboveBox));
        // Emptying the list keeps Release from launching the same items again after CompleteOpen.
        m_NotYetFlown = [];
    }
}
