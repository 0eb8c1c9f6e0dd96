/*
 * Maps each registered message type to one handler and forwards requests, replies and failures to
 * it. RemoteSaveUtil looks up the handler here to build its call, and comes back with the outcome.
 * One handler object serves all messages of its type, so the follow-up travels as an argument.
 */
namespace Grimlet.Game;

/// <summary>Sends game-server messages by type, and routes their replies to the handlers.</summary>
public sealed class MessageHandlerFactory
{
    private static readonly MessageHandlerFactory s_instance = new();

    /// <summary>
    /// Types must be unique, because ToDictionary throws on a duplicate and the shared instance
    /// could not be built.
    /// </summary>
    private readonly Dictionary<int, BaseMessageHandler> m_MessageHandlerMap = new BaseMessageHandler[]
    {
        new AccountLoginMessageHandler(),
        new RoleSaveMessageHandler(),
        new GetServerTimeMessageHandler(),
        new CheckMailMessageHandler(),
        new GetMailRewardMessageHandler(),
        new UpdateLeaderboardScoreMessageHandler(),
        new GetLeaderboardMessageHandler(),
    }.ToDictionary(handler => (int)handler.Type);

    public static MessageHandlerFactory GetInstance() => s_instance;

    public void Request(MessageTypeConstVal messageType, MessageTypeConstVal nextKey = MessageTypeConstVal.None) =>
        Request((int)messageType, (int)nextKey);

    /// <param name="nextKey">A message to send once this one has been answered, where the handler supports that; 0 for none.</param>
    public void Request(int messageType, int nextKey = 0)
    {
        // None is skipped silently, so a caller can pass on an absent follow-up without checking
        // it.
        if (messageType != (int)MessageTypeConstVal.None)
            HandlerOf(messageType)?.Request(nextKey);
    }

    public void Responce(int messageType, string responseText, int nextKey) => HandlerOf(messageType)?.Response(responseText, nextKey);

    public void ErrorResponce(int messageType, HttpReply request) => HandlerOf(messageType)?.ErrorResponse(request);

    internal BaseMessageHandler? HandlerOf(int messageType)
    {
        // An unregistered type is logged and yields null, which turns the forwarding calls above
        // into no-ops.
        if (!m_MessageHandlerMap.TryGetValue(messageType, out var handler))
            Log.Info("没有处理类 message = " + messageType);
        return handler;
    }
}
