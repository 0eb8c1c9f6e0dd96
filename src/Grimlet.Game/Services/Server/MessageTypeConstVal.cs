/*
 * Numbers the messages; the values key the handler map and are offered to the address format, and
 * 0 means no message.
 */
namespace Grimlet.Game;

/// <summary>The messages of the game server.</summary>
public enum MessageTypeConstVal
{
    None = 0,
    AccountLogin = 1001,
    CheckMail = 1002,
    GetMailReward = 1003,
    RoleSave = 2002,
    GetServerTime = 2006,
    UpdateLeaderboardScore = 3001,
    GetLeaderboard = 3002,
    RankList = 3004,
    UpdateEvilOriginLeaderboardScore = 33001,
    GetEvilOriginLeaderboard = 33002,
}
