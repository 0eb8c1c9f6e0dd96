using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>
/// The money bag, a short offer around upgrades that fills with every rewarded video, and the clearance box, which fills with wins.
/// </summary>
public sealed class ADMgr : BaseDataMgr<ADDTO>
{
    public const string s_SaveFileName = "addata";

    private const int TipMoneyBag = 136336;
    private const int WinsPerClearanceBox = 3;
    private const int PercentAfterUpgrade = 31;
    private const int DaysPerVerdict = 2;
    private const double VideoMills = 60 * DateTimeUtil.m_Sec_Mills;

    public ADMgr()
    {
        RegisterListeners();
        OnInit();
    }

    public int m_MaxDepositStall => Tables.MoneyBagTask.items.Max(tier => tier.id);

    /// <summary>The clearance box's prizes, as a flat list of item ids and counts.</summary>
    public List<int> m_AllRewardItem { get; private set; } = [];

    /// <summary>One weight for each prize of <see cref="m_AllRewardItem"/>.</summary>
    public List<int> m_AllRewardItemProb { get; private set; } = [];

    public int m_MaxRewardItemProb => m_AllRewardItemProb.Sum();

    /// <summary>Fight buffs are offered in passes with a higher id.</summary>
    public int m_FightBuffOpenPass { get; private set; }

    /// <summary>Money bags exist once the current pass has a higher id.</summary>
    public int m_MoneyBagOpenPass { get; private set; }

    /// <summary>Whether the day's bag has been paid.</summary>
    public bool IsClaimed => m_Data.m_IsDepositReward == 1;

    private bool BagsUnlocked => Passes.GetCurPassId() > m_MoneyBagOpenPass;

    private bool IsRunning => !IsClaimed && NowMills < m_Data.m_DepositEndTime;

    private bool IsFull => m_Data.m_CurDepositCount >= MaxDepositCount();

    private double BagMills => Tier.moneyBagCountdown * DateTimeUtil.m_Sec_Mills;

    private MoneyBagTaskItem Tier => Tables.MoneyBagTask[m_Data.m_DepositStall];

    public override void OnInit()
    {
        Init(s_SaveFileName);
        FirstDataInit();
    }

    public void FirstDataInit()
    {
        m_AllRewardItem = [.. GeneralSetting.Text(CLEARANCE_BOX_CONTENT).Split(',').Select(int.Parse)];
        m_AllRewardItemProb = [.. GeneralSetting.Ints(CLEARANCE_BOX_CONTENT)];
        m_FightBuffOpenPass = PassMgr.LineSize + GeneralSetting.Int(FIGHT_BUFF_OPEN_PASS);
        m_MoneyBagOpenPass = PassMgr.LineSize + GeneralSetting.Int(MONEY_BAG_OPEN_PASS);
        m_Data ??= new ADDTO { m_DepositStall = Math.Min(ADDTO.FirstTier, m_MaxDepositStall) };
    }

    public void AfterInit() => CheckResetData();

    public void CheckResetData() => CheckResetDeposit();

    /// <summary>Pays a full bag whose time is up, and clears one claimed on an earlier day.</summary>
    public void CheckResetDeposit()
    {
        if (!IsClaimed && !IsRunning && IsFull)
        {
            SetDepositReward();
            m_Data.m_DepositRewardTime = m_Data.m_DepositEndTime;
            Owed.SettleLate(Owed.Add([.. RewardsOfBag(times: 1)]), TipMoneyBag);
        }

        if (IsClaimed && Today.HasTurnedSince(m_Data.m_DepositRewardTime))
            ResetDeposit();
    }

    /// <summary>What the bag pays. Gold is counted in multiples of the current pass's gold.</summary>
    public List<ItemDTO> RewardsOfBag(int times)
    {
        var rewards = Inventory.DealItems(Tier.moneyBagReward, BehaviorTypeConstVal.MONEY_BAG_TASK_REWARD) ?? [];
        double passGold = Passes.GetCurNormalPassItem()!.totalGold;
        rewards.ForEach(reward => reward.num *= times * (reward.itemId == SpecialItemIdConstVal.GOLD ? passGold : 1));
        return rewards;
    }

    /// <summary>Opens the day's bag: always when an upgrade could not be paid, sometimes after one that was.</summary>
    public void CheckActivateDeposit(DepositActivateType activateType)
    {
        if (!BagsUnlocked)
            return;

        CheckResetDeposit();
        bool hadBagToday = m_Data.m_DepositEndTime != 0 && !Today.HasTurnedSince(m_Data.m_DepositEndTime);
        if (IsClaimed || hadBagToday)
            return;

        bool couldNotPay = activateType is DepositActivateType.WeaponLevelUpLoser or DepositActivateType.TalentLevelUpLoser;
        if (couldNotPay || Rng.Range(0, 100) < PercentAfterUpgrade)
            ActivateDeposit(activateType);
    }

