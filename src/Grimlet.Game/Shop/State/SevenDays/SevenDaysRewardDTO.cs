namespace Grimlet.Game;

/// <summary>The save record of <see cref="SevenDaysRewardMgr"/>.</summary>
public sealed class SevenDaysRewardDTO
{
    /// <summary>When the event day last advanced.</summary>
    public double m_StartDay;
    public int m_CurDay;

    /// <summary>Quest records by <see cref="SevenDaysRewardQuestType"/>.</summary>
    public Dictionary<string, List<SevenDayRewardItemDTO>> m_SevenDaysQuestDic = [];
}

/// <summary>Progress on one quest of the seven-days event.</summary>
public sealed class SevenDayRewardItemDTO
{
    public int id;
    public double cur;
    public int state = QuestStateConstVal.UNFINISH;
    public int day;
}
