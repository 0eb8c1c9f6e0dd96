/*
 * Builds each manager of the player's state once and hands out that same instance through its
 * getter. Once all are built, the constructor passes the list of lost saves to the account's
 * manager. AfterInit then runs the login steps, with mail and the account's save only on request.
 * ClearData and ResetData work on the managers in place, so a reference to a manager stays good
 * through both, and neither repeats the steps of AfterInit.
 */
namespace Grimlet.Game;

/// <summary>
/// The registry of the managers that hold the player's state. They are built in the order of the fields, before the registry can be
/// reached: a manager's constructor may read the tables, but not another manager.
/// </summary>
public class SystemMgr
{
    private readonly WeaponMgr m_WeaponMgr = new();
    private readonly BaseAttrMgr m_AttrMgr = new();
    private readonly PassMgr m_PassMgr = new();
    private readonly QuestMgr m_QuestMgr = new();
    private readonly MiscMgr m_MiscMgr = new();
    private readonly SkillMgr m_SkillMgr = new();
    private readonly NewbieGuideMgr m_NewbieGuideMgr = new();
    private readonly NpcMgr m_NpcMgr = new();
    private readonly CampGuidMgr m_CampGuidMgr = new();
    private readonly CampNpcBehaviorMgr m_CampNpcBhvrMgr = new();
    private readonly CampResDropMgr m_CampDropMgr = new();
    private readonly GemMgr m_GemMgr = new();
    private readonly RemoteSaveMgr m_RemoteSaveMgr = new();
    private readonly MailMgr m_MailMgr = new();
    private readonly WeaponGiftBagMgr m_WeaponGiftBagMgr = new();
    private readonly WeaponCoreMgr m_WeaponCoreMgr = new();
    private readonly EvilOriginMgr m_EvilOriginMgr = new();
    private readonly SaleActivityMgr m_SaleActivityMgr = new();
    private readonly LotteryMgr m_LotteryMgr = new();
    private readonly ADMgr m_ADMgr = new();
    private readonly RobotLotteryMgr m_RobotLotteryMgr = new();
    private readonly SevenDaysRewardMgr m_sevenDaysRewardMgr = new();
    private readonly WinterSaleMgr m_winterSaleMgr = new();

    /// <summary>
    /// Field initialisers run before this body, so a manager that loads its record while being
    /// built, as NewbieGuideMgr does through OnInit, has done so by now. Read any earlier, Lost
    /// could still lack the saves of managers built later.
    /// </summary>
    public SystemMgr() => m_RemoteSaveMgr.AwaitServerCopy(World.Current.Get<SaveKeeper>().Lost);

    /// <summary>Every manager with a save file, except the account's: that outlives a wipe.</summary>
    public IReadOnlyList<IDataMgr> ProgressManagers =>
    [
        m_WeaponMgr, m_AttrMgr, m_PassMgr, m_QuestMgr, m_MiscMgr, m_SkillMgr, m_NewbieGuideMgr, m_NpcMgr, m_CampGuidMgr,
        m_CampNpcBhvrMgr, m_CampDropMgr, m_GemMgr, m_WeaponGiftBagMgr, m_WeaponCoreMgr, m_EvilOriginMgr, m_SaleActivityMgr,
        m_LotteryMgr, m_ADMgr, m_RobotLotteryMgr, m_sevenDaysRewardMgr, m_winterSaleMgr,
    ];

    public WeaponMgr GetWeaponMgr() => m_WeaponMgr;

    public BaseAttrMgr GetBaseAttrMgr() => m_AttrMgr;

    public PassMgr GetPassMgr() => m_PassMgr;

    public QuestMgr GetQuestMgr() => m_QuestMgr;

    public MiscMgr GetMiscMgr() => m_MiscMgr;

    public SkillMgr GetSkillMgr() => m_SkillMgr;

    public NewbieGuideMgr GetNewbieGuideMgr() => m_NewbieGuideMgr;

