/*
 * IsDue tells whether the popup is worth opening, and InitOnceInfo works out one base amount from
 * the time since the last recorded offline moment. Either button pays that amount times its own
 * factor through Grant, the paid one only after its fee is taken. Grant ends in TouchClose, which
 * records the present as the new offline moment, so the same absence is not counted again.
 */
namespace Grimlet.Game;

/// <summary>Pays for the time away through one of two multiplied claims. These are its only buttons: closing it any other way forfeits the amount.</summary>
public sealed class OfflineUI : BaseUi
{
    private const int TipCannotPay = 1006;

    // The entries of the setting.
    private const int PerSecond = 0, RewardItem = 2, Cap = 3, PriceItem = 4, Price = 5, PaidFactor = 6, FreeFactor = 7;

    [Bind] private Button m_AdBtn = null!, m_MoneyBtn = null!;
    [Bind] private Text m_Itemvaluetxt = null!, m_AdText = null!, m_AdAmount = null!, m_MoneyText = null!;
    [Bind] private PriceTag m_Price = null!;
    [Bind] private Image m_MoneyIcon = null!;

    private float m_Amount;

    /// <summary>Whether this start followed an absence that is worth a popup.</summary>
    public static bool IsDue
    {
        // The absence here runs up to the last login, whereas the payout in InitOnceInfo runs up
        // to the present.
        get
        {
            double left = Misc.GetLastOffline();
            return left > 0
                && Passes.GetPassSerial() > GeneralSetting.Int(GeneralConfigConstVal.OFFLINE_OPEN_PASS)
                && Misc.GetLastLoginTime() - left
                    >= GeneralSetting.Int(GeneralConfigConstVal.OFFLINE_LEAST_SECONDS) * DateTimeUtil.m_Sec_Mills;
        }
    }

    private static ItemDTO Fee => new((int)Params[PriceItem], Params[Price], BehaviorTypeConstVal.OPT_OFFLINE);

    private static double[] Params => GeneralSetting.Doubles(GeneralConfigConstVal.OFFLINE_PARAMS);

    public override void TouchClose()
    {
        Misc.SetLastOffline(NowMills);
        Misc.SaveData();
        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        // A clock that was set back gives zero seconds rather than a negative amount. At 0.01 per
        // second, 5,050 seconds make 50.5, which is floored to 50; a cap of 40 would make it 40.
        float secondsAway = (float)Math.Max(0, (NowMills - Misc.GetLastOffline()) / DateTimeUtil.m_Sec_Mills);

        // Nobody can pay with a part of a diamond.
        m_Amount = MathF.Floor(Math.Min(secondsAway * (float)Params[PerSecond], (float)Params[Cap]));
        m_Itemvaluetxt.Value = UiTools.FormateMoney(m_Amount);
        m_MoneyIcon.SetSprite(Tip.Format(CommonResourceConstVal.RESOURCE_PATH, Params[PriceItem]));
        m_AdText.Value = Tip.Text(CommonTips.TipClaimTimes, Params[FreeFactor]);
        m_AdAmount.Value = UiTools.FormateMoney(m_Amount * Params[FreeFactor]);
        m_MoneyText.Value = Tip.Text(CommonTips.TipClaimTimes, Params[PaidFactor]);
        m_Price.Show(Fee, $"{Fee.num}");
        m_AdBtn.OnClick(OnAdBtn);
        m_MoneyBtn.OnClick(OnMoneyBtn);
    }

    private void OnAdBtn() => Grant(Params[FreeFactor], icons: 15);

    private void OnMoneyBtn()
    {
        // A fee that cannot be taken leaves the popup open, so the free claim can still be used.
        if (Inventory.ReduceItem(Fee))
            Grant(Params[PaidFactor], icons: 10);
        else
            FloatingTip.Show(TipCannotPay);
    }

    private void Grant(double factor, int icons)
    {
        // The factor comes after the cap, so a base amount capped at 40 pays 120 at a factor of 3.
        var reward = new ItemDTO((int)Params[RewardItem], m_Amount * factor, BehaviorTypeConstVal.OPT_OFFLINE);
        RewardFlight.Launch(reward.itemId, icons, m_Itemvaluetxt.Node.Position);
        Inventory.AddItem(reward);
        Events.Broadcast(MsgIds.UIFresh);
        TouchClose();
    }
}
