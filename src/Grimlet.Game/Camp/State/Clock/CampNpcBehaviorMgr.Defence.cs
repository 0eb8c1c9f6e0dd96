namespace Grimlet.Game;

// The attacks on the camp: one falls due, is offered, and is then fought, put off or let go.
public partial class CampNpcBehaviorMgr
{
    public const int DefencePassId = 300001;

    private const int TipHordeMovedOn = 133032;

    /// <summary>Beaten raiders leave a box of gold behind, which waits in the camp until it is opened.</summary>
    public bool CoinBoxWaits { get => m_Data.CoinBoxWaits; set => Store(ref m_Data.CoinBoxWaits, value); }

    /// <summary>Draws the time of the next attack and ends any postponement. Does not save.</summary>
    public void CalcCampFightTime()
    {
        m_Data.CampFightTime = DrawDueTime(GeneralConfigConstVal.CAMP_PROTECTPASSTIME);
        m_Data.CampWaitTime = -1;
    }

    public void CalcCampFightTimeAndSaveData()
    {
        CalcCampFightTime();
        SaveData();
    }

    /// <summary>Offers the defence if one is due and nothing else claims the player; true when the popup opened.</summary>
    public bool ShowCampFightUI()
    {
        if (!MayOfferDefence() || GetCampCurTime() <= m_Data.CampFightTime)
            return false;

        m_Data.CampFightTimes++;
        SaveData();
        Panels.OpenPanel(Wndid.ConfirmCampFightUI);
        return true;
    }

    public void StartCampFight()
    {
        Panels.ClossAllPanel(false);
        CalcCampFightTimeAndSaveData();
        Global.gApp.gGameCtrl.ChangeToFightScene(DefencePassId, 0);
    }

    /// <summary>Puts the offered defence off.</summary>
    public void RecordCampWaitTime()
    {
        CalcCampFightTime();
        m_Data.CampWaitTime = NowMills;
        SaveData();
    }

    /// <summary>When the defence was put off, in wall-clock milliseconds; -1 when none waits.</summary>
    public double GetCampWaitTime() => m_Data.CampWaitTime;

    /// <summary>How long the player has to defend the camp.</summary>
    public double GetSecondsToDefend() =>
        GeneralSetting.Double(GeneralConfigConstVal.CAMP_WAITTIME) - (NowMills - m_Data.CampWaitTime) / 1000;

    /// <summary>Whether a postponed defence still waits. One found to have run out ends without harm to the camp.</summary>
    public bool CalcGetCampWaitState()
    {
        if (m_Data.CampWaitTime <= 0)
            return false;

        if (GetSecondsToDefend() > 0)
            return true;

        CalcCampFightTimeAndSaveData();
        Panels.InTurn(static () => FloatingTip.Show(TipHordeMovedOn));
        return false;
    }

    /// <summary>Lets the attack happen undefended, which ruins the main building.</summary>
    public void AwayFromCampFight()
    {
        CalcCampFightTime();
        SetCampBuildActive(0);
        ICampPanel.Current?.FreshNodeInfo();
    }

    private bool MayOfferDefence()
    {
        return m_Data.CampWaitTime <= 0
            && string.IsNullOrEmpty(Weapons.GetFreeSecondWpnName())
            && NpcMgr.StepFinished(DrstrangeGuidStep)
            && !Panels.CheckPanelExit(Wndid.ConfirmCampFightUI)
            && Global.gApp.CheckCanOpenAutoUI()
            && Managers.GetCampGuidMgr().GetCurGuidStep() < 0
            && m_Data.CampFightTimes < GeneralSetting.Int(GeneralConfigConstVal.CAMP_PROTECTDAYLIMITTIME);
    }
}
