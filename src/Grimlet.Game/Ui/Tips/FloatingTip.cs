namespace Grimlet.Game;

/// <summary>Asks for a message that floats over everything for a second.</summary>
public static class FloatingTip
{
    public static void Show(int tipId) => Global.gApp.gMsgDispatcher.Broadcast(MsgIds.ShowGameTipsByID, tipId);

    public static void Show(int tipId, string param) => Global.gApp.gMsgDispatcher.Broadcast(MsgIds.ShowGameTipsByIDAndParam, tipId, param);

    public static void Show(string text) => Global.gApp.gMsgDispatcher.Broadcast(MsgIds.ShowGameTipsByStr, text);

    /// <summary>Names the item that the player has too little of.</summary>
    public static void ShowShortOf(int itemId) => Show(CommonTips.TipShortOf, Tip.ItemName(itemId));
}
