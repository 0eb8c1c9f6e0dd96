/*
 * Keeps one filter object per condition type and forwards each question to it. The type is the
 * first element of the condition; Of looks it up, and the public methods pass the rest of the work
 * on unchanged. For an unknown type Of shows a floating tip and yields null, which the callers
 * turn into false, 0 or a null text. The filters keep no state between calls, so the single shared
 * instance is enough.
 */
using System.Globalization;
using static Grimlet.Game.FilterTypeConstVal;

namespace Grimlet.Game;

/// <summary>Hands each question about a condition to the filter of its type; see <see cref="BaseFilter"/>.</summary>
public sealed class FilterFactory
{
    private const int TipUnknownType = 3019;

    private static readonly FilterFactory m_Instance = new();

    /// <summary>
    /// Keys are floats because conditions are float arrays, and lookup needs exact equality.
    /// Listing a key twice would not throw: the later filter would silently replace the earlier
    /// one. TEMP_SUM_MONEY has its own object of the class that also counts finished quests, as
    /// both just add up amounts.
    /// </summary>
    private readonly Dictionary<float, BaseFilter> m_FilterMap = new()
    {
        [NONE] = new NoneFilter(),
        [COSUME_ONCE] = new ConsumeOnceFilter(),
        [CHAR_LEVEL] = new CharLevelFilter(),
        [PASS_ID] = new PassIdFilter(),
        [SUM_LOGIN_DAY] = new SumLoginDayFilter(),
        [KILL_ZOMBIE] = new KillZoombieFilter(),
        [CONSTIOUS_LOGIN] = new ContinuousLoginFilter(),
        [WATCH_AD] = new WatchAdFilter(),
        [TEMP_CONSTIOUS_LOGIN] = new TempContinuousLoginFilter(),
        [TRY_PASS_ID] = new TryPassIdFilter(),
        [WEAPON_UNLOCK] = new WeaponUnlockFilter(),
        [CUR_ITEM_NUM] = new CurItemNumFilter(),
        [FIRST_PURCHASE] = new FirstPurchaseFilter(),
        [PURCHASE] = new PurchaseFilter(),
        [GET_ITEM] = new GetItemFilter(),
        [GET_ITEM_BY_TYPE] = new GetItemByTypeFilter(),
        [CAMP] = new CampFilter(),
        [FINISH_CAMP_STEP] = new FinishCampStepFilter(),
        [FINISH_BRANCH_PASS_ID] = new FinishBranchPassIdFilter(),
        [CUR_ITEM_NUM_BY_TYPE] = new CurItemNumByTypeFilter(),
        [TEMP_TYPE_PASS] = new TempTypePassFilter(),
        [TEMP_UPGRADE_TYPE_ID_TIMES] = new TempUpgradeTypeIdTimesFilter(),
        [TEMP_UPSTEP_TYPE_ID_TIMES] = new TempUpstepTypeIdTimesFilter(),
        [HAVE_QUALEVEL_GUN] = new HaveQualevelGunFilter(),
        [TEMP_SKILL_UPGRADE] = new TempSkillUpgradeFilter(),
        [SKILL_UPGRADE] = new SkillUpgradeFilter(),
        [TEMP_FINISH_QUEST_BY_TPYE] = new TempFinishQuestByTypeFilter(),
        [TEMP_SUM_MONEY] = new TempFinishQuestByTypeFilter(),
    };

    private FilterFactory()
    {
    }

    public static FilterFactory GetInstance() => m_Instance;

    /// <summary>
    /// Asks without side effects, whereas the other questions show the player a tip when the type
    /// is unknown.
    /// </summary>
    public bool Serves(float conditionType) => m_FilterMap.ContainsKey(conditionType);

    /// <summary>
    /// An unknown type counts as not met, unlike NONE, whose filter is always met.
    /// </summary>
    public bool Filter(float[] condition) => Of(condition)?.Filter(condition) ?? false;

    public double GetDefault(float[] condition) => Of(condition)?.GetDefault(condition) ?? 0;

    /// <summary>
    /// False means either that no filter serves the type or that the filter did not report a
    /// change.
    /// </summary>
    public bool FilterQuest(float[] condition, float[] param) => Of(condition)?.FilterQuest(condition, param) ?? false;

    public bool FilterCampTask(float[] condition, double[] param) => Of(condition)?.FilterCampTask(condition, param) ?? false;

    public bool FilterCampAchievement(float[] condition, double[] param) => Of(condition)?.FilterCampAchievement(condition, param) ?? false;

    public bool FilterSurvivalBadgeQuest(float[] condition, double[] param) =>
        Of(condition)?.FilterSurvivalBadgeQuest(condition, param) ?? false;

    /// <summary>
    /// Null for an unknown type, and also for a filter that has no text of this length.
    /// </summary>
    public string? GetUnfinishTips(float[] condition) => Of(condition)?.GetUnfinishTips(condition);

    public string? GetTinyUnfinishTips(float[] condition) => Of(condition)?.GetTinyUnfinishTips(condition);

    public string? GetMiddleUnfinishTips(float[] condition) => Of(condition)?.GetMiddleUnfinishTips(condition);

    public string? GetLeftTips(float[] condition) => Of(condition)?.GetLeftTips(condition);

    public bool JudgeNewbieButton(float[] condition, NewbieGuideItem nConfig, NewbieGuideButton nButton) =>
        Of(condition)?.JudgeNewbieButton(condition, nConfig, nButton) ?? false;

    /// <summary>
    /// Needs at least one element; an empty condition throws here instead of counting as unknown.
    /// </summary>
    private BaseFilter? Of(float[] condition)
    {
        // The invariant culture keeps the decimal point the same in every language.
        if (!m_FilterMap.TryGetValue(condition[0], out var filter))
            FloatingTip.Show(TipUnknownType, condition[0].ToString(CultureInfo.InvariantCulture));
        return filter;
    }
}
