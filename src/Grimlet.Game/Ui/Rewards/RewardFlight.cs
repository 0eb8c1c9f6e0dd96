namespace Grimlet.Game;

/// <summary>What reward flights need of the top bar.</summary>
public interface IRewardCounters
{
    /// <summary>Holds an item's counter at its shown amount or lets it show the live one, and optionally bounces it.</summary>
    void UnLockById(int itemId, bool endLock, bool playDT);

    /// <summary>Where icons of that item fly to; none for an item that has no place on the bar.</summary>
    Node? GetIconById(int itemId);
}

/// <summary>Shows rewards arriving. It grants nothing.</summary>
public static class RewardFlight
{
    internal static IRewardCounters? TopBar => Panels.GetPanelCompent<IRewardCounters>(Wndid.CommonPanel);

    /// <summary>Sends icons of an item from a place on the canvases to its counter, which catches up when the last one lands.</summary>
    public static void Launch(int itemId, double count, Vector3 from) =>
        Global.gApp.gMsgDispatcher.Broadcast(MsgIds.ShowRewardGetEffect, itemId, count, from);

    /// <summary>Flies a list of items, or lists them in a popup if any of them cannot fly.</summary>
    public static void Launch(List<ItemDTO> items, Vector3 from) =>
        Global.gApp.gMsgDispatcher.Broadcast(MsgIds.ShowRewardGetEffectDTO, items, from);

    /// <summary>Keeps a counter at its old amount through a grant. A <see cref="Launch(int, double, Vector3)"/> must follow.</summary>
    public static void HoldCounter(int itemId) => TopBar?.UnLockById(itemId, false, false);
}