    public void ActivateDeposit(DepositActivateType activateType)
    {
        CheckDepositStall(0);
        m_Data.m_DepositActivateType = activateType;
        EmptyBag(endTime: NowMills + BagMills);
        Panels.InTurn(IntroduceBag, afterTapping: true);
    }

    /// <summary>Whether a bag runs that can still be filled or claimed.</summary>
    public bool IsOpenDeposit()
    {
        if (!BagsUnlocked)
            return false;

        CheckResetDeposit();
        return IsRunning;
    }

    public bool IsWeaponOpenDeposit() =>
        IsOpenDeposit()
        && m_Data.m_DepositActivateType is DepositActivateType.WeaponLevelUpSucceed or DepositActivateType.WeaponLevelUpLoser;

    public bool IsSkillOpenDeposit() =>
        IsOpenDeposit()
        && m_Data.m_DepositActivateType is DepositActivateType.TalentLevelUpSucceed or DepositActivateType.TalentLevelUpLoser;

    /// <summary>The videos that fill the bag.</summary>
    public int MaxDepositCount() => Tier.moneyBagTarget;

    /// <summary>Whether the bag is full and can be claimed.</summary>
    public bool IsDepositReward() => IsOpenDeposit() && IsFull;

    /// <summary>Marks the bag claimed; the popup grants the reward.</summary>
    public void SetDepositReward()
    {
        m_Data.m_IsDepositReward = 1;
        m_Data.m_DepositRewardTime = NowMills;
        SaveData();
        Events.Broadcast(MsgIds.UIFresh);
    }

    /// <summary>Keeps the running bag open until a video that starts now has been watched.</summary>
    public void AwaitVideo()
    {
        m_Data.m_DepositEndTime = Math.Max(m_Data.m_DepositEndTime, NowMills + VideoMills);
        SaveData();
    }

    /// <summary>Counts a watched video into the running bag.</summary>
    public void AddDepositCount()
    {
        CheckResetDeposit();
        if (!IsRunning || IsFull)
            return;

        m_Data.m_CurDepositCount++;
        if (IsFull && m_Data.m_LoginData is [.., var today])
            today.m_IsReward = 1;

        SaveData();
    }

    public void ResetDeposit() => EmptyBag(endTime: 0);

    /// <summary>Notes a day with a bag. After every two, the tier rises if both bags were filled and falls if neither was.</summary>
    public void CheckDepositStall(double curTime)
    {
        curTime = OrNow(curTime);
        var days = m_Data.m_LoginData;
        if (days.Count == 0)
        {
            m_Data.m_DepositStall = Math.Min(ADDTO.FirstTier, m_MaxDepositStall);
        }
        else if (!Today.HasTurnedSince(days[^1].m_LoginTime))
        {
            return;
        }
        else if (days.Count >= DaysPerVerdict)
        {
            int filled = days.Count(day => day.m_IsReward == 1);
            m_Data.m_DepositStall = Math.Clamp(m_Data.m_DepositStall + filled - 1, 1, m_MaxDepositStall);
            days.Clear();
        }

        days.Add(new DepositLoginData { m_LoginTime = curTime });
        SaveData();
    }

    public void AddClearanceProgress()
    {
        m_Data.m_ClearanceProgress++;
        SaveData();
    }

    public void ClearClearanceProgress()
    {
        m_Data.m_ClearanceProgress = 0;
        SaveData();
    }

    public bool IsClearanceProgress() => m_Data.m_ClearanceProgress >= WinsPerClearanceBox;

    public int ClearanceProgressMaxCount() => WinsPerClearanceBox;

    protected override void Repair() => m_Data.m_DepositStall = Math.Clamp(m_Data.m_DepositStall, 1, m_MaxDepositStall);

    private void RegisterListeners()
    {
        Events.AddListener(MsgIds.WatchADSucceed, AddDepositCount);
        Events.MarkAsPermanent(MsgIds.WatchADSucceed.Id);
    }

    private void IntroduceBag()
    {
        if (IsOpenDeposit())
            Panels.OpenPanel(Wndid.MoneyBagUI);
    }

    private void EmptyBag(double endTime)
    {
        m_Data.m_DepositEndTime = endTime;
        m_Data.m_CurDepositCount = 0;
        m_Data.m_IsDepositReward = 0;
        m_Data.m_DepositRewardTime = 0;
        SaveData();
        Events.Broadcast(MsgIds.UIFresh);
    }
}