    public NpcMgr GetNpcMgr() => m_NpcMgr;

    public CampGuidMgr GetCampGuidMgr() => m_CampGuidMgr;

    public CampNpcBehaviorMgr GetCampNpcBehaviorMgr() => m_CampNpcBhvrMgr;

    public CampResDropMgr GetCampResDropMgr() => m_CampDropMgr;

    public GemMgr GetGemMgr() => m_GemMgr;

    public RemoteSaveMgr GetRemoteSaveMgr() => m_RemoteSaveMgr;

    public MailMgr GetMailMgr() => m_MailMgr;

    public WeaponGiftBagMgr GetWpnGiftBagMgr() => m_WeaponGiftBagMgr;

    public WeaponCoreMgr GetWeaponCoreMgr() => m_WeaponCoreMgr;

    public EvilOriginMgr GetEvilOriginMgr() => m_EvilOriginMgr;

    public SaleActivityMgr GetSaleActivityMgr() => m_SaleActivityMgr;

    public LotteryMgr GetLotteryMgr() => m_LotteryMgr;

    public ADMgr GetADMgr() => m_ADMgr;

    public RobotLotteryMgr GetRobotLotteryMgr() => m_RobotLotteryMgr;

    public SevenDaysRewardMgr GetSevenDaysRewardMgr() => m_sevenDaysRewardMgr;

    public WinterSaleMgr GetWinterSaleMgr() => m_winterSaleMgr;

    /// <summary>
    /// The login and daily step of every manager. Later steps lean on earlier ones, but a record that one cannot use holds up no other.
    /// </summary>
    public void AfterInit(bool remoteSave)
    {
        // The array's order is the order of the run. The step of m_CampDropMgr is a lambda because
        // it takes m_NpcMgr, whose own step comes three entries earlier. Owed.SettleAll waits for
        // the managers' AfterInit steps, and m_PassMgr comes twice: InitAfterInit must follow the
        // settling. A new manager's step has to be entered here by hand, behind those it leans on.
        Action[] steps =
        [
            m_QuestMgr.AfterInit, m_MiscMgr.AfterInit, m_AttrMgr.AfterInit, m_WeaponMgr.AfterInit, m_SkillMgr.AfterInit,
            m_PassMgr.AfterInit, m_NpcMgr.AfterInit, m_CampGuidMgr.AfterInit, m_CampNpcBhvrMgr.AfterInit,
            () => m_CampDropMgr.AfterInit(m_NpcMgr), m_WeaponGiftBagMgr.AfterInit, m_EvilOriginMgr.AfterInit,
            m_SaleActivityMgr.AfterInit, m_LotteryMgr.AfterInit, m_ADMgr.AfterInit,
            m_RobotLotteryMgr.AfterInit, m_sevenDaysRewardMgr.AfterInit, m_winterSaleMgr.AfterInit, Owed.SettleAll,
            m_PassMgr.InitAfterInit,
        ];
        // Target is the object a delegate is bound to, so for an entry such as
        // m_QuestMgr.AfterInit the guard is handed the manager itself.
        foreach (var step in steps)
            Log.Guard(step, step.Target);
        // The steps above have run in either case; false leaves out just mail and the account's
        // save.
        if (!remoteSave)
            return;

        m_MailMgr.AfterInit();
        m_RemoteSaveMgr.AfterInit();
    }

    /// <summary>Wipes all progress.</summary>
    public void ClearData()
    {
        // The mail and account managers are not in this list, so a wipe passes them by.
        foreach (var manager in ProgressManagers)
            manager.ClearData();
    }

    /// <summary>Reads all progress from its files again.</summary>
    public void ResetData()
    {
        // NewbieGuideMgr has already run OnInit from its constructor, so an OnInit must bear being
        // called again on a live object.
        foreach (var manager in ProgressManagers)
            manager.OnInit();
    }
}
