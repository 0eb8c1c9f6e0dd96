/*
 * Wires the pause menu's buttons and picks the warning about what leaving costs. PausingPanel
 * takes the pause before the popup is set up and holds it until Resume or Release. Going on just
 * closes the popup, while leaving passes through OnClickQuit, which gives the pause back itself.
 * WireSwitch ties each pair of buttons to a setting that the audio source or the weapon cores
 * keep, so no switch state is stored here.
 */
namespace Grimlet.Game;

/// <summary>Stops the fight and offers to go on, to leave, and a few switches.</summary>
public sealed class FightPause : PausingPanel
{
    private const int TipKeepsNothing = 128047;
    private const int TipKeepsCheckpoint = 128048;
    private const int TipLosesLodge = 128049;
    private const int TipIsWon = 128054;
    private const int TipLosesTrip = 128065;

    [Bind] private Text m_Leaving = null!;
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!, m_BtnC = null!;

    /// <summary>Each switch is two buttons, named for the state that they show.</summary>
    [Bind] private Button m_BtnmusicOff = null!, m_BtnmusicOn = null!, m_BtnvolOff = null!, m_BtnvolOn = null!;
    [Bind] private Button m_BtnVibeOff = null!, m_BtnVibeOn = null!, m_BtnManual = null!, m_BtnAuto = null!;

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(OnClickQuit);
        m_Btn2.OnClick(TouchClose);
        m_BtnC.OnClick(TouchClose);

        var audio = Global.gApp.gAudioSource;
        var cores = Managers.GetWeaponCoreMgr();
        WireSwitch(m_BtnmusicOn, m_BtnmusicOff, () => audio.musicVolumn == 1f, audio.OpenBgm, audio.CloseBgm);
        WireSwitch(m_BtnvolOn, m_BtnvolOff, () => audio.audioVolumn == 1f, audio.OpenAudioClip, audio.CloseAudioClip);
        WireSwitch(m_BtnVibeOn, m_BtnVibeOff, () => audio.vibe == 1, () => audio.vibe = 1, () => audio.vibe = 0);
        WireSwitch(m_BtnAuto, m_BtnManual, () => cores.AutoPlayerSkill == 1,
            () => cores.AutoPlayerSkill = 1, () => cores.AutoPlayerSkill = 0);
    }

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // An ended fight comes before its kind. A challenge with break progress 0 fails the guard
        // and falls through to TipKeepsNothing; with 1 or more it gets TipKeepsCheckpoint.
        m_Leaving.Tip = FightScene.Current.Ended ? TipIsWon : FightTally.Pass.passType switch
        {
            PassTypeConstVal.Challenge when Passes.GetChallengeBreakProgress(FightTally.Pass.id) >= 1 => TipKeepsCheckpoint,
            PassTypeConstVal.CampDefence => TipLosesLodge,
            PassTypeConstVal.Vehicle => TipLosesTrip,
            _ => TipKeepsNothing,
        };
    }

    private static void WireSwitch(Button shownOn, Button shownOff, Func<bool> isOn, Action turnOn, Action turnOff)
    {
        // The combined delegates run in order, so Show reads the setting after the change; the
        // other way round, the buttons would keep showing the old state.
        shownOn.OnClick(turnOff + Show);
        shownOff.OnClick(turnOn + Show);
        Show();

        void Show()
        {
            shownOn.Node.Active = isOn();
            shownOff.Node.Active = !isOn();
        }
    }

    private void OnClickQuit()
    {
        // Null once the fight has ended, so that neither the camp nor the event branch below
        // applies.
        int? givenUp = FightScene.Current.Ended ? null : FightTally.Pass.passType;
        if (givenUp == PassTypeConstVal.CampDefence)
            Camp.SetCampBuildActive(0);
        // Gives the pause back before the scene changes; the Resume in Release then finds nothing
        // held and does nothing.
        Resume();
        Global.gApp.gGameCtrl.ChangeToMainScene(false);

        // After a win the main screen leads to the event itself, with the wheel that was earned.
        if (givenUp is { } kind && PassTypeConstVal.IsEvilOrigin(kind))
            Panels.OpenPanel(Wndid.EvilLevelUI);
    }
}
