/*
 * Shows the stock of one material and opens the selling window with itself as the argument. That
 * window calls FreshUi when it closes, so the row and the stall catch up with the sale.
 */
namespace Grimlet.Game;

/// <summary>One material on the trader's stall. It leaves when it is sold out.</summary>
public sealed class CampMatBag_MatItemUI : Widget
{
    [Bind(".")] private Button m_MatItemBtn = null!;
    [Bind] private Text m_MatName = null!, m_CurCount = null!;
    [Bind] private Image m_MatIcon = null!;

    private CampRecycleItem m_RecycleItem = null!;
    private CampMatBag m_Parrent = null!;

    /// <summary>
    /// Read from the inventory at each use, so it is current after a sale.
    /// </summary>
    private double Held => Inventory.GetItem(m_RecycleItem.id);

    public void Init(CampRecycleItem recycleItem, CampMatBag parent)
    {
        m_RecycleItem = recycleItem;
        m_Parrent = parent;
        m_MatItemBtn.OnClick(OpenRecycleUi);
        m_MatIcon.SetSprite(CampGoods.PictureOf(recycleItem.id));
        m_MatName.Value = Tip.ItemName(recycleItem.id);
        FreshUi();
    }

    public CampRecycleItem GetRecycleItem() => m_RecycleItem;

    public void FreshUi()
    {
        m_CurCount.Value = UiTools.FormateMoney(Held);
        Node.Active = Held > 0;
        // Comes after the row's own switch, because the stall looks at which rows are active.
        m_Parrent.FreshTipsState();
    }

    private void OpenRecycleUi()
    {
        if (Held > 0)
            Panels.OpenPanel(Wndid.CampMatRecycleDetailUi, this);
    }
}
