/*
 * Fills the stall once with the materials held; after that each row hides itself when its stock is
 * gone and reports back through FreshTipsState.
 */
namespace Grimlet.Game;

/// <summary>The trader's stall: every material that the player holds and can sell.</summary>
public sealed class CampMatBag : BaseUi
{
    [Bind] private Button m_CloseBtn = null!, m_SparesBtn = null!;
    [Bind] private CampMatBag_MatItemUI m_MatItemUI = null!;
    [Bind] private Node m_EmptyTip = null!;

    private RowPool<CampMatBag_MatItemUI> m_Rows = null!;

    public void FreshTipsState()
    {
        // Sold out rows stay in the pool, so active rows are looked for.
        m_EmptyTip.Active = !m_Rows.Rows.Any(row => row.Node.Active);
        m_SparesBtn.Node.Active = !m_EmptyTip.Active;
    }

    protected override void InitOnceInfo()
    {
        m_CloseBtn.OnClick(TouchClose);
        m_SparesBtn.OnClick(OfferSpares);
        // Must be set before Fill, because each row's Init calls FreshTipsState, which reads it.
        m_Rows = new RowPool<CampMatBag_MatItemUI>(m_MatItemUI);
        m_Rows.Fill(CampMarket.HeldMaterials, (row, material) => row.Init(material, this));
        FreshTipsState();
    }

    private void OfferSpares()
    {
        TouchClose();
        Panels.OpenPanel(Wndid.CampRecycleUi, CampsiteUI.Current?.Trader);
    }
}
