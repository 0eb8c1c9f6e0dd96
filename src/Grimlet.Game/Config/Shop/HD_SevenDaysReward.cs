namespace Grimlet.Game.Data;

/// <summary>The quests of the seven-day event.</summary>
public sealed class HD_SevenDaysReward : Table<int, HD_SevenDaysRewardItem>;
