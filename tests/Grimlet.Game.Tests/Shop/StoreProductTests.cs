/*
 * Takes each product through one life in a fresh game: the price on its button, a declined
 * payment, a paid one, then attempts beyond its limit. The counter supplies the way, the button
 * and the promise, while the test switches the store mode and compares the goods gained with the
 * goods shown. The counter's preparation has to come before the first walk, and the promise has to
 * be read before the paid tap.
 */
using Grimlet.Platform;

namespace Grimlet.Game.Tests;

/// <summary>Every product of the catalogue, bought by taps where <see cref="StoreCounter"/> says that it is sold.</summary>
public class StoreProductTests
{
    public static TheoryData<string> Products => [.. ProductCatalogue.Keys.Except(StoreCounter.Unsold)];

    [Theory]
    [MemberData(nameof(Products))]
    public void A_product_shows_its_price_brings_exactly_what_it_showed_only_when_paid_and_keeps_its_limit(string product)
    {
        using var game = TestGame.AtPass(Shopping.EveryEntryIntroduced);
        int Bought() => game.Data.GetMiscMgr().PurchaseTimesDic.GetValueOrDefault(product);
        var counter = StoreCounter.Of(product);
        counter.Prepare(game);
        game.ComeBack();
        Assert.True(counter.Walk(game), "the way to the offer is closed");
        game.Run(1f);
        var prices = game.Widget(counter.Button).GetAllInChildren<Text>().Select(label => label.Value);
        Assert.Contains(OrbisPurchaseUtilsPlugin.FindByKey(product)!.price, prices);

        game.Platform.Options.Store = StoreMode.Ask;
        string asked = "";
        Assert.Empty(game.Gains(() =>
        {
            game.Tap(counter.Button);
            game.RunUntil(() => game.CanTap("Decline"));
            asked = game.TextOf("ProductName");
            game.Tap("Decline");
        }));
        Assert.Equal(0, Bought());

        game.Platform.Options.Store = StoreMode.Pay;
        game.ComeBack();
        Assert.True(counter.Walk(game), "a cancelled payment ended the offer");
        game.Run(1f);
        var promised = counter.Promise(game);
        // A surprise is awaited inside the measured action, so its prize still counts as gained.
        var gained = game.Gains(() =>
        {
            game.TapAndCollect(counter.Button);
            promised = counter.Surprise?.Invoke(game) ?? promised;
        });
        Assert.Equal(promised, gained);

        // The store names a number only where there is more than one, and no contents of a pack.
        double sold = Math.Max(1, gained.GetValueOrDefault(ProductKey.Parse(product).ItemId));
        // A pack whose contents have other ids gains none of its own, and the 0 becomes 1, which
        // matches a name without " × ".
        Assert.Equal($"{sold}", asked.Split(" × ").ElementAtOrDefault(1) ?? "1");

        // A limit of 3 gives 4 attempts: one is paid above, three follow, and the count must stop
        // at 3. No limit gives 2 attempts, and both must count.
        int attempts = (counter.Limit ?? 1) + 1;
        for (int attempt = 1; attempt < attempts; attempt++)
        {
            Assert.Empty(game.Gains(() => game.ComeBack()));
            if (counter.Walk(game) && game.IsShown(counter.Button))
                game.TapAndCollect(counter.Button);
        }

        Assert.Equal(counter.Limit ?? attempts, Bought());
    }
}
