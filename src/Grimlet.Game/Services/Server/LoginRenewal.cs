namespace Grimlet.Game;

/// <summary>Logs in again for a message whose login the server refused, and has the message sent once more after it.</summary>
internal static class LoginRenewal
{
    private const int MostInARow = 3;

    /// <summary>Refusals in a row, by message type. A resent message has a new carrier, so the count cannot live in one.</summary>
    private static readonly PerGame<Dictionary<int, int>> s_refusals = new(() => []);

    /// <summary>False if the message has been refused too often, and so has failed.</summary>
    public static bool TryStart(int messageType)
    {
        int refusals = s_refusals.Value.GetValueOrDefault(messageType);
        if (refusals >= MostInARow)
        {
            End(messageType);
            return false;
        }
        s_refusals.Value[messageType] = refusals + 1;
        MessageHandlerFactory.GetInstance().Request((int)MessageTypeConstVal.AccountLogin, messageType);
        return true;
    }

    /// <summary>Forgets the refusals of a message that got another answer, or will get none. Tells whether there were any.</summary>
    public static bool End(int messageType) => s_refusals.Value.Remove(messageType);
}
