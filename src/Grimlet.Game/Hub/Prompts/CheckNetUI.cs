/*
 * Shows what is wrong with the clock and judges it again on every update. Init takes the callback
 * and the first verdict from the argument; OnUpdate closes the panel and runs the callback once
 * the verdict is RIGHT. The retry button only requests the server's time and closes nothing
 * itself.
 */
namespace Grimlet.Game;

/// <summary>Holds the start until the device's clock agrees with the server's. Its argument is a <see cref="ClockWarning"/>.</summary>
public sealed class CheckNetUI : BaseUi
{
    private const int TipNoNetwork = 4198;
    private const int TipClockChanged = 4201;

    [Bind] private Text m_Tips = null!;
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!;

    private Action? m_RightAction;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // An argument of another type leaves no callback and shows the no-network tip.
        var warning = arg as ClockWarning;
        m_RightAction = warning?.RightAction;
        UIFresh(warning?.Verdict);
        m_Btn1.OnClick(World.Quit);
        m_Btn2.OnClick(OnRetry);
    }

    protected override void OnUpdate()
    {
        string verdict = DateTimeUtil.CheckWebTime(DateTimeUtil.m_WebDateTime);
        UIFresh(verdict);
        // Checking IsOpen keeps the callback from running for a panel that is already closed.
        if (verdict != CheckNetTypeConstVal.RIGHT || !IsOpen)
            return;

        TouchClose();
        m_RightAction?.Invoke();
    }

    private void UIFresh(string? verdict) => m_Tips.Tip = verdict == CheckNetTypeConstVal.CHANGE_TIME ? TipClockChanged : TipNoNetwork;

    private static void OnRetry() => MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.GetServerTime);
}
