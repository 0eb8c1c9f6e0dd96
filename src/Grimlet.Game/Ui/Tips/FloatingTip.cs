namespace Grimlet.Game;

/// <summary>Asks for a message that floats over everything until it can be read.</summary>
public static class FloatingTip
{
    private const float LeastSeconds = 2.5f;
    private const float SecondsPerLetter = 0.02f;

    public static float ReadingSeconds(string text) => LeastSeconds + text.Length * SecondsPerLetter;

    public static void Show(int tipId) => Global.gApp.gMsgDispatcher.Broadcast(MsgIds.ShowGameTipsByID, tipId);

    public static void Show(int tipId, string param) => Global.gApp.gMsgDispatcher.Broadcast(MsgIds.ShowGameTipsByIDAndParam, tipId, param);

    public static void Show(string text) => Global.gApp.gMsgDispatcher.Broadcast(MsgIds.ShowGameTipsByStr, text);

    /// <summary>Names the item that the player has too little of.</summary>
    public static void ShowShortOf(int itemId) => Show(CommonTips.TipShortOf, Tip.ItemName(itemId));
}
