namespace Grimlet.Game;

/// <summary>A lost fight: why, if the hero did not fall, and the finds that the player keeps all the same.</summary>
public sealed class FightLose : OutcomePanel
{
    private const int TipCrystalBroke = 128091;
    private const int TipGateBreached = 128092;
    private const int TipTimeRanOut = 128093;

    [Bind] private Text m_Cause = null!;

    /// <summary>The advice to keep moving, which helps only a hero who was hit.</summary>
    [Bind("Advice_dodge")] private Node m_KeepMoving = null!;

    [Bind("Advice_skills")] private Node m_TrainTalents = null!;

    /// <summary>The evil origin costs nothing to enter, and a loss there pays nothing but the bags of Vex that the hero took.</summary>
    private static bool IsEvilOrigin => FightTally.Pass.passType == PassTypeConstVal.EvilChallenge;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        AddResIcon(IsEvilOrigin ? FightTally.Bags() : FightTally.Finds(win: false), FirstIconSeconds, IconSeconds);
        m_CalcDelayTime = FirstIconSeconds + IconSeconds * (IconCount - 1);
        m_DelayCloseTime = HoldSeconds + m_CalcDelayTime;
        m_TrainTalents.Active = CommonUI.GetSkillSystemOpen();
        ShowCause(FightScene.Current.DefeatCause);
    }

    protected override void Leave()
    {
        if (!IsEvilOrigin)
        {
            FightResultManager.instance.ShowResultPopup(false);
            return;
        }

        Global.gApp.gGameCtrl.ChangeToMainScene(false);
        Panels.OpenPanel(Wndid.EvilLevelUI);
    }

    private void ShowCause(DefeatCause cause)
    {
        bool heroFell = cause == DefeatCause.HeroFell;
        m_KeepMoving.Active = heroFell;
        m_Cause.Node.Active = !heroFell;
        if (!heroFell)
        {
            m_Cause.Value = Tip.Text(cause switch
            {
                DefeatCause.CrystalBroke => TipCrystalBroke,
                DefeatCause.GateBreached => TipGateBreached,
                _ => TipTimeRanOut,
            });
        }
    }
}
