/*
 * Keeps the two challenge cards and the air drop buttons in step with the managers behind them.
 * FreshModes sets locks, red marks and texts, both on a full refresh and each second from Tick, so
 * the countdown moves and a card can vanish while the page is open. The click handlers ask the
 * managers again and float the same locked text that the card shows. The air drop is redrawn with
 * the full refresh.
 */
namespace Grimlet.Game;

// The cards of the two challenge modes, and the air drop.
public sealed partial class MainUi
{
    private const int TipClearLevelToUnlock = 3022;
    private const int TipEndsIn = 10741;

    [Bind] private Button DayFightBtn = null!, LimitFightBtn = null!, OlcoinBtn = null!, OlItemBtn = null!;
    [Bind] private Node DayFighLockimg = null!, DayFightRedBg = null!, LimitFightLockimg = null!, LimitFightRedBg = null!, Olcoinbg = null!;
    [Bind] private Text numberDes = null!, TimelimitDes = null!;

    private static string DayFightLockedText =>
        PassSerials.OfNormalLine(TipClearLevelToUnlock, PassSerials.Before(GeneralSetting.Int(GeneralConfigConstVal.DAYFIGHT_OPENPASS)));

    private static string LimitFightLockedText => PassSerials.OfNormalLine(TipClearLevelToUnlock, PassSerials.Before(Evil.LimitFightOpenPass));

    private static void OnClickEnterChallengePass()
    {
        if (Passes.GetChallengePassOpened())
            Panels.OpenPanel(Wndid.ChallengeEntranceUI);
        else
            FloatingTip.Show(DayFightLockedText);
    }

    private void OnClickLimitFightBtn()
    {
        if (!Evil.IsFunctionOpened())
        {
            FloatingTip.Show(LimitFightLockedText);
            return;
        }

        // Hidden here by hand, because FreshModes sets it again only at the next tick or refresh.
        LimitFightRedBg.Active = false;
        Evil.GetData().m_RedPromptTime = NowMills;
        Evil.SaveData();
        Panels.OpenPanel(Wndid.EvilLevelUI);
    }

    private void FreshModes()
    {
        bool dailyOpen = Passes.GetChallengePassOpened();
        DayFighLockimg.Active = !dailyOpen;
        // Marked only while a pass may be entered and today's result is still zero or less.
        DayFightRedBg.Active = Passes.CanEnterChallengePass() && Passes.GetTodayChallengeResult() <= 0;
        numberDes.Value = dailyOpen ? Passes.GetAllChallengeTotalTimes() : DayFightLockedText;

        // A round can end while the game is running.
        Evil.CheckPlayStage(0);
        // With no stage the card is hidden, and its other parts keep their last state because
        // nothing below runs.
        LimitFightBtn.Node.Active = Evil.GetActivityStage(NowMills) != EvilOriginMgr.NoStage;
        if (!LimitFightBtn.Node.Active)
            return;

        bool eventOpen = Evil.IsFunctionOpened();
        LimitFightLockimg.Active = !eventOpen;
        LimitFightRedBg.Active = eventOpen && Evil.IsFunctionRed();
        TimelimitDes.Value = eventOpen
            ? Tip.Text(TipEndsIn, Tables.GetTimeLongInCurLanguageOut(Evil.GetActivityEndTime(NowMills) - NowMills))
            : LimitFightLockedText;
    }

    private void FlushOnlineCoinState()
    {
        // One value picks the button: GoldFallBox shows the coin one, anything above it the item
        // one. The background shows for any value but NoFallBox.
        int drop = Misc.HaveFallBox();
        Olcoinbg.Active = drop != MiscMgr.NoFallBox;
        OlcoinBtn.Node.Active = drop == MiscMgr.GoldFallBox;
        OlItemBtn.Node.Active = drop > MiscMgr.GoldFallBox;
    }

    private void OpenAirDrop(string popup)
    {
        if (Misc.FallBoxType != MiscMgr.NoFallBox)
            Panels.OpenPanel(popup);
    }
}
