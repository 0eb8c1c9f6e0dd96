namespace Grimlet.Game;

/// <summary>The way from a start button into an evil-origin fight.</summary>
internal static class EvilFightEntry
{
    /// <summary>Starts the pass, after a warning if the weapon is too weak for the extra effect and it was not waived today.</summary>
    public static void Request(int passId, int grade)
    {
        double waivedAt = Evil.GetData().m_BuffPromptTime;
        bool waived = waivedAt != 0 && !Today.HasTurnedSince(waivedAt);
        if (waived || EvilEffectBadge.WeaponReaches(grade))
            Start(Tables.PassData[passId]);
        else
            Panels.OpenPanel(Wndid.EvilWarningTip, Tables.PassData[passId]);
    }

    /// <summary>A challenge pass may first bring the offer of a trial weapon, which then starts it.</summary>
    public static void Start(PassItem pass)
    {
        if (pass.passType != PassTypeConstVal.EvilChallenge || !Managers.GetLotteryMgr().IsWeaponTrial(Enter))
            Enter();

        void Enter()
        {
            Panels.ClossAllPanel();
            Global.gApp.gGameCtrl.ChangeToFightScene(pass.id);
        }
    }
}
