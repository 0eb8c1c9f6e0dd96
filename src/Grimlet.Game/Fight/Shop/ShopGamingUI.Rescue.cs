/*
 * Sells the rescue call and shows which of three states it is in: locked while Misc.Rescue is
 * below 1, free once a full cycle has passed since the last free call, or paid in between.
 * FreshCampRescureNode works out the state and, when paid, starts a countdown that OnUpdate runs
 * down before refreshing again. CallRescue decides anew between free and paid at the click, so the
 * charge does not depend on what is displayed.
 */
namespace Grimlet.Game;

// The rescue team: free once in each cycle of camp time, and ever dearer in between.
public sealed partial class ShopGamingUI
{
    private const int TipRescueLocked = 4964;
    private const string RescueIcon = "UI/Icon/Camp/icon";

    private static readonly Color s_dimmed = new(0.53f, 0.53f, 0.53f);

    [Bind] private Button m_CampRescue = null!;
    [Bind] private Image m_CampIcon = null!;
    [Bind] private Node m_Camplock = null!;
    [Bind] private Node m_TimeCountNode = null!;
    [Bind] private Text m_timeCountText = null!;
    [Bind] private Node m_CampBtn = null!;
    [Bind] private PriceTag m_costnum = null!;
    [Bind] private Node m_CampFree = null!;

    private float m_CountDownTime = -1;
    private bool m_NeedCountDown;

    public static bool HasFreeCall => Misc.Rescue >= 1 && IsRescueFree;

    private static double CampTime => Camp.GetCampCurTime();

    private static double CycleTime => GeneralSetting.Double(GeneralConfigConstVal.CAMP_GAMINGSKILLDURTIME);

    private static bool IsRescueFree => CampTime > Misc.RescueSkillTime + CycleTime;

    private static int RescuePrice
    {
        get
        {
            int[] ladder = GeneralSetting.Ints(GeneralConfigConstVal.CAMP_GAMINGSKILLTAKEDIAMONDS);
            // Past the last step the price stays there: with steps 10, 20 and 40, two or more
            // earlier purchases give 40. The list needs at least one entry.
            return ladder[Math.Min(Misc.RescueBuyTimes, ladder.Length - 1)];
        }
    }

    public void CallRescue()
    {
        if (Misc.Rescue < 1)
        {
            FloatingTip.Show(TipRescueLocked);
            return;
        }
        int cost = 0;
        if (IsRescueFree)
        {
            // A free call restarts the cycle; a paid one leaves the time of the next free call as
            // it is.
            Misc.RescueSkillTime = CampTime;
        }
        else
        {
            cost = RescuePrice;
            // A failed payment returns before the panel closes, so no purchase is counted and no
            // team is called.
            if (!Pay(SpecialItemIdConstVal.VEX, cost, BehaviorTypeConstVal.OPT_CAMP_SKILL_CONSUME_DIAMOND, "5", "rescue"))
                return;

            Misc.RescueBuyTimes++;
        }
        TouchClose();
        m_Scene.AddSkillShopRescueInfo(cost);
        Global.gApp.gResMgr.Instantiate<CampRescueCtrl>(CampRescueCtrl.Path).Init(Misc.RescueLv);
        Hero.GetPlayerData().ResetProtectTime(ShopSkill.ProtectOffset);
    }

    public void FreshCampRescureNode()
    {
        bool isUnlocked = Misc.Rescue >= 1;
        bool isFree = isUnlocked && IsRescueFree;
        m_NeedCountDown = isUnlocked && !isFree;
        m_Camplock.Active = !isUnlocked;
        m_CampRescue.Node.Active = isUnlocked;
        m_CampFree.Active = isFree;
        m_CampBtn.Active = m_NeedCountDown;
        m_TimeCountNode.Active = m_NeedCountDown;
        m_CampIcon.Color = isFree ? Color.White : s_dimmed;
        if (isUnlocked)
            m_CampIcon.SetSprite(RescueIcon + Misc.RescueLv);
        if (m_NeedCountDown)
            ShowPaidCall();
    }

    public void FreshCountDownTime() => m_timeCountText.Value = WJMath.FormateTime((int)MathF.Ceiling(m_CountDownTime));

    protected override void OnUpdate()
    {
        if (!m_NeedCountDown)
            return;

        m_CountDownTime -= Time.Delta;
        FreshCountDownTime();
        // If the call is still not free by camp time, this starts another countdown with what is
        // left.
        if (m_CountDownTime < 0)
            FreshCampRescureNode();
    }

    private void ShowPaidCall()
    {
        // A last free call that lies in the future, as after a restored save, starts the cycle afresh.
        if (Misc.RescueSkillTime > CampTime)
            Misc.RescueSkillTime = CampTime;

        // With a cycle of 600, a last free call at 1000 and camp time 1200, this gives 401. The
        // extra 1 carries the wait past the strict comparison in IsRescueFree, and the cap keeps a
        // fresh call from showing 601.
        m_CountDownTime = (float)Math.Min(CycleTime + Misc.RescueSkillTime - CampTime + 1, CycleTime);
        FreshCountDownTime();
        m_costnum.Show(
            new ItemDTO(SpecialItemIdConstVal.VEX, RescuePrice, BehaviorTypeConstVal.OPT_CAMP_SKILL_CONSUME_DIAMOND), $"{RescuePrice}");
    }
}
