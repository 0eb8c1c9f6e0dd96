/*
 * Fixes the pending box type when the popup is set up, and lets it decide the contents, the open
 * picture and the video's placement. The contents are drawn once, and the list shown in the rows
 * is the one handed to Claim, so what is granted matches what was on display.
 */
namespace Grimlet.Game;

/// <summary>The air drop of energy or of camp resources, opened by a video.</summary>
public sealed class GetRewardUI2 : AirDropPopup
{
    private const float EmptyCloseDelay = 0.1f;

    [Bind] private Node m_airdropicon_open = null!, m_airdropicon_open_energy = null!;
    [Bind] private ItemShowNode m_item = null!;

    private List<ItemDTO> m_Contents = [];
    private int m_Type;

    protected override Node OpenIcon => m_Type == MiscMgr.EnergyFallBox ? m_airdropicon_open_energy : m_airdropicon_open;

    /// <summary>Whoever does without the video gives the box up, so that the next one can come.</summary>
    public override void TouchClose()
    {
        // After a claim, ReceiveAward has already called FreshOnLineTime; comparing with the
        // current type skips a second call if the pending box has changed since.
        if (m_Type > MiscMgr.GoldFallBox && Misc.FallBoxType == m_Type)
            Misc.FreshOnLineTime();
        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        m_Type = Misc.FallBoxType;
        if (m_Type is MiscMgr.NoFallBox or MiscMgr.GoldFallBox)
            After(EmptyCloseDelay, TouchClose);

        m_Contents = m_Type switch
        {
            MiscMgr.EnergyFallBox => [Supply(SpecialItemIdConstVal.ENERGY, Box.energy)],
            MiscMgr.CampFallBox => DrawCampResources(Box),
            _ => [],
        };
        new RowPool<ItemShowNode>(m_item).Fill(m_Contents, (row, item) => row.SetUiInfoXNum(item.itemId, item.num));
    }

    protected override void OnClickAdOpen() =>
        Claim(m_Contents, m_Type == MiscMgr.EnergyFallBox ? AdShowSceneType.GET_REWARD_ENERGY : AdShowSceneType.GET_REWARD_CAMP_SOURCE);

    private static ItemDTO Supply(int itemId, double amount) => new(itemId, amount, BehaviorTypeConstVal.OPT_RECEIVE_SUPPLY);

    private static List<ItemDTO> DrawCampResources(FallBox_dataItem box)
    {
        // Both settings are flat lists of pairs that start with the item id: 7, 30, 8, 70 gives
        // item 7 the weight 30 and item 8 the weight 70.
        int[][] weights = [.. box.campRandWeight.Chunk(2)], amounts = [.. box.campSourceTimes.Chunk(2)];
        var drawn = new List<int[]>();
        for (int draws = GeneralSetting.Int(GeneralConfigConstVal.FALL_BOX_CAMP_SOURCE_RAND_TIMES); draws > 0; draws--)
        {
            // The weights stay the same from draw to draw, so one item can come up repeatedly. A
            // pick outside the list, or one with no amount, adds nothing.
            int[]? picked = weights.ElementAtOrDefault(Rng.Weighted(Array.ConvertAll(weights, pair => pair[1])));
            if (picked is not null && Array.Find(amounts, pair => pair[0] == picked[0]) is { } amount)
                drawn.Add(amount);
        }
        // Repeated draws merge into one entry: item 7 drawn twice at 50 becomes a single supply of
        // 100.
        return [.. drawn.GroupBy(pair => pair[0], (itemId, pairs) => Supply(itemId, pairs.Sum(pair => pair[1])))];
    }
}
