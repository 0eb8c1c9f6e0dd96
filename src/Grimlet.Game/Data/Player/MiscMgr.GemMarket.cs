namespace Grimlet.Game;

// The gem market with its twice-daily stock and its free chips, and the other ways in which gems are handed out.
public sealed partial class MiscMgr
{
    // Positions in the market's ParamStr1 column.
    private const int SecondsPerChipParam = 0;
    private const int ChipCapParam = 2;
    private const int FirstChipsParam = 3;
    private const int RedrawsParam = 4;

    /// <summary>The market's ParamInt column holds groups of this size: drop row, offers, pieces and price.</summary>
    private const int OfferGroupSize = 4;

    public List<GemBuyDTO> GemBuyDTOs { get => m_Data.gemBuyDTOs; set => Store(ref m_Data.gemBuyDTOs, value); }

    /// <summary>When the stock was last drawn; 0 makes the next <see cref="InitGemBuy"/> draw.</summary>
    public double LastFreshGemBuy { get => m_Data.lastFreshGemBuy; set => Store(ref m_Data.lastFreshGemBuy, value); }
    public double LastReduceGemBuy { get => m_Data.lastReduceGemBuy; set => Store(ref m_Data.lastReduceGemBuy, value); }
    public int GemBuyFreshTimes { get => m_Data.gemBuyFreshTimes; set => Store(ref m_Data.gemBuyFreshTimes, value); }
    public int NewGemBuy { get => m_Data.newGemBuy; set => Store(ref m_Data.newGemBuy, value); }
    public int FreshGemRed { get => m_Data.freshGemRed; set => Store(ref m_Data.freshGemRed, value); }

    // Free chips waiting to be taken, and the time the next one counts from.
    public double FreeGemChip { get => m_Data.freeGemChip; set => Store(ref m_Data.freeGemChip, value); }
    public double FreeGemChipInitTime { get => m_Data.freeGemChipInitTime; set => Store(ref m_Data.freeGemChipInitTime, value); }

    public double FreeGemChipCap => MarketParam(ChipCapParam);

    public bool FreeGemChipsAreFull => FreeGemChip >= FreeGemChipCap;

    public bool CanRedrawGemOffers => GemBuyFreshTimes < MarketParam(RedrawsParam);

    /// <summary>The refresh window that holds the present moment, and when the stock was last drawn.</summary>
    public void CalDate(out DateTime nowDate, out DateTime lastDate, out DateTime start, out DateTime end)
    {
        nowDate = DateTimeUtil.Now;
        lastDate = DateTimeUtil.GetDate(m_Data.lastFreshGemBuy);

        var today = nowDate.Date;
        var times = Array.ConvertAll(ActivityRow(GameConstVal.GemBuyActive).ParamStr, time => today + TimeSpan.Parse(time));
        if (nowDate < times[0])
            (start, end) = (times[^1].AddDays(-1), times[0]);
        else if (nowDate < times[1])
            (start, end) = (times[0], times[1]);
        else
            (start, end) = (times[1], times[0].AddDays(1));
    }

    /// <summary>Draws new stock when a new window has begun, and tells whether it did.</summary>
    public bool InitGemBuy(bool save)
    {
        if (!ActivityOpen(GameConstVal.GemBuyActive))
            return false;

        CalDate(out var now, out var lastDraw, out var start, out _);
        if (lastDraw >= start)
            return false;

        m_Data.lastFreshGemBuy = DateTimeUtil.GetMills(now);
        m_Data.lastReduceGemBuy = DateTimeUtil.GetMills(start);
        m_Data.freshGemRed = 0;
        m_Data.gemBuyFreshTimes = 0;
        DrawGemOffers();
        SaveIf(save);
        return true;
    }

    /// <summary>Draws new stock within the window, which uses up one of its redraws.</summary>
    public void RedrawGemOffers()
    {
        int redraws = GemBuyFreshTimes;
        LastFreshGemBuy = 0;
        InitGemBuy(save: false);
        GemBuyFreshTimes = redraws + 1;
    }

    public int GetGemBuyRemainNum() => m_Data.gemBuyDTOs.Sum(offer => offer.num);

