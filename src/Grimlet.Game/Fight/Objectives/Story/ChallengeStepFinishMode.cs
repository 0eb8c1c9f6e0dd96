namespace Grimlet.Game;

/// <summary>A checkpoint of the daily challenge: it pays the step's reward and saves the run.</summary>
public sealed class ChallengeStepFinishMode : PopupMode
{
    /// <summary>The draws and the Drop row of the reward.</summary>
    [Tunable] public int FirstDropTimes, FirstBoxId;

    /// <summary>The same, if a fury monster died in this step.</summary>
    [Tunable] public int SecondDropTimes, SecondBoxId;

    protected override string PanelName => Wndid.ChallengeStepFinishModeUI;

    private static ChallengeFightScene? Challenge => Scene as ChallengeFightScene;

    protected override void OnOpened()
    {
        bool killedFury = Challenge?.GetDeadthFuryMonsterId() >= 1;
        Challenge?.SetDeadthFuryMonsterId(-1);
        if (Panels.GetPanelCompent<ChallengeStepFinishModeUI>(PanelName) is not { } panel)
            return;

        panel.GenerateFinishInfo(EndTask, killedFury ? SecondDropTimes : FirstDropTimes, killedFury ? SecondBoxId : FirstBoxId);
    }

    protected override void OnEnded() => Challenge?.DelayRecordBreakInfo();
}
