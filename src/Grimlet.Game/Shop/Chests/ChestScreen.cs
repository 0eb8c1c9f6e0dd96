namespace Grimlet.Game;

/// <summary>A screen on which chests give up their items onto cards. Input is blocked until the show is over.</summary>
public abstract class ChestScreen : BaseUi
{
    /// <summary>The pause before a chest begins to rattle.</summary>
    protected const float ShakeDelay = 0.5f;

    /// <summary>The pause before an item sets off for its card.</summary>
    protected const float FlightDelay = 0.1f;

    [Bind] protected ChestView m_Box = null!;

    [Bind] private ScrollView m_ScrollRect = null!;
    [Bind] private ChestCard m_card = null!;
    [Bind] private Node m_Continue = null!;

    private RowPool<ChestCard> m_Cards = null!;

    public IEnumerable<ChestCard> Cards => m_Cards.Rows;

    protected override void InitOnceInfo()
    {
        m_Cards = new RowPool<ChestCard>(m_card);
        m_Continue.Active = false;
        m_ScrollRect.Node.Require<Button>().OnClick(TouchClose);
    }

    protected ChestCard Deal(int itemId, string amount)
    {
        var card = m_Cards.Add();
        card.Deal(itemId, amount);
        return card;
    }

    /// <summary>One card for each kind of item, with all that there is of it.</summary>
    protected void DealEachKind(IEnumerable<ItemDTO> items)
    {
        foreach (var kind in items.GroupBy(item => item.itemId).OrderByDescending(kind => kind.Key))
            Deal(kind.Key, UiTools.FormateMoney(kind.Sum(item => item.num)));
    }

    /// <summary>Puts one card for each kind in the place of all cards, and turns them over.</summary>
    protected void SumUp(IEnumerable<ItemDTO> items)
    {
        m_Cards.Clear();
        DealEachKind(items);
        foreach (var card in Cards)
            card.Reveal();
        m_ScrollRect.Offset = 0f;
    }

    /// <summary>Sends a card's item to it from a chest and turns the card over as it arrives.</summary>
    protected void FlyTo(ChestCard card, float seconds)
    {
        ScrollTo(card);
        TenBoxEffect.CreateEffect(Node, m_Box.Node.Position, card, FlightDelay, seconds);
        After(seconds, card.Reveal);
    }

    protected void ScrollTo(ChestCard card) => m_ScrollRect.Reveal(card.Node);

    protected void EndShow()
    {
        m_Continue.Active = true;
        Global.gApp.gMsgDispatcher.Broadcast(MsgIds.UIFresh);
        RemoveTouchMask();
    }
}
