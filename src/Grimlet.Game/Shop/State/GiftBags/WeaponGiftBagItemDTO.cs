using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>The states of one gift-bag offer.</summary>
public static class WeaponGiftBagState
{
    public const int None = 0;
    public const int CountDown = 1;
    public const int HaveBought = 2;
    public const int PastDue = 3;

    /// <summary>Ended early: by a newer offer for the same weapon, or because the weapon has moved on.</summary>
    public const int NewReplace = 4;
}

/// <summary>One gift bag as it was offered for one weapon.</summary>
public sealed class WeaponGiftBagItemDTOItem
{
    public int GiftId;
    public int GiftState;

    /// <summary>When the offer started.</summary>
    public double CurBagGiftTime;
}

/// <summary>The gift bags that have been offered for one weapon.</summary>
public sealed class WeaponGiftBagItemDTO
{
    public List<WeaponGiftBagItemDTOItem> WpnGift = [];

    /// <summary>How long an offer runs, in milliseconds.</summary>
    public static double OfferMills => GeneralSetting.Double(WEAPON_GIFT_DTTIME) * DateTimeUtil.m_Sec_Mills;

    public int GetState(int giftId) => Find(giftId)?.GiftState ?? WeaponGiftBagState.None;

    public void SetState(int giftId, int state) => FindOrAdd(giftId).GiftState = state;

    public void RecordCurTime(int giftId) => Find(giftId)?.CurBagGiftTime = NowMills;

    /// <summary>Starts the offer of a bag, or starts it again, from now.</summary>
    public void Offer(int giftId)
    {
        SetState(giftId, WeaponGiftBagState.CountDown);
        RecordCurTime(giftId);
    }

    /// <summary>Ends the running offers before their time.</summary>
    public void Clear() => Running().ForEach(gift => gift.GiftState = WeaponGiftBagState.NewReplace);

    /// <summary>Ends the offers whose time has run out, and tells whether there were any.</summary>
    public bool CheckWpnGiftState(double curTime, double dtTime)
    {
        var overdue = Running().FindAll(gift => curTime - gift.CurBagGiftTime >= dtTime);
        overdue.ForEach(gift => gift.GiftState = WeaponGiftBagState.PastDue);
        return overdue.Count > 0;
    }

    /// <summary>The bag on offer now, or -1.</summary>
    public int GetAvailableGiftId() => Available()?.GiftId ?? -1;

    /// <summary>Milliseconds left on the running offer, or -1.</summary>
    public double GetLeftTime() => Available() is { } gift ? gift.CurBagGiftTime + OfferMills - NowMills : -1;

    private List<WeaponGiftBagItemDTOItem> Running() => WpnGift.FindAll(gift => gift.GiftState == WeaponGiftBagState.CountDown);

    private WeaponGiftBagItemDTOItem? Available()
    {
        CheckWpnGiftState(NowMills, OfferMills);
        return Running().FirstOrDefault();
    }

    private WeaponGiftBagItemDTOItem? Find(int giftId) => WpnGift.Find(gift => gift.GiftId == giftId);

    private WeaponGiftBagItemDTOItem FindOrAdd(int giftId)
    {
        if (Find(giftId) is not { } gift)
        {
            gift = new WeaponGiftBagItemDTOItem { GiftId = giftId };
            WpnGift.Add(gift);
        }

        return gift;
    }
}
