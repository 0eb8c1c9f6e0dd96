namespace Grimlet.Game;

/// <summary>
/// Lists the items that were just granted, one after another, and pauses the scene meanwhile. Its argument is their list.
/// </summary>
public sealed class CommonGetItemUI : PausingPanel
{
    private const int CellsPerLine = 4;
    private const float LineHeight = 310f;
    private const float CellSeconds = 0.15f;
    private const float LineSeconds = 0.5f;

    /// <summary>The share of its way that the list glides back per second at first. It has to outdo the friction of the view.</summary>
    private const float GlideBackRate = 5f;

    [Bind] private ScrollView m_ScrollNode = null!;
    [Bind] private ItemShowNode m_AwardItem = null!;

    /// <summary>Says that the list holds the gifts of the first purchase beside what was bought.</summary>
    [Bind("FirstPurchase")] private Node[] m_FirstPurchase = [];

    /// <summary>The close buttons for short and for long lists.</summary>
    [Bind] private Button m_CloseBtn = null!, m_CloseBtn1 = null!;

    [Bind] private Text m_Reason = null!;

    private List<ItemDTO> m_itemDTOs = [];
    private Action? m_CloseAction;

    public IReadOnlyList<ItemDTO> Items => m_itemDTOs;

    /// <summary>Opens the popup, with something to do once the player has closed it.</summary>
    public static void Show(List<ItemDTO> items, Action? closeAction = null)
    {
        Panels.OpenPanel(Wndid.CommonGetItemUI, items);
        Panels.GetOpenPanelCompent<CommonGetItemUI>(Wndid.CommonGetItemUI)?.SetCloseAction(closeAction);
    }

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_itemDTOs = Arrivals.AsReceived(arg as List<ItemDTO> ?? []).FindAll(item => Tables.ItemData.Get(item.itemId) is not null);
        int count = m_itemDTOs.Count;
        bool isFirstPurchase = m_itemDTOs.Exists(item => item.type == BehaviorTypeConstVal.OPT_FIRST_PURCHASE);
        Array.ForEach(m_FirstPurchase, note => note.Active = isFirstPurchase);

        AddTouchMask();
        m_CloseBtn.Interactable = m_CloseBtn1.Interactable = false;
        After(count * CellSeconds + (count / CellsPerLine + 1) * LineSeconds, OnEndReveal);
        var cells = new RowPool<ItemShowNode>(m_AwardItem);
        foreach (var (index, item) in m_itemDTOs.Index())
            Reveal(cells.Add(), item, index);

        m_CloseBtn.Node.Active = count <= CellsPerLine;
        m_CloseBtn1.Node.Active = count > CellsPerLine;
    }

    /// <summary>Says in a line above the items what they have come for, if there is anything to say.</summary>
    public void Explain(string reason)
    {
        m_Reason.Node.Active = reason.Length > 0;
        m_Reason.Value = reason;
    }

    public void SetCloseAction(Action? action) => m_CloseAction = action;

    public override void TouchClose()
    {
        if (!IsOpen)
            return;

        var from = (m_CloseBtn.Node.Active ? m_CloseBtn : m_CloseBtn1).Node.Position;
        foreach (var item in m_itemDTOs)
        {
            var scatter = m_itemDTOs.Count > 1 ? Maths.Direction(Rng.Cosmetic.Range(0f, 360f)) * Rng.Cosmetic.Range(0.2f, 1f) : default;
            RewardFlight.Launch(item.itemId, item.num, from + scatter.WithZ());
        }

        // Closing comes first, since the action may well open this popup again.
        base.TouchClose();
        m_CloseAction?.Invoke();
    }

    protected override void InitOnceInfo()
    {
        m_CloseBtn.OnClick(TouchClose);
        m_CloseBtn1.OnClick(TouchClose);
    }

    /// <summary>Glides back to the first items, which are often the best.</summary>
    private void OnEndReveal()
    {
        RemoveTouchMask();
        m_CloseBtn.Interactable = m_CloseBtn1.Interactable = true;
        m_ScrollNode.Velocity = -GlideBackRate * m_ScrollNode.Offset;
    }

    private void Reveal(ItemShowNode cell, ItemDTO item, int index)
    {
        cell.SetUiInfo(item);
        var face = cell.Node.Child("BG");
        face.Active = false;

        int linesScrolled = Math.Max(0, index / CellsPerLine - 1);
        After(index * CellSeconds + linesScrolled * LineSeconds, () =>
        {
            face.Active = true;
            if (index % CellsPerLine == 0)
                m_ScrollNode.Offset = linesScrolled * LineHeight;
        });
    }
}
