namespace Grimlet.Game;

/// <summary>How the SDK's native side answers: one text, to a named method of the component on a named holder.</summary>
public static class NativeMessages
{
    /// <summary>Call on the game's thread.</summary>
    public static void Send(string holderName, string method, string text)
    {
        if (SdkComponent.OnHolder(holderName) is { } receiver)
        {
            receiver.OnNativeMessage(method, text);
            return;
        }
        SdkIntegrateManager.LogWarning($"No holder named {holderName} takes the message {method}");
    }
}
