using Grimlet.Platform;

namespace Grimlet.Game.Tests;

/// <summary>What a customer does: walk to an offer, read what it promises, tap, and count what came of it.</summary>
public static class Shopping
{
    /// <summary>From this pass on the main screen shows all its entries.</summary>
    public const int EveryEntryIntroduced = 56;

    private const int MysteryGemOfLevel0 = 910000;
    private const string OfferSettings = "tables/GeneralConfig/offers.csv";

    /// <summary>Tables by which the limited weapon opens by itself from the start.</summary>
    public static DriveOptions LimitedWeaponIntroduced => new()
    {
        Content = ContentLibrary.Shipped.With(
            (OfferSettings, ContentLibrary.Shipped.ReadText(OfferSettings).Replace("\nTimeGiftShowPass,60,", "\nTimeGiftShowPass,0,"))),
    };

    /// <summary>Looks for an entry of the main screen, in the drawer too.</summary>
    public static bool HasEntry(this TestGame game, string entry)
    {
        if (!game.IsShown(entry) && game.TryTap("Left/DownBtn"))
            game.Run(0.6f);
        return game.IsShown(entry);
    }

    public static void Enter(this TestGame game, string entry, string panel)
    {
        Assert.True(game.HasEntry(entry), $"the main screen has no entry {entry}");
        game.Tap(entry);
        game.WaitFor(panel);
    }

    /// <summary>Quits, and is back on the main screen so many days later.</summary>
    public static void ComeBack(this TestGame game, int days = 0)
    {
        game.RestartAfterDays(days);
        game.EnterQuietHub();
    }

    /// <summary>Taps a button, waits for whatever show it starts, and puts away the popup of received items.</summary>
    public static void TapAndCollect(this TestGame game, string button) => game.TapAndCollect(() => game.Tap(button));

    public static void TapAndCollect(this TestGame game, Action tap)
    {
        tap();
        game.Run(2f);
        game.RunUntil(() => !game.App.gGameCtrl.GetHasGlobalTouchMask());
        game.App.gUiMgr.ClosePanel(Wndid.CommonGetItemUI);
    }

    /// <summary>How much of an item a tap brings.</summary>
    public static double Take(this TestGame game, string button, int itemId) => game.Gain(itemId, () => game.TapAndCollect(button));

    /// <summary>All that a tap brings and costs.</summary>
    public static Goods Take(this TestGame game, string button) => game.Gains(() => game.TapAndCollect(button));

    /// <summary>Cancels the payment once, which must bring nothing, and then pays.</summary>
    public static double Buy(this TestGame game, string button, int itemId)
    {
        int purchases = game.Data.GetMiscMgr().SumPurchaseTimes;
        game.Platform.Options.Store = StoreMode.Cancel;
        Assert.Equal((0, purchases), (game.Take(button, itemId), game.Data.GetMiscMgr().SumPurchaseTimes));
        game.Platform.Options.Store = StoreMode.Pay;
        return game.Take(button, itemId);
    }

    /// <summary>Skips the video once, which must bring nothing, and then watches it.</summary>
    public static Goods Watch(this TestGame game, string button)
    {
        game.Platform.Options.Video = VideoMode.Skip;
        Assert.Empty(game.Take(button));
        game.Platform.Options.Video = VideoMode.Reward;
        return game.Take(button);
    }

    /// <summary>Every change to the player's possessions that an action makes.</summary>
    public static Goods Gains(this TestGame game, Action action)
    {
        var before = game.Possessions().ToList();
        action();
        return Goods.Of(game.Possessions().Concat(before.Select(held => (held.ItemId, -held.Amount))));
    }

    /// <summary>The items in the cells at and below some widgets, with the amounts written on them.</summary>
    public static Goods Shown(this TestGame game, params string[] widgets) => Goods.Of(widgets
        .SelectMany(widget => game.Widget(widget).GetAllInChildren<ItemShowNode>())
        .Select(cell => (Kind(game.Tables.ItemData[cell.ItemId]), cell.AmountShown())));

    public static double AmountShown(this ItemShowNode cell)
    {
        string text = cell.NumText!.Value.TrimStart('×', 'X');
        return text.EndsWith('k') ? 1000 * double.Parse(text[..^1]) : double.Parse(text);
    }

    /// <summary>The item that has the name which a label shows.</summary>
    public static int ItemNamed(this TestGame game, string label) =>
        game.Tables.ItemData.items.First(item => Tip.Text(item.sourceLanguage) == game.TextOf(label)).id;

    /// <summary>Packages and passes are only receipts for what they held or unlocked.</summary>
    private static IEnumerable<(int ItemId, double Amount)> Possessions(this TestGame game) => game.Tables.ItemData.items
        .Where(item => GameItemFactory.GetInstance().Serves(item.showtype))
        .Where(item => item.showtype is not (ItemTypeConstVal.PACKAGE or ItemTypeConstVal.RANDOM_GEM))
        .Select(item => (Kind(item), game.Amount(item.id)));

    /// <summary>A mystery gem promises only a level, so every gem counts as the mystery gem of its level.</summary>
    private static int Kind(ItemItem item) =>
        ItemTypeConstVal.GemTypeMap.Contains(item.showtype) ? MysteryGemOfLevel0 + GemMgr.LevelOf(item.id) : item.id;
}

/// <summary>Amounts by item id; none of them is 0.</summary>
public sealed class Goods : SortedDictionary<int, double>
{
    public static Goods Of(params IEnumerable<(int ItemId, double Amount)> items)
    {
        var goods = new Goods();
        foreach (var kind in items.GroupBy(item => item.ItemId, item => item.Amount).Where(kind => Math.Abs(kind.Sum()) > 1e-6))
            goods[kind.Key] = Math.Round(kind.Sum(), 3);
        return goods;
    }

    public Goods With(int itemId, double amount) => Of(this.Select(held => (held.Key, held.Value)).Append((itemId, amount)));

    public Goods Times(int factor) => Of(this.Select(held => (held.Key, held.Value * factor)));
}
