namespace Grimlet.Game;

/// <summary>The base of the leaderboard messages, which all send the player's own entry.</summary>
public abstract class LeaderboardMessageHandler : BaseMessageHandler
{
    public const int CommonBoard = 11;
    public const int EvilOriginBoard = 100;

    /// <summary>In their first week players compete with those who began on the same weekday: Monday 21 to Sunday 27.</summary>
    private const int NewcomerBoards = 20;
    private const int NewcomerDays = 7;

    /// <summary>The board of an account created at that moment; both times are in UTC.</summary>
    public static int BoardOf(DateTime createdUtc, DateTime nowUtc)
    {
        if ((nowUtc.Date - createdUtc.Date).Days >= NewcomerDays)
            return CommonBoard;
        return NewcomerBoards + (createdUtc.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)createdUtc.DayOfWeek);
    }

    public override void Request(int nextKey)
    {
        string name = Managers.GetBaseAttrMgr().Name;
        long accountId = RemoteSave.GetData().accountId;
        if (string.IsNullOrEmpty(name) || accountId < 1)
            return;
        var entry = new LeaderboardDTO { uni = accountId.ToString(), name = name, robot = Weapons.GetMaxWeaponRank() };
        if (Weapons.GetMaxWeaponDTO() is { } best)
        {
            entry.weapon = Tables.GetItemDataByName(best.id)?.id ?? 0;
            entry.weaponLv = best.level;
        }
        SetScore(entry);
        SendInEnvelope(GameJson.ToJson(entry), nextKey);
    }

    public override void Response(string responseText, int nextKey) =>
        Log.Info("UpdateLeaderboardScore Response = " + ServerLog.Safe(responseText));

    public override void ErrorResponse(HttpReply request)
    {
        base.ErrorResponse(request);
        TrustDeviceClock();
    }

    public override string GetFormat() => "{0}vj-leaderboard/api";

    protected static void SetEvilOriginScore(LeaderboardDTO entry)
    {
        entry.score = (long)Evil.GetEvilOriginScore();
        entry.leaderboardId = EvilOriginBoard;
    }

    /// <summary>The score is the number of normal passes cleared.</summary>
    protected virtual void SetScore(LeaderboardDTO entry)
    {
        bool clearedAll = Passes.GetData().curPassId >= Tables.m_MaxNormalId && Passes.GetHasPassedMaxPass();
        entry.score = Passes.GetPassSerial() - (clearedAll ? 0 : 1);

        var nowUtc = Clock.UtcNow;
        var createdUtc = Misc.GetCreateDate() - Clock.Zone.GetUtcOffset(nowUtc);
        entry.leaderboardId = BoardOf(createdUtc, nowUtc);
        Log.Info($"createDateUTC = {createdUtc} | createDateUTC.DayOfWeek = {createdUtc.DayOfWeek} | board = {entry.leaderboardId}");
    }
}
