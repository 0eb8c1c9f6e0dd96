namespace Grimlet.Game.Tests;

/// <summary>Steps that the tests of several areas share.</summary>
public static class Playing
{
    /// <summary>Quits and launches again at another local time, which may be an earlier one.</summary>
    public static void RestartAt(this TestGame game, DateTime time) => game.Restart(time - Clock.Now);

    /// <summary>Quits, flies for some hours, and launches again in another time zone.</summary>
    public static void Fly(this TestGame game, string zone, double hours)
    {
        game.Clock.TravelTo(TimeZoneInfo.FindSystemTimeZoneById(zone));
        game.Restart(TimeSpan.FromHours(hours));
    }

    public static void RestartAfterDays(this TestGame game, int days) => game.Restart(TimeSpan.FromDays(days));

    /// <summary>Makes the last pass of the normal line the current one, however long the line is.</summary>
    public static void ReachLastPass(this TestGame game) => game.ReachPass(game.Tables.m_MaxNormalId % PassMgr.LineSize);

    /// <summary>Enters the hub, closes what opens there by itself, one after another, and names it.</summary>
    public static List<string> Greetings(this TestGame game)
    {
        var greetings = new List<string>();
        for (game.EnterHub(); game.NextGreeting() is { } popup; game.Step())
        {
            greetings.Add(popup.GetName());
            popup.TouchClose();
        }

        return greetings;
    }

    public static void TapOnceShown(this TestGame game, string widget)
    {
        game.RunUntil(() => game.CanTap(widget));
        game.Tap(widget);
    }

    /// <summary>Where the mouse is after a tap on a widget.</summary>
    public static Vector2 PlaceOf(this TestGame game, string widget)
    {
        game.RunUntil(() => game.CanTap(widget));
        return game.World.Get<UiSystem>().TapPoint(game.Widget(widget))!.Value;
    }

    /// <summary>Hands the game a paid order, as the store does, with no panel open.</summary>
    public static void Deliver(this TestGame game, string productKey)
    {
        var result = new OrbisPurchaseUtilsPlugin.PayResult
        {
            status = OrbisPurchaseUtilsPlugin.PayResult.Paid,
            orderId = $"order-{game.Data.GetMiscMgr().SumPurchaseTimes}",
            productId = ProductCatalogue.Prefix + productKey,
        };
        OrbisPurchaseUtilsPlugin.Instance.onPayCallBack(GameJson.ToJson(result));
    }

    /// <summary>How much more of an item the player holds after an action.</summary>
    public static double Gain(this TestGame game, int itemId, Action action)
    {
        double before = game.Amount(itemId);
        action();
        return game.Amount(itemId) - before;
    }
}
