namespace Grimlet.Game;

/// <summary>Knows one message of the game server. A handler keeps nothing between requests.</summary>
public abstract class BaseMessageHandler
{
    public const string GameId = "2005";
    protected const string JsonContent = "application/json;charset=UTF-8";

    public abstract MessageTypeConstVal Type { get; }

    protected static RemoteSaveMgr RemoteSave => Managers.GetRemoteSaveMgr();

    /// <summary>Builds the message from the current state and sends it.</summary>
    public abstract void Request(int nextKey);

    public virtual void ErrorResponse(HttpReply request) =>
        Log.Info($"GetRSWebRequestAsyn = error : {request.Error}|{ServerLog.Safe(request.Text)}");

    /// <summary>Handles a successful reply. Whatever it throws leads to <see cref="ErrorResponse"/>.</summary>
    public abstract void Response(string responseText, int nextKey);

    /// <summary>The server answered with a code other than success.</summary>
    public virtual void Refused()
    {
    }

    public virtual void MakeHeader(HttpCall request)
    {
        request.SetHeader("Content-Type", JsonContent);
        SetAccountHeaders(request);
    }

    /// <summary>The address, with "{0}" for the server's base address.</summary>
    public abstract string GetFormat();

    public virtual string GetMethod() => HttpCall.Post;

    protected static void SetAccountHeaders(HttpCall request)
    {
        var account = RemoteSave.GetData();
        request.SetHeader("userid", account.accountId.ToString());
        request.SetHeader("gameid", GameId);
        request.SetHeader("token", account.token);
    }

    /// <summary>The record of a reply; a reply without one is unreadable.</summary>
    protected static T DataOf<T>(string responseText) =>
        GameJson.ToObject<ResponceDTO<T>>(responseText).data ?? throw new InvalidDataException("The reply carries no data.");

    /// <summary>Lets the device's clock stand in for the server's, so that the clock check passes.</summary>
    protected static void TrustDeviceClock() => DateTimeUtil.m_WebDateTime = ((long)DateTimeUtil.DeviceMills).ToString();

    protected void Send(string body, int nextKey) => RemoteSave.GetRSWebRequest((int)Type, body, nextKey);

    protected void SendInEnvelope(string content, int nextKey) =>
        Send(GameJson.ToJson(new RequestDTO { key = (int)Type, content = content }), nextKey);
}
