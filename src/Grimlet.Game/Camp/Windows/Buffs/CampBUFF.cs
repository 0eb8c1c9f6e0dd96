/*
 * Pairs an offer with a slot for each row of the buff table, and redraws the slots from the save
 * after a purchase. A tap on a slot opens one of two bubbles: the population buff gets the one
 * that only explains, the others the one with a buy button. Buying goes through
 * CampBuffOffer.TryBuy, which pays and saves; after it succeeds, the bubble, the slots and the
 * heart count are drawn anew.
 */
namespace Grimlet.Game;

/// <summary>Where hearts buy the camp's buffs. Its template has a slot named after each buff, and a shelf for each camp level.</summary>
public sealed class CampBUFF : BaseUi
{
    [Bind] private Button m_CloseBtn = null!, m_maskBtn = null!;
    [Bind] private ScrollView m_Shelves = null!;
    [Bind] private Text m_Hearts = null!;
    [Bind] private CampBUFF_TopItemDetail m_TopItemDetail = null!;
    [Bind] private CampBUFF_ItemDetail m_ItemDetail = null!;
    [Bind("lock")] private Node[] m_Locks = [];
    [Bind("title")] private Node[] m_Titles = [];

    private readonly List<(CampBuffOffer Buff, CampBuffView Slot)> m_Slots = [];

    /// <summary>How far the shelves were scrolled when the bubble opened.</summary>
    private float m_CurY;

    /// <summary>
    /// With a denominator of 1 the values are fractions: from an initValue of 1, a v of 1.15 gives
    /// 15%. With another denominator the difference is printed unscaled.
    /// </summary>
    public static string GetPercentStr(CampBuffItem cbi, float v) => Tip.Format("{0:0.#}%", (v - cbi.initValue) * (cbi.denominator == 1 ? 100 : 1));

    public void CloseDetail() => m_TopItemDetail.Node.Active = m_ItemDetail.Node.Active = false;

    protected override void InitOnceInfo()
    {
        Survivors.InitCampBuff(true);
        m_CloseBtn.OnClick(TouchClose);
        m_maskBtn.OnClick(CloseDetail);
        m_Shelves.Scrolled += OnScrolled;
        foreach (var row in Tables.CampBuffConfig.items)
            AddSlot(new CampBuffOffer(row), Node.Child(row.id).Require<CampBuffView>());

        int campLevel = Survivors.CalCampLevel();
        foreach (var (shelf, shelfLock) in m_Locks.Index())
        {
            // Shelves count from 0, camp levels from 1: shelf 2 is locked at camp level 2 and
            // opens at level 3.
            shelfLock.Active = campLevel <= shelf;
            m_Titles[shelf].Active = campLevel > shelf;
        }

        UIFresh();
    }

    private void AddSlot(CampBuffOffer buff, CampBuffView slot)
    {
        m_Slots.Add((buff, slot));
        slot.Node.Require<Button>().OnClick(() => OpenDetail(buff, slot));
    }

    private void UIFresh()
    {
        m_Hearts.Value = UiTools.FormateMoney(Inventory.GetItem(SpecialItemIdConstVal.RED_HEART));
        foreach (var (buff, slot) in m_Slots)
            slot.Show(buff);
    }

    private void OpenDetail(CampBuffOffer buff, CampBuffView slot)
    {
        CloseDetail();
        var bubble = buff.Row.id == NpcMgr.PopulationBuff ? m_TopItemDetail : m_ItemDetail;
        bubble.Show(buff);
        bubble.PointAt(slot);
        m_ItemDetail.OnBuy(() => Buy(buff, slot.Node));
        m_CurY = m_Shelves.Offset;
    }

    private void OnScrolled()
    {
        // The bubble is placed once and does not follow its slot, so it closes when the shelves
        // have moved by more than 1; smaller drift is ignored.
        if (Math.Abs(m_Shelves.Offset - m_CurY) > 1)
            CloseDetail();
    }

    private void Buy(CampBuffOffer buff, Node slot)
    {
        if (!buff.TryBuy())
        {
            FloatingTip.ShowShortOf(SpecialItemIdConstVal.RED_HEART);
            return;
        }

        // The offer reads its level from the save, so showing the same object again displays the
        // level just bought.
        m_ItemDetail.Show(buff);
        UiTools.GetEffect(EffectConfig.Camp_buff_up, slot, slot.Position);
        UIFresh();
        Events.Broadcast(MsgIds.UIFresh);
    }
}
