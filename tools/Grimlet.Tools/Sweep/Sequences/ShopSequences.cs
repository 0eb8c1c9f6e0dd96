/*
 * Supplies the sweep with drive scripts for purchases, draws and upgrades. Most go through Visit,
 * which starts from the established player and walks to the right panel before the interrupted
 * steps begin. Those that need another player or stage build their Sequence directly.
 */
namespace Grimlet.Tools;

/// <summary>Everything that takes a price, shows something for a while and brings a prize.</summary>
public sealed class ShopSequences : ISequences
{
    /// <summary>
    /// A sequence may hold one payment at most, so "slots" buys its tickets in the setup, with the
    /// same taps that are the steps of "tickets", and leaves only the spin to be interrupted.
    /// </summary>
    public IEnumerable<Sequence> Sequences() =>
    [
        Visit("chest", "tap TabShop\nrun 0.5", "tap VEXBoxBtn\ntap ConfirmCommonUI/Confirm\nrun 9\nhome"),
        Visit("chest-of-ten", "tap TabShop\nrun 0.5", "tap VexBoxTenBtn\ntap ConfirmCommonUI/Confirm\nrun 9\nhome"),
        Visit("video", "tap TabShop\nrun 0.5", "tap AdBoxBtn\nrun 9\nhome"),
        Visit("store", "tap TabShop\nrun 0.5", "tap ShopVexItemUI1/BuyBtn\nrun 4\nhome"),
        Visit("card", "open MonthCardUI", "tap ADBuyBtn\nrun 4\nhome"),
        Visit("talent", "tap TabSkill\nrun 0.5", "tap UpBtn\nrun 8\nhome"),
        Visit("lottery", "open LotteryUI", "tap OpenBtn\ntap BuyKeyConfirm\nrun 4\ntap Pick3\nrun 4\nhome"),
        Visit("tickets", "open RobotLotteryUI", "tap SpinBtn\nrun 0.5\ntap ShopBuy2Btn\nrun 3\nhome"),
        Visit("slots", "open RobotLotteryUI\ntap SpinBtn\nrun 0.5\ntap ShopBuy2Btn\nrun 3\nhome\nopen RobotLotteryUI", "tap SpinBtn\nrun 6\nhome"),
        Visit("mail", "relaunch\nhome\nopen MailUI\nrun 2", "tap MailItemUI1\nrun 1\ntap BtnReceive\nrun 2\nhome")
            with { Collect = "open MailUI\nrun 2\nhome" },
        new("inheritance", Players.New + "train 15\nreach 25\nhub\nhome", "tap TabWeapon\nrun 6\nhome"),
        new("wheel", "server Up\nstage EvilLevelUI\nown 7005 500\nhub\nwait Naming\ntap OkBtn\nwait TurnTableUI\nrun 0.5", "tap LuckBuyBtn\nrun 9\nhome"),
    ];

    /// <summary>
    /// The way follows the player without a separator, which works because Established ends in a
    /// newline.
    /// </summary>
    private static Sequence Visit(string name, string way, string steps) => new(name, $"{Players.Established}{way}", steps);
}
