namespace Grimlet.Game;

/// <summary>A lost fight, with the finds that the player keeps all the same.</summary>
public sealed class FightLose : OutcomePanel
{
    /// <summary>The evil origin costs nothing to enter, and a loss there pays nothing.</summary>
    private static bool IsEvilOrigin => FightTally.Pass.passType == PassTypeConstVal.EvilChallenge;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        AddResIcon(IsEvilOrigin ? [] : FightTally.Finds(win: false), FirstIconSeconds, IconSeconds);
        m_CalcDelayTime = FirstIconSeconds + IconSeconds * (IconCount - 1);
        m_DelayCloseTime = HoldSeconds + m_CalcDelayTime;
    }

    protected override void Leave()
    {
        if (!IsEvilOrigin)
        {
            FightResultManager.instance.ShowResultPopup(false);
            return;
        }

        Global.gApp.gGameCtrl.ChangeToMainScene(false);
        Ui.OpenPanel(Wndid.EvilLevelUI);
    }
}
