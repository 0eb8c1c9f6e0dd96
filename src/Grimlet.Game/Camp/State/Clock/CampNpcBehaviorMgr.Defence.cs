namespace Grimlet.Game;

// The attacks on the camp: one falls due, is offered, and is then fought, put off or let go.
public partial class CampNpcBehaviorMgr
{
    public const int DefencePassId = 300001;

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
        {
            return false;
        }

        m_Data.CampFightTimes++;
        SaveData();
        Global.gApp.gUiMgr.OpenPanel(Wndid.ConfirmCampFightUI);
        return true;
    }

    public void StartCampFight()
    {
        Global.gApp.gUiMgr.ClossAllPanel(false);
        CalcCampFightTimeAndSaveData();
        Global.gApp.gGameCtrl.ChangeToFightScene(DefencePassId, 0);
    }

    /// <summary>Puts the offered defence off.</summary>
    public void RecordCampWaitTime()
    {
        CalcCampFightTime();
        m_Data.CampWaitTime = CampDay.Now;
        SaveData();
    }

    /// <summary>When the defence was put off, in wall-clock milliseconds; -1 when none waits.</summary>
    public double GetCampWaitTime() => m_Data.CampWaitTime;

    /// <summary>Whether a postponed defence still waits. One found to have run out ends without harm to the camp.</summary>
    public bool CalcGetCampWaitState()
    {
        if (m_Data.CampWaitTime <= 0)
        {
            return false;
        }

        if (CampDay.Now < m_Data.CampWaitTime + GeneralSetting.Double(GeneralConfigConstVal.CAMP_WAITTIME) * 1000)
        {
            return true;
        }

        CalcCampFightTimeAndSaveData();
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
        var app = Global.gApp;
        return m_Data.CampWaitTime <= 0
            && string.IsNullOrEmpty(app.gSystemMgr.GetWeaponMgr().GetFreeSecondWpnName())
            && NpcMgr.StepFinished(DrstrangeGuidStep)
            && !app.gUiMgr.CheckPanelExit(Wndid.ConfirmCampFightUI)
            && app.CheckCanOpenAutoUI()
            && app.gSystemMgr.GetCampGuidMgr().GetCurGuidStep() < 0
            && m_Data.CampFightTimes < GeneralSetting.Int(GeneralConfigConstVal.CAMP_PROTECTDAYLIMITTIME);
    }
}
