namespace Grimlet.Game;

/// <summary>One period of the season pass: its days, its range of quest ids (both ends included), and its start date as written.</summary>
public sealed record BattlePassCfgDTO(DateTime start, DateTime end, int questStart, int questEnd, string id);
