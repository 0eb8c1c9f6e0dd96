/*
 * Lists the materials the camp can spare with their total price, and sells them all on one press.
 * InitOnceInfo takes one snapshot from CampMarket.Spares into m_RecyclyMat; the price, both lists
 * and the later sale read that snapshot, so the entries sold are the ones shown. The bubble itself
 * holds a short list, and a panel over it holds the complete one.
 */
namespace Grimlet.Game;

/// <summary>The trader's bubble, which buys everything that the camp can spare in one go. Its argument is the trader.</summary>
public sealed class CampRecycleUi : BaseUi
{
    private const int ShortListLength = 4;

    [Bind] private UiRect m_AdaptNode = null!;
    [Bind] private Text m_Num = null!;
    [Bind] private Button m_ExchangeAllBtn = null!, m_ExpansionBtn = null!, m_AllExchangeMatBg = null!;
    [Bind] private CampGoodsCell m_ExchangeItem = null!, m_NewExchangeItem = null!;
    [Bind] private Node m_NoSpares = null!;

    private List<(CampRecycleItem Material, int Count)> m_RecyclyMat = [];

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // An argument of another type leaves the bubble where its template puts it.
        if (arg is NpcBehavior trader)
            m_AdaptNode.AnchoredPosition = UiTools.WorldToRectPos(Node, trader.GetTaskUINode().Position);
    }

    protected override void InitOnceInfo()
    {
        m_RecyclyMat = CampMarket.Spares();
        m_Num.Value = UiTools.FormateMoney(m_RecyclyMat.Sum(spare => CampMarket.ValueOf(spare.Material, spare.Count)));
        m_NoSpares.Active = m_RecyclyMat.Count == 0;
        m_ExchangeAllBtn.Interactable = m_RecyclyMat.Count > 0;
        // Four spares fit the short list, so the button for the full one appears from the fifth
        // on.
        m_ExpansionBtn.Node.Active = m_RecyclyMat.Count > ShortListLength;
        ShowList(m_ExchangeItem, m_RecyclyMat.Take(ShortListLength));
        ShowList(m_NewExchangeItem, m_RecyclyMat);
        m_ExchangeAllBtn.OnClick(ExChangeAllUnUseMat);
        m_ExpansionBtn.OnClick(ShowAllExPansionMat);
        m_AllExchangeMatBg.OnClick(CloseAllExPansionMat);
    }

    private static void ShowList(CampGoodsCell sample, IEnumerable<(CampRecycleItem Material, int Count)> spares) =>
        new RowPool<CampGoodsCell>(sample).Fill(spares, (cell, spare) => cell.Show(spare.Material.id, $"{spare.Count}"));

    private void ExChangeAllUnUseMat()
    {
        // Sells from the snapshot, not from a new call to Spares, to match the price on display.
        foreach (var (material, count) in m_RecyclyMat)
            CampMarket.Sell(material, count, count);

        // With nothing sold, no coins fly, but the bubble still closes.
        if (m_RecyclyMat.Count > 0)
            RewardFlight.Launch(SpecialItemIdConstVal.GOLD, CampMarket.CoinsInFlight, m_AdaptNode.Node.Position);

        TouchClose();
    }

    private void ShowAllExPansionMat() => m_AllExchangeMatBg.Node.Active = true;

    private void CloseAllExPansionMat() => m_AllExchangeMatBg.Node.Active = false;
}
