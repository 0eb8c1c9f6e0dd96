namespace Grimlet.Game;

/// <summary>The publisher-side login. The game plays without one, so purchases carry an empty user id.</summary>
public static class ClientData
{
    public const string m_deviceId = "";
    public const string m_secenid = "";
    public const string m_userid = "";
    public const string m_token = "";
    public const string m_playerid = "";
}
