/*
 * Runs one message as a routine: it waits for pending save writes, builds the call through the
 * type's handler, sends it and sorts the reply. Login replies are judged by their status, other
 * replies by their envelope code. A message whose login was refused goes to LoginRenewal, which
 * sends a login with that message as its follow-up. Remaining outcomes reach the handler as a
 * response, a refusal or an error.
 */
using System.Text;
using System.Text.Json;

namespace Grimlet.Game;

/// <summary>Carries one request to the game server and its reply back to the handler, then removes itself.</summary>
public sealed class RemoteSaveUtil : Component
{
    private const int Login = (int)MessageTypeConstVal.AccountLogin;
    private const int LoginNeeded = -999;

    private int m_RequestKey;
    private string m_Content = "";
    /// <summary>
    /// The message waiting behind this one. On a login sent by LoginRenewal it is the refused
    /// message, or the login itself when a login was refused.
    /// </summary>
    private int m_NextKey;

    private static SaveKeeper Saves => World.Current.Get<SaveKeeper>();

    private static MessageHandlerFactory Handlers => MessageHandlerFactory.GetInstance();

    /// <summary>
    /// Has to run before OnStart, since the routine reads these fields; GetRSWebRequest calls it
    /// right after adding the component.
    /// </summary>
    public void PrepareRequest(int requestKey, string content, int nextKey)
    {
        m_RequestKey = requestKey;
        m_Content = content;
        m_NextKey = nextKey;
    }

    protected override void OnStart() => StartRoutine(GetRSWebRequestAsyn());

    private IEnumerable<Wait> GetRSWebRequestAsyn()
    {
        // The server must not know of anything that a kill could still undo here.
        if (Saves.IsWriting)
            yield return Wait.Until(() => !Saves.IsWriting);
        if (MakeCall() is { } call)
        {
            Log.Info($"{NowMills} {call.Method} SendWebRequest");
            var reply = World.Current.Service<IHttpTransport>().Send(call);
            yield return Wait.For(reply);
            DealResponce(reply.Result);
        }
        Destroy();
    }

    private HttpCall? MakeCall()
    {
        if (Handlers.HandlerOf(m_RequestKey) is not { } handler)
            return null;
        // The format may use the server address as {0}, the message type as {1} and the content as
        // {2}.
        string url = string.Format(handler.GetFormat(), RemoteSaveMgr.m_ServerUrl, m_RequestKey, m_Content);
        Log.Info($"{m_RequestKey}|{url}");
        string method = handler.GetMethod();
        if (method is not (HttpCall.Get or HttpCall.Post))
        {
            Log.Error("no this method baseMessageHandler.GetMethod() = " + method);
            return null;
        }
        var call = new HttpCall(method, url) { Body = method == HttpCall.Post ? Encoding.UTF8.GetBytes(m_Content) : null };
        handler.MakeHeader(call);
        // A header without a value, such as a mail id whose guard has been cleared, means that the
        // call is not sent.
        return call.Headers.TrueForAll(header => header.Value != null) ? call : null;
    }

    private void DealResponce(HttpReply reply)
    {
        if (reply.Failed)
        {
            Fail(reply);
            return;
        }
        try
        {
            bool packed = reply.ContentEncoding?.Contains("gzip", StringComparison.OrdinalIgnoreCase) == true;
            string text = packed ? GZipUtils.Decompress(reply.Body) : reply.Text;
            Log.Info($"{NowMills} GetRSWebRequestAsyn = {ServerLog.Safe(text)}");
            if (m_RequestKey == Login)
                DealLoginReply(reply, text);
            else
                DealMessageReply(reply, text);
        }
        catch (Exception error)
        {
            // Malformed replies raise these three kinds and are not logged as errors; other kinds
            // are. Both end in Fail, even if the handler's own Response threw, so it can release
            // what it holds.
            if (error is not (JsonException or InvalidDataException or FormatException))
                Log.Error($"The reply to message {m_RequestKey} could not be handled: {error}");
            Fail(reply with { Error = error.Message });
        }
    }

    private void DealMessageReply(HttpReply reply, string text)
    {
        var envelope = GameJson.ToObject<ResponceDTO>(text);
        if (envelope.code != 0)
            Log.Info("GetRSWebRequestAsyn = responceDTO.code : " + envelope.code);
        if (envelope.code == LoginNeeded)
        {
            // The first three refusals in a row each start a login and leave the outcome open, so
            // the handler hears nothing yet. The fourth finds a count of 3, returns false and
            // fails the message.
            if (!LoginRenewal.TryStart(m_RequestKey))
                Fail(reply with { Error = "The server keeps refusing the login." });
            return;
        }

        LoginRenewal.End(m_RequestKey);
        // The reply may name another message type in its key; a key of 0 means the type that was
        // sent.
        if (envelope.code == 0)
            Handlers.Responce(envelope.key != 0 ? envelope.key : m_RequestKey, text, m_NextKey);
        else
            Handlers.HandlerOf(m_RequestKey)?.Refused();
    }

    private void DealLoginReply(HttpReply reply, string text)
    {
        var login = GameJson.ToObject<PlatformResponceDTO>(text);
        if (login.status == "ok")
        {
            // A login that was refused is followed by two, and only the second ends the row.
            if (m_NextKey != Login)
                LoginRenewal.End(Login);
            Handlers.Responce(Login, text, m_NextKey);
            return;
        }
        // The new login has Login as its follow-up. This one still fails below, which also tells
        // the message that waited for it.
        if (GameJson.ToObject<ResponceDTO>(text).code == LoginNeeded)
            LoginRenewal.TryStart(Login);
        Log.Info($"GetRSWebRequestAsyn = PlatformResponceDTO.status : {login.status}, PlatformResponceDTO.status : {login.msg}");
        Fail(reply);
    }

    private void Fail(HttpReply reply)
    {
        Handlers.ErrorResponce(m_RequestKey, reply);
        if (m_RequestKey != Login)
        {
            LoginRenewal.End(m_RequestKey);
        }
        else if (m_NextKey != Login && LoginRenewal.End(m_NextKey))
        {
            // The message that waited for this login will never be sent, and has to hear of it.
            Handlers.ErrorResponce(m_NextKey, reply);
        }
    }
}
