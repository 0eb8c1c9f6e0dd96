namespace Grimlet.Game;

/// <summary>The saved state of the camp's population. Moments are wall-clock milliseconds; item maps are keyed by the id as text.</summary>
public class NpcDTO
{
    private const double SecondsPerHour = 3600;

    /// <summary>The guard's gold is worth a video once this part of the longest watch has passed.</summary>
    private const double VideoShareOfWatch = 1.0 / 6;

    /// <summary>The survivors who stand in the camp; panels and events name them by their index here.</summary>
    public List<NpcQuestItemDTO> npcQuestList = [];

    // Hearts for videos as older saves hold them; the drop manager takes them over.
    public double lastAdShowTime;
    public double leftAdHeart;
    public int heartAdWatchTimes;

    /// <summary>Survivors gained since the camp panel last announced newcomers.</summary>
    public double newAddNpcCount;

    public double lastFreshTime;
    public Dictionary<string, ItemDTO> npcMap = [];
    public Dictionary<string, ItemDTO> npcAwardMap = [];
    public List<NpcRedHeartItemDTO> npcRedHeartList = [];
    public double GuardGetRewardDay;

    /// <summary>Seconds of guarding paid for so far.</summary>
    public double GuardCurDataRewardTime;

    public double GuardGetRewardTime;

    /// <summary>Purchases by camp-shop row.</summary>
    public Dictionary<string, int> CampShopTimesMap = [];

    /// <summary>The last visit, from which an absence is measured.</summary>
    public double OpenCampTime;

    public Dictionary<string, SkillItemDTO> campBuffMap = [];

    /// <summary>The highest camp level that has been celebrated.</summary>
    public int campShowLevel = 1;

    /// <summary>The achievement chains by task kind.</summary>
    public Dictionary<string, NpcQuestItemDTO> achievementMap = [];

    public bool showBoyNpc = true;

    private static double LongestWatch => GeneralSetting.Double(GeneralConfigConstVal.CAMP_SOLDIER_REWARD_MAX_TIME);

    /// <summary>Seconds of guarding not yet paid for.</summary>
    public double GetGuardCurDataRewardLeftTime() => Math.Clamp((NowMills - GuardGetRewardTime) / 1000, 0, LongestWatch);

    public double GetGuardCurDataRewardCount()
    {
        double goldPerHour = Passes.GetCurNormalMaxPassedItem()?.coinEfficiency ?? 0;
        return Tables.GetCampCoinInc() * (GetGuardCurDataRewardLeftTime() * goldPerHour) / SecondsPerHour;
    }

    /// <summary>Seconds until the guard's gold is worth a video.</summary>
    public double SecondsToVideo() => LongestWatch * VideoShareOfWatch - GetGuardCurDataRewardLeftTime();

    public bool GetPassedHalfTime() => SecondsToVideo() <= 0;

    /// <summary>Restarts the guard's watch if it has earned anything, and returns the gold.</summary>
    public double AddGuardReward()
    {
        double gold = GetGuardCurDataRewardCount();
        if (gold > 0)
        {
            GuardCurDataRewardTime += GetGuardCurDataRewardLeftTime();
            RestartWatch();
        }

        return gold;
    }

    public void FirstEnterFresh()
    {
        GuardCurDataRewardTime = 0;
        RestartWatch();
    }

    private void RestartWatch()
    {
        GuardGetRewardTime = NowMills;
        GuardGetRewardDay = NowMills;
    }
}
