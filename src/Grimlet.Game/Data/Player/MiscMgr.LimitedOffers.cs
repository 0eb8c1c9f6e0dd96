/*
 * Decides which limited weapon, limited skin, rotating offer and time gift window a player gets,
 * and when each run begins and ends. The Fresh methods move this state on by starting, replacing
 * or clearing a run. The ends of the weapon, skin and rotating runs are not stored but worked out
 * from a start time and a general setting, so a changed setting also moves the end of a run under
 * way. Both product queues take their order from InTurnAfter and ask HasRested whether a product
 * may come up.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

// Offers that come and go: the limited weapon, the limited skin, the rotating offer and the time gifts.
public sealed partial class MiscMgr
{
    // The limited weapon. The two maps remember when each product was first offered, and that it was.
    public string? CurLimitWeapon { get => m_Data.curLimitWeapon; set => Store(ref m_Data.curLimitWeapon, value); }
    public double LimitWeaponStartTime { get => m_Data.limitWeaponStartTime; set => Store(ref m_Data.limitWeaponStartTime, value); }

    public Dictionary<string, double> LimitWeaponLastTime
    {
        get => m_Data.limitWeaponLastTime;
        set => Store(ref m_Data.limitWeaponLastTime, value);
    }

    public Dictionary<string, int> LimitWeaponMap { get => m_Data.limitWeaponMap; set => Store(ref m_Data.limitWeaponMap, value); }
    public int LimitWeaponRed { get => m_Data.limitWeaponRed; set => Store(ref m_Data.limitWeaponRed, value); }
    public int ShowLimitWeaponToday { get => m_Data.showLimitWeaponToday; set => Store(ref m_Data.showLimitWeaponToday, value); }

    public double LimitSkinStartTime { get => m_Data.limitSkinStartTime; set => Store(ref m_Data.limitSkinStartTime, value); }

    // The rotating offer. The map holds the day on which each product's last run ends.
    public string? CurLoopLimitActivityProduct { get => m_Data.curLoopLimitProduct; set => Store(ref m_Data.curLoopLimitProduct, value); }
    public double LoopLimitActivityStartTime { get => m_Data.loopLimitStartTime; set => Store(ref m_Data.loopLimitStartTime, value); }
    public string? LastLoopLimitProduct { get => m_Data.lastLoopLimitProduct; set => Store(ref m_Data.lastLoopLimitProduct, value); }

    public Dictionary<string, double> LoopLimitLastTime
    {
        get => m_Data.loopLimitLastTime;
        set => Store(ref m_Data.loopLimitLastTime, value);
    }

    public int LoopLimitNewbie { get => m_Data.loopLimitNewbie; set => Store(ref m_Data.loopLimitNewbie, value); }
    public int TimeGift1Red { get => m_Data.timeGift1Red; set => Store(ref m_Data.timeGift1Red, value); }
    public int ShowTimeGiftToday { get => m_Data.showTimeGiftToday; set => Store(ref m_Data.showTimeGiftToday, value); }

    // The window of the time gifts.
    public double TimeGiftStartTime { get => m_Data.timeGiftStartTime; set => Store(ref m_Data.timeGiftStartTime, value); }
    public string? TimeGiftEndTime { get => m_Data.timeGiftEndTime; set => Store(ref m_Data.timeGiftEndTime, value); }
    public int TimeGift2Red { get => m_Data.timeGift2Red; set => Store(ref m_Data.timeGift2Red, value); }

    public double LoopLimitEndTime => DateTimeUtil.EndOf(m_Data.loopLimitStartTime, GeneralSetting.Int(LOOP_LIMIT_ACTIVITY_CYCLE));

    public double GetLimitWeaponEndTime() => DateTimeUtil.EndOf(m_Data.limitWeaponStartTime, GeneralSetting.Int(LIMIT_WEAPON_COUNT_DOWN));

    public double GetLimitSkinEndTime() => DateTimeUtil.EndOf(m_Data.limitSkinStartTime, GeneralSetting.Int(LIMIT_SKIN_COUNT_DOWN));

    /// <summary>The product that jumps the queue of limited weapons, until it has been offered once.</summary>
    public string? GetForceLimitWeapon()
    {
        string product = GeneralSetting.Text(ForceLimitWeapon);
        // MarkLimitWeaponOffered writes 1 once the product is current, and from then on this
        // returns null.
        return product.Length > 0 && m_Data.limitWeaponMap.GetValueOrDefault(product) == 0 ? product : null;
    }

    public bool CanSetCurLimitWeapon(string product, double todayMills) =>
        HasRested(product, m_Data.limitWeaponLastTime, todayMills, LIMIT_WEAPON_COUNT_DOWN);

    /// <summary>
    /// InTurnAfter ends with the current product, so it is filtered out here; null means that no
    /// other product qualifies.
    /// </summary>
    public string? GetNextLimitWeapon() =>
        InTurnAfter(m_Data.curLimitWeapon, GeneralSetting.Texts(LIMIT_WEAPON))
            .FirstOrDefault(product => product != m_Data.curLimitWeapon && CanSetCurLimitWeapon(product, TodayMills));

    /// <summary>
    /// The map holds end days, so the rest counts from the end of a run. With a cycle of 3 days and
    /// an interval of 7, a run begun on day 10 stores day 13, and the product qualifies again on
    /// day 20.
    /// </summary>
    public bool CanSetCurLoopLimit(string product, double todayMills) =>
        HasRested(product, m_Data.loopLimitLastTime, todayMills, LOOP_LIMIT_ACTIVITY_INTERVAL);

    /// <summary>Starts the next run of the rotating offer, which stays empty when no product qualifies.</summary>
    public void SetCurLoopLimit()
    {
        double today = TodayMills;
        string? current = m_Data.curLoopLimitProduct;
        string? next = InTurnAfter(current ?? m_Data.lastLoopLimitProduct, GeneralSetting.Texts(LOOP_LIMIT_ACTIVITY_PRODUCT))
            .FirstOrDefault(product => CanSetCurLoopLimit(product, today));

        if (next is not null)
        {
            m_Data.loopLimitLastTime[next] = today + GeneralSetting.DaysInMills(LOOP_LIMIT_ACTIVITY_CYCLE);
            // Despite its name, this flag is reset by a new rotating offer and not by
            // FreshTimeGift.
            m_Data.timeGift1Red = 0;
        }

        // When an empty run follows an empty run, the last product is kept; overwriting it with
        // null would send the turn back to the head of the list.
        if (next is not null || current is not null)
            m_Data.lastLoopLimitProduct = current;

        m_Data.curLoopLimitProduct = next;
        // An empty run gets a start too, so FreshLoopLimit waits a whole cycle before it looks for
        // a product again.
        LoopLimitActivityStartTime = today;
    }

    /// <summary>Whether the product named by a general setting can still be bought.</summary>
    public bool NotHaveShowTimeGift(string key) => CanPurchaseProduct(GeneralSetting.Text(key));

    public bool IsShowTimeGift(double mls, string key) => mls > 0 && NotHaveShowTimeGift(key);

    /// <summary>Goes once round a list, beginning after <paramref name="product"/> and so ending with it.</summary>
    private static IEnumerable<string> InTurnAfter(string? product, string[] products)
    {
        // For products A, B, C and a current B, next is 2 and the order is C, A, B. A null or
        // unlisted product gives index -1, so next is 0 and the list runs from its head.
        int next = Array.IndexOf(products, product) + 1;
        return products.Skip(next).Concat(products.Take(next));
    }

    private bool HasRested(string product, Dictionary<string, double> lastRuns, double today, string restSetting)
    {
        if (!CanPurchaseProduct(product))
            return false;

        double lastRun = lastRuns.GetValueOrDefault(product);
        // The check also writes: a product without an entry gets 0, which counts as rested long
        // ago.
        lastRuns[product] = lastRun;
        return today - lastRun >= GeneralSetting.DaysInMills(restSetting);
    }

    /// <summary>A new window of the time gifts begins whenever the configured end changes.</summary>
    private void FreshTimeGift(double now)
    {
        // The end is compared as text, so writing the same moment differently also begins a new
        // window.
        string end = GeneralSetting.Text(TIME_GIFT_END_TIME);
        if (m_Data.timeGiftEndTime != end)
        {
            m_Data.timeGiftEndTime = end;
            m_Data.timeGiftStartTime = now;
        }

        // Only a window that was already over when it began is cleared. An end on day 10 first
        // seen on day 12 gives 0; first seen on day 8, the start stays even after day 10.
        if (DateWindow.Mills(end) < m_Data.timeGiftStartTime)
            m_Data.timeGiftStartTime = 0;
    }

    private void FreshLoopLimit()
    {
        bool runIsOver = NowMills >= LoopLimitEndTime;
        // A product that can no longer be bought gives way before its cycle is over.
        bool soldOut = m_Data.curLoopLimitProduct is { } product && !CanPurchaseProduct(product);
        if (m_Data.loopLimitStartTime == 0 || runIsOver || soldOut)
            SetCurLoopLimit();
    }

    private void FreshLimitWeapon(double now, bool newDay)
    {
        FreshLimitWeaponWindow(now);
        // Marks a current product that StartLimitWeapon did not start, so that GetForceLimitWeapon
        // cannot return it below.
        MarkLimitWeaponOffered();
        if (string.IsNullOrEmpty(m_Data.curLimitWeapon))
        {
            // With no current product the pick is random, while later ones follow the order of the
            // list.
            string[] candidates = Array.FindAll(GeneralSetting.Texts(LIMIT_WEAPON), product => CanSetCurLimitWeapon(product, TodayMills));
            if (candidates.Length > 0)
                StartLimitWeapon(GetForceLimitWeapon() ?? Rng.Pick(candidates), now);
        }
        else if (newDay && (now > GetLimitWeaponEndTime() || !CanPurchaseProduct(m_Data.curLimitWeapon)))
        {
            // A product that runs out or sells out during the day stays until a call with newDay
            // set. If none is found, the current product becomes null and the next call takes the
            // random branch.
            StartLimitWeapon(GetForceLimitWeapon() ?? GetNextLimitWeapon(), now);
        }
    }

    private void FreshLimitWeaponWindow(double now)
    {
        if (m_Data.limitWeaponStartTime > 0 && !string.IsNullOrEmpty(m_Data.curLimitWeapon))
        {
            double firstDay = DateTimeUtil.GetMills(DateTimeUtil.GetDateNoTime(m_Data.limitWeaponStartTime));
            m_Data.limitWeaponLastTime.TryAdd(m_Data.curLimitWeapon, firstDay);
        }

        var window = DateWindow.FromSetting(LIMIT_WEAPON_TIME);
        // A run that ended before this window opened is cleared, so the check below can give the
        // same product a new run in it.
        if (m_Data.limitWeaponStartTime != 0 && GetLimitWeaponEndTime() < window.Start)
        {
            m_Data.limitWeaponStartTime = 0;
            m_Data.limitWeaponRed = 0;
        }

        if (m_Data.limitWeaponStartTime == 0 && window.Surrounds(now))
            m_Data.limitWeaponStartTime = now;
    }

    private void StartLimitWeapon(string? product, double now)
    {
        m_Data.curLimitWeapon = product;
        m_Data.limitWeaponStartTime = now;
        MarkLimitWeaponOffered();
    }

    private void MarkLimitWeaponOffered()
    {
        if (!string.IsNullOrEmpty(m_Data.curLimitWeapon))
            m_Data.limitWeaponMap[m_Data.curLimitWeapon] = 1;
    }

    private void FreshLimitSkin(double now)
    {
        var window = DateWindow.FromSetting(LIMIT_SKIN_TIME);
        // A run that ended inside the window keeps its start, so the skin does not run twice in
        // it. With a window from day 10 and a run ending on day 19, nothing changes until a window
        // opens after day 19.
        if (m_Data.limitSkinStartTime == 0 || GetLimitSkinEndTime() < window.Start)
            m_Data.limitSkinStartTime = window.Surrounds(now) ? now : 0;
    }
}
