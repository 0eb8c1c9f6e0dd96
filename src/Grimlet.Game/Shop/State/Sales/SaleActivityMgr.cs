using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>Counts what the player takes in the discount sale, whose offers are limited by the day or for the whole sale.</summary>
public sealed class SaleActivityMgr : BaseDataMgr<SaleActivityDTO>
{
    public const string s_SaveFileName = "saleactivity";

    private DateWindow m_Window;

    public SaleActivityMgr() => OnInit();

    public double m_ActivityStartTime => m_Window.Start;

    public double m_ActivityEndTime => m_Window.End;

    private static IEnumerable<DiamondOfferItem> DailyOffers => Tables.DiamondOffer_data.items.Where(offer => offer.diamondOfferReset == 1);

    public override void OnInit()
    {
        Init(s_SaveFileName);
        FirstDataInit();
    }

    public void FirstDataInit()
    {
        m_Data ??= new SaleActivityDTO();
        m_Window = DateWindow.FromSetting(DIAMOND_OFFER_END_DAY);
    }

    public void AfterInit() => CheckResetData(0);

    /// <summary>Clears every count for a new sale and the daily ones for a new day. A time of 0 means now.</summary>
    public void CheckResetData(double curTime)
    {
        curTime = OrNow(curTime);
        bool sameSale = DateTimeUtil.IsSameLocalTime(m_Data.m_ActivityEndTime, m_Window.End);
        if (curTime > m_Window.End || (sameSale && !Today.HasTurnedSince(m_Data.m_LastResetTime)))
            return;

        if (sameSale)
        {
            foreach (var offer in DailyOffers)
                m_Data.m_GoodsDTOs[offer.id.ToString()] = 0;
        }
        else
        {
            m_Data.m_ActivityEndTime = m_Window.End;
            m_Data.m_GoodsDTOs.Clear();
        }

        m_Data.m_LastResetTime = curTime;
        SaveData();
        Events.Broadcast(MsgIds.FreshDiamondOffer);
    }

    public int GetBuyCountById(int id) => m_Data.m_GoodsDTOs.GetValueOrDefault(id.ToString());

    /// <summary>Counts one take. A paid offer is counted by its delivery, which may come after the sale's screen has closed.</summary>
    public void AddBuyCountById(int id) => SetBuyCountById(id, GetBuyCountById(id) + 1);

    public void SetBuyCountById(int id, int newBuyCount)
    {
        m_Data.m_GoodsDTOs[id.ToString()] = newBuyCount;
        SaveData();
    }

    public bool CheckIsOpen() => m_Window.Includes(NowMills);

    /// <summary>Whether a free offer waits. What costs money lights no red dot, which only buying would put out.</summary>
    public bool CheckIsRed() =>
        CheckIsOpen() && Tables.DiamondOffer_data.items.Any(offer => offer.freeDiamondOffer == 1 && GetBuyCountById(offer.id) < offer.diamondOfferTimes);

    public void ChangeAndSaveData() => SaveData();
}