    /// <summary>Accrues the free chips. Returns the milliseconds to the next one.</summary>
    public double InitFreeGem()
    {
        double now = NowMills;
        if (m_Data.freeGemChipInitTime == 0)
        {
            m_Data.freeGemChipInitTime = now;
            FreeGemChip = MarketParam(FirstChipsParam);
        }

        double period = MarketParam(SecondsPerChipParam) * DateTimeUtil.m_Sec_Mills;
        double earned = Math.Max(0, Math.Floor((now - m_Data.freeGemChipInitTime) / period));
        m_Data.freeGemChip = Math.Clamp(m_Data.freeGemChip + earned, 0, MarketParam(ChipCapParam));
        m_Data.freeGemChipInitTime += earned * period;
        SaveIf(earned > 0);
        return period - (now - m_Data.freeGemChipInitTime);
    }

    /// <summary>Opens one random-gem item: grants a gem of its drop row.</summary>
    public void OpenRamdomGem(int itemId, int type)
    {
        if (DrawRandomGem(itemId, type) is not { } drawn)
            return;

        Inventory.AddItem(drawn);
        Arrivals.Change(itemId, drawn);
    }

    private static ItemDTO? DrawRandomGem(int itemId, int type)
    {
        int dropId = (int)Tables.ItemData[itemId].itemParam[0];
        if (Tables.DropData.Get(dropId) is not { } drop || drop.prop.Length != drop.rate.Length || drop.rate.Sum() <= 0)
        {
            Log.Error($"掉落组 id = {dropId} 配置有误");
            return null;
        }

        return new ItemDTO(int.Parse(drop.prop[Rng.Weighted(drop.rate)]), 1, type);
    }

    /// <summary>Pays, once for each save, the gems owed to a player who stepped weapons up before gems existed.</summary>
    public void OpenGemCompensation()
    {
        if (m_Data.GemCompensation >= 0)
            return;

        Store(ref m_Data.GemCompensation, 1);
        var owned = Tables.ItemTypeMapData[ItemTypeConstVal.BASE_MAIN_WEAPON]
            .Where(weapon => Weapons.GetWeaponOpenState(weapon.name) >= WeaponStateConstVal.EXIST && weapon.itemParam.Length % 2 == 0)
            .ToList();
        var gems = owned
            .SelectMany(weapon => Inventory.DealItems(weapon.itemParam, BehaviorTypeConstVal.OPT_GEM_COMPENSATION) ?? [])
            .ToList();
        if (gems.Count > 0 && owned.Any(weapon => Weapons.GetWeaponStep(weapon.name) > 1))
        {
            Inventory.AddItem(gems);
            Panels.OpenPanel(Wndid.GemIntroduceUI);
        }
    }

    private static double MarketParam(int position) => int.Parse(ActivityRow(GameConstVal.GemBuyActive).ParamStr1[position]);

    private static int GemKind(int gemId) => gemId % 100000 / 100;

    private void FreshGemMarket()
    {
        if (m_Data.newGemBuy == 0)
        {
            m_Data.lastFreshGemBuy = 0;
            m_Data.newGemBuy = 1;
        }

        InitGemBuy(save: false);
        InitFreeGem();
    }

    private void DrawGemOffers()
    {
        m_Data.gemBuyDTOs.Clear();
        foreach (int[] group in ActivityRow(GameConstVal.GemBuyActive).ParamInt.Chunk(OfferGroupSize))
        {
            var drop = Tables.DropData[group[0]];
            for (int offer = 0; offer < group[1]; offer++)
                DrawGemOffer(drop, pieces: group[2], price: group[3]);
        }
    }

    /// <summary>Adds an offer of a kind of gem that is not on sale yet, if the drop row has one left.</summary>
    private void DrawGemOffer(DropItem drop, int pieces, int price)
    {
        int[] gems = Array.ConvertAll(drop.prop, int.Parse);
        var kindsOnSale = m_Data.gemBuyDTOs.Select(offer => GemKind(offer.id)).ToHashSet();
        int[] weights = [.. drop.rate.Zip(gems, (weight, gem) => kindsOnSale.Contains(GemKind(gem)) ? 0 : weight)];
        if (weights.Sum() > 0)
            m_Data.gemBuyDTOs.Add(new GemBuyDTO { id = gems[Rng.Weighted(weights)], num = pieces, price = price });
    }
}
