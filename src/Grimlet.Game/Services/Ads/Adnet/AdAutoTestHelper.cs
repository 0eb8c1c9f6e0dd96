/*
 * Sends the ad steps of an automated test to a test service as JSON. PosLogInfo logs each message
 * and, while the switch set by Initialize is on, hands it to CreateRequest, which builds the call
 * and starts the Send routine. Send waits for the transport, Read turns the answer into an
 * HttpResponseMessage, and the callback receives it. A missing network, a failed call and
 * unreadable JSON reach the callback as code -1.
 */
using System.Text;
using System.Text.Json;

namespace Grimlet.Game;

/// <summary>
/// Lets an automated test follow the first network's steps: each is logged and, when switched on, posted to a test service.
/// </summary>
public sealed partial class AdAutoTestHelper : SdkComponent
{
    private const string Protocol_Version = "1.0.0";
    private const string TAG = "_AdAutoTestHelper_  ";
    private const int AndroidPlatform = 2;

    private static readonly TimeSpan timeOut = TimeSpan.FromSeconds(180);

    /// <summary>
    /// Stays false until Initialize sets it, so steps noted before that are only logged.
    /// </summary>
    private bool AD_AUTO_TEST_HELPER_OPEN;

    public static AdAutoTestHelper? Instance => Registered<AdAutoTestHelper>();

    private static string Url_Ad_Test => RemoteSaveMgr.m_ServerUrl + "api/game/ad/status/info/display";

    public static void Initialize(bool adAutoTestHelperOpen) =>
        Ensure<AdAutoTestHelper>(nameof(AdAutoTestHelper)).AD_AUTO_TEST_HELPER_OPEN = adAutoTestHelperOpen;

    public static void PosLogInfo(string msg)
    {
        // A missing component counts as switched off, so open can be true only when Instance
        // exists; the Instance! below relies on that.
        bool open = Instance?.AD_AUTO_TEST_HELPER_OPEN ?? false;
        SdkIntegrateManager.Log($"{TAG}PosLogInfo    AD_AUTO_TEST_HELPER_OPEN:{open}     {msg}");
        if (open)
            Instance!.CreateRequest(Url_Ad_Test, JsonSerializer.Serialize(new { log_info = msg }), LogOutcome, HttpCall.Post);
    }

    public void CreateRequest(string url, string data, Action<HttpResponseMessage> responseCallback, string method)
    {
        string? version = Global.gApp.gResMgr.GetGameVersion()?.EngineVersion.ToString();
        var call = new HttpCall(method, url) { Body = Encoding.UTF8.GetBytes(data), Timeout = timeOut };
        call.SetHeader("Content-Type", "application/json");
        call.SetHeader("platform", "android");
        // For an engine version that prints as 1.2.3 the value is
        // {"platform":2,"protocol":"1.0.0","version":"1.2.3"}; without a game version, the last
        // field is null.
        call.SetHeader("data", JsonSerializer.Serialize(new { platform = AndroidPlatform, protocol = Protocol_Version, version }));
        SdkIntegrateManager.Log($"{TAG}CreateBaseRequest    data:{data}   \nheadKeyValues:{string.Join(", ", call.Headers)}");
        StartRoutine(Send(call, responseCallback));
    }

    private static IEnumerable<Wait> Send(HttpCall call, Action<HttpResponseMessage> responseCallback)
    {
        if (!OrbisNativeUtil.Instance.HasNetwork)
        {
            responseCallback(new HttpResponseMessage(-1));
            yield break;
        }
        var reply = World.Current.Service<IHttpTransport>().Send(call);
        // The routine resumes here once the reply is there, so Result is read only after the wait.
        yield return Wait.For(reply);
        responseCallback(Read(call, reply.Result));
    }

    private static HttpResponseMessage Read(HttpCall call, HttpReply reply)
    {
        if (reply.Failed)
        {
            SdkIntegrateManager.LogError($"{TAG}http error: {reply.Error} , request:{call.Url}");
            return new HttpResponseMessage(-1, msg: "http error");
        }
        SdkIntegrateManager.Log($"{TAG}webrequest.responseCode111:{reply.Status}");
        SdkIntegrateManager.Log($"{TAG}result------{reply.Text}");
        try
        {
            return GameJson.ToObject<HttpResponseMessage>(reply.Text);
        }
        catch (JsonException error)
        {
            // A body that cannot be parsed becomes an ordinary failure with the parser's message,
            // so the routine still reaches its callback.
            return new HttpResponseMessage(-1, msg: error.Message);
        }
    }

    private static void LogOutcome(HttpResponseMessage reply) =>
        SdkIntegrateManager.Log(TAG + (reply.code == 0 ? "send to server success" : "send to server failed"));

    /// <summary>The test service's reply.</summary>
    public sealed record HttpResponseMessage(int code, string? data = null, string? msg = null);
}
