/*
 * Asks the server for its time and the announced app version, and puts both into DateTimeUtil. A
 * refusal or an error ends in TrustDeviceClock instead.
 */
namespace Grimlet.Game;

/// <summary>Fetches the server's time and the announced app version. Without an answer the device's clock is trusted.</summary>
public sealed class GetServerTimeMessageHandler : BaseMessageHandler
{
    public override MessageTypeConstVal Type => MessageTypeConstVal.GetServerTime;

    public override void Request(int nextKey) =>
        SendInEnvelope(GameJson.ToJson(new ChannelDTO { channel = DataDownTools.Channal }), nextKey);

    public override void Response(string responseText, int nextKey)
    {
        var channel = DataOf<ChannelDTO>(responseText);
        // A reply without the field leaves mills at 0 and is caught here too. The exception leads
        // to ErrorResponse, and so to the device's clock.
        if (channel.mills <= 0)
            throw new InvalidDataException("The reply carries no time.");
        DateTimeUtil.m_WebDateTime = channel.mills.ToString();
        // Set only on success; the fallback to the device's clock leaves it as it was.
        DateTimeUtil.m_ChannelEngineUrl = channel;
        Log.Info("GetWebUnixTimeAsyn = " + ServerLog.Safe(responseText));
    }

    public override void Refused() => TrustDeviceClock();

    public override void ErrorResponse(HttpReply request)
    {
        base.ErrorResponse(request);
        TrustDeviceClock();
    }

    public override string GetFormat() => "{0}vj/api";
}
