namespace Grimlet.Game;

/// <summary>
/// What has reached the player and is still to be shown. An item can turn into another as it is granted: a mystery gem into a gem, and a
/// thing that he has already into its replacement. The next list that names such an item shows what has become of it.
/// </summary>
public static class Arrivals
{
    private static readonly PerGame<List<ItemDTO>> s_unseen = new(() => []);
    private static readonly PerGame<List<(int ItemId, ItemDTO Received)>> s_changed = new(() => []);
    private static readonly PerGame<List<int>> s_reasons = new(() => []);

    /// <summary>Has the next list say what it, or a part of it, has come for.</summary>
    public static void Explain(int tip)
    {
        if (!s_reasons.Value.Contains(tip))
            s_reasons.Value.Add(tip);
    }

    /// <summary>Notes what an item has turned into. Unless a list of the same frame names it, it gets one of its own.</summary>
    public static void Change(int itemId, ItemDTO received)
    {
        s_changed.Value.Add((itemId, received));
        ShowSoon();
    }

    /// <summary>Granted items as the player has received them. A screen that shows them only later has to ask at once.</summary>
    public static List<ItemDTO> AsReceived(IEnumerable<ItemDTO> granted) => [.. granted.SelectMany(AsReceived).Where(item => item.num > 0)];

    /// <summary>Grants rewards, which fly to the top bar from a place on the canvases. If one has no counter there, all are listed.</summary>
    public static void Grant(List<ItemDTO> rewards, Vector3 from)
    {
        rewards.ForEach(reward => RewardFlight.Launch(reward.itemId, reward.num, from));
        Inventory.AddItem(rewards);
        if (rewards.Exists(reward => !RewardEffectUi.CanFly(reward.itemId)))
            ShowInTurn(rewards);
    }

    /// <summary>Lists granted items that no screen shows.</summary>
    public static void ShowInTurn(IEnumerable<ItemDTO> granted)
    {
        s_unseen.Value.AddRange(AsReceived(granted));
        ShowSoon();
    }

    /// <summary>Shows all that the player has not seen yet. The hub asks for it whenever it opens.</summary>
    public static void Show()
    {
        List<ItemDTO> items = [.. s_unseen.Value, .. s_changed.Value.Select(change => change.Received)];
        s_unseen.Value.Clear();
        s_changed.Value.Clear();
        string reason = string.Join(" · ", s_reasons.Value.Select(Tip.Text));
        s_reasons.Value.Clear();
        if (items.Count == 0)
            return;

        CommonGetItemUI.Show([.. items.GroupBy(item => item.itemId).Select(kind => new ItemDTO(kind.Key, kind.Sum(item => item.num), 0))]);
        Panels.GetOpenPanelCompent<CommonGetItemUI>(Wndid.CommonGetItemUI)?.Explain(reason);
    }

    /// <summary>Over the popup that is open now, or as soon as none is.</summary>
    private static void ShowSoon()
    {
        if (!Panels.CheckPanelExit(Wndid.CommonPanel))
            return;

        Panels.InTurn(Show, over: Panels.TopPopup);
        Panels.InTurn(Show);
    }

    private static IEnumerable<ItemDTO> AsReceived(ItemDTO item)
    {
        // What was replaced counts as none.
        var changes = s_changed.Value.Where(change => change.ItemId == item.itemId).Take(Math.Max(1, (int)item.num)).ToList();
        s_changed.Value.RemoveAll(changes.Contains);
        return changes.Count > 0 ? changes.Select(change => change.Received) : [item];
    }
}
