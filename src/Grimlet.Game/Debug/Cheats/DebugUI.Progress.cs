/*
 * Drives talents, quests, camp steps and timed rewards from buttons that InitProgress wires up. A
 * talent click passes a chain of checks in OnSkillBtn, and only when they all hold does RaiseOneOf
 * pay the cost and raise one talent. The quest handlers share the amount read from one slider
 * through QuestAmount. The camp and core package buttons are matched by position to the rows of
 * s_campSteps and of the challenge table, so their order matters.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game;

// Talents, quests, the camp and events.
public sealed partial class DebugUI
{
    private const int TipNotEnoughGold = 1006;
    private const int TipNoTalentCanRise = 3042;
    private const int TipLevelTooLow = 3045;
    private const int TipAllTalentsTaken = 4177;
    /// <summary>
    /// 300,000 milliseconds are five minutes, added with each click.
    /// </summary>
    private const int CampTimeStepMills = 300_000;
    private const int CorePackageHours = 2;

    /// <summary>The survivors whose arrival starts each step of the camp's guide.</summary>
    private static readonly int[][] s_campSteps =
    [
        [NPC_OLDWOMAN, NPC_BOY, NPC_DOCTOR03, NPC_HUMAN00, NPC_HUMAN03, NPC_HUMAN04, NPC_POLICE01],
        [NPC_WORKER01], [NPC_WORKER], [NPC_RECYCLE], [NPC_DRSTRANGE],
    ];

    [Bind("MCampStep")] private Button[] m_CampSteps = [];
    [Bind("CorePackage")] private Button[] m_CorePackages = [];
    [Bind] private Button m_Skill = null!, m_FirstPurchase = null!, m_NextDay = null!;
    [Bind] private Button m_MResetCampGuid = null!, m_CampAddOnLineTime = null!;
    [Bind] private Button m_ChargeQuestBtn = null!, m_AdQuestBtn = null!, m_KillZombieQuestBtn = null!;
    [Bind] private InputSlider m_ChargeQuestSlider = null!;

    /// <summary>
    /// MathF.Round takes a half to the even neighbour, so 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    private int QuestAmount => (int)MathF.Round(m_ChargeQuestSlider.slider.Value);

    /// <summary>
    /// The order of the tests decides which tip appears when several reasons apply: the level
    /// allowance comes first, then a missing cost, then a lack of candidates, then the gold.
    /// Nothing is spent or changed before the last branch.
    /// </summary>
    private static void OnSkillBtn()
    {
        var talents = Managers.GetSkillMgr();
        int batch = GeneralSetting.Int(GeneralConfigConstVal.LEVEL_SKILL_TIMES);
        var candidates = Tables.SkillData.items.Where(talent => talents.CanLevelUp(talent, true)).ToList();
        // The tip names the next multiple of the batch above the times already used: with a batch
        // of 10 and 23 times, 10 * (23 / 10 + 1) is 30. A batch of 0 is caught first because it
        // would divide by zero.
        if (talents.GetTimes() >= talents.GetUpgradeAllowance())
            FloatingTip.Show(TipLevelTooLow, $"{(batch == 0 ? 0 : batch * (talents.GetTimes() / batch + 1))}");
        else if (talents.GetSkillUpdateItem() is not { } cost)
            FloatingTip.Show(TipAllTalentsTaken);
        else if (candidates.Count == 0)
            FloatingTip.Show(TipNoTalentCanRise);
        else if (!Inventory.CanReduce(cost))
            FloatingTip.Show(TipNotEnoughGold);
        else
            RaiseOneOf(candidates, cost);
    }

    /// <summary>
    /// Needs at least one candidate and a cost that can be paid; OnSkillBtn checks both before
    /// calling.
    /// </summary>
    private static void RaiseOneOf(List<SkillItem> candidates, ItemDTO cost)
    {
        var talents = Managers.GetSkillMgr();
        // The weighted draw yields a position in the list, and a negative result falls back to the
        // first candidate.
        string id = candidates[Math.Max(0, Rng.Weighted(candidates.ConvertAll(talent => talent.weight)))].id;
        int step = talents.GetSkillStep(id), level = talents.GetSkillLevel(id);
        // A talent at the top level of its current step moves to the next step instead of gaining
        // a level. Past the last configured step the row is null, the comparison is false, and the
        // talent gains a level.
        bool isStepUp = level == Tables.SkillStepUpConfig.items.ElementAtOrDefault(step)?.maxLevel;

        (cost.paramStr1, cost.paramStr2, cost.paramStr3) = ($"{talents.GetTimes()}", id, $"{(isStepUp ? step : level)}");
        // The type and the parameters must be set before ReduceItem, which is handed this same
        // object and so sees which kind of rise is being paid for.
        cost.type = isStepUp ? BehaviorTypeConstVal.OPT_SKILL_UPDATE_STEP : cost.type;
        Inventory.ReduceItem(cost);
        // A step rise ends here, without calling SetTimes or LevelUp.
        if (isStepUp)
        {
            talents.SetSkillStep(id, step + 1);
            return;
        }

        talents.SetTimes();
        talents.LevelUp(id);
    }

    private static void OnFirstPurchase()
    {
        // The flag lets the pet slots and the gift be given once; PurchaseVex and the refresh
        // below run on every click.
        if (Misc.FirstPurchase == 0)
        {
            Weapons.SetMaxEquipPetCount(2);
            Inventory.AddItem(OfferGifts.ItemsOf(GeneralConfigConstVal.FIRST_PURCHASE_REWARD_NEW, BehaviorTypeConstVal.OPT_FIRST_PURCHASE));
            Misc.FirstPurchase = 1;
        }

        Misc.PurchaseVex();
        Events.Broadcast(MsgIds.UIFresh);
    }

    /// <summary>
    /// The reward's time is two hours from now, brought to milliseconds by way of seconds to match
    /// NowMills.
    /// </summary>
    private static void ClickCorePackage(int challengeId) => Evil.GetData().m_PassRewards
        .Add(new EvilOriginRewardDTO(challengeId, NowMills + CorePackageHours * DateTimeUtil.m_Hour_Secs * DateTimeUtil.m_Sec_Mills));

    private void InitProgress()
    {
        // Zip stops at the shorter side, so a button without a row, or a row without a button, is
        // left out.
        foreach (var (button, survivors) in m_CampSteps.Zip(s_campSteps))
            button.OnClick(() => Array.ForEach(survivors, survivor => Grant(survivor, 1)));
        // The table row is looked up at the click, so the challenge table needs a row for every
        // bound button.
        foreach (var (index, button) in m_CorePackages.Index())
            button.OnClick(() => ClickCorePackage(Tables.EvilOriginChallenge.items[index].id));

        m_Skill.OnClick(OnSkillBtn);
        m_FirstPurchase.OnClick(OnFirstPurchase);
        m_NextDay.OnClick(NextDayCall);
        // The manager is fetched here, during wiring, and the button keeps calling that same
        // instance.
        m_MResetCampGuid.OnClick(Managers.GetCampGuidMgr().ResetGuid);
        m_CampAddOnLineTime.OnClick(AddCampOnlineTime);
        m_ChargeQuestBtn.OnClick(OnChargeQuest);
        m_AdQuestBtn.OnClick(OnAdQuest);
        m_KillZombieQuestBtn.OnClick(OnKillZombie);
    }

    private void OnChargeQuest()
    {
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.TEMP_SUM_MONEY, QuestAmount);
        Misc.PurchaseVex();
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void OnAdQuest()
    {
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.WATCH_AD, QuestAmount);
        // The seven-day quest moves by one per click, whatever amount the slider gave the ordinary
        // quest.
        Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.WATCH_AD, 1);
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void OnKillZombie()
    {
        Survivors.NpcQuestChange(FilterTypeConstVal.KILL_ZOMBIE, 0, QuestAmount);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.KILL_ZOMBIE, 0, QuestAmount);
        Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.KILL_ZOMBIE, QuestAmount);
    }

    /// <summary>
    /// Adds to the stored offset, so three clicks ask for three days.
    /// </summary>
    private static void NextDayCall() => DebugMgr.GetInstance().OffsetTime += DateTimeUtil.m_Day_Mills;

    private static void AddCampOnlineTime() => Camp.AddOnlineTime(CampTimeStepMills);
}
