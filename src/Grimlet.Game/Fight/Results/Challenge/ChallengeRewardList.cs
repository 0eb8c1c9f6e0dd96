namespace Grimlet.Game;

/// <summary>The rewards of a daily challenge's step or end, with the button that fits the list's length.</summary>
public sealed class ChallengeRewardList : Widget
{
    private const int ShortList = 4;

    [Bind] private ItemShowNode m_AwardItem = null!;
    [Bind] private Button m_CloseBtn1 = null!, m_CloseBtn2 = null!;

    private RowPool<ItemShowNode>? m_Rows;

    /// <summary>The place of the button that shows.</summary>
    public Vector3 ButtonPosition => (m_CloseBtn1.Node.Active ? m_CloseBtn1 : m_CloseBtn2).Node.Position;

    public void Show(List<ItemDTO> items, Action close)
    {
        m_Rows ??= new RowPool<ItemShowNode>(m_AwardItem);
        m_Rows.Fill(items, (row, item) => row.SetUiInfo(item));
        m_CloseBtn1.OnClick(close);
        m_CloseBtn2.OnClick(close);
        m_CloseBtn1.Node.Active = items.Count <= ShortList;
        m_CloseBtn2.Node.Active = items.Count > ShortList;
    }
}
