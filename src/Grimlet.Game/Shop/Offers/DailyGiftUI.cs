namespace Grimlet.Game;

/// <summary>Small packs that can be bought a few times a day. Opened with "1" it sells them at their discount.</summary>
public sealed class DailyGiftUI : BaseUi
{
    /// <summary>It may open by itself, where a tap was meant for something else.</summary>
    private const float LockedSeconds = 3f;

    [Bind] private Button m_Btn1 = null!;
    [Bind] private DailyGiftSlot m_Gift = null!;

    private RowPool<DailyGiftSlot> m_Slots = null!;
    private bool m_Dis;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_Dis = arg is "1";
        m_Slots = new RowPool<DailyGiftSlot>(m_Gift);
        m_Btn1.OnClick(TouchClose);
        m_Btn1.Interactable = false;
        After(LockedSeconds, () => m_Btn1.Interactable = true);
        Listeners.Add(MsgIds.UIFresh, UIFresh);
        UIFresh();
    }

    private static bool StoreLacksAProduct(ActivityItem row) => AdPurchaseMediator.HasProduct()
        && row.PurchaseKey.Concat(row.ParamStr).Any(key => OrbisPurchaseUtilsPlugin.FindByKey(key) is null);

    private void UIFresh()
    {
        var row = Tables.ActivityConfig.Get(GameConstVal.DailyGift);
        if (row is null || !Misc.ActivityMap.TryGetValue(GameConstVal.DailyGift, out var state) || StoreLacksAProduct(row))
        {
            TouchClose();
            return;
        }

        m_Slots.Fill(Enumerable.Range(0, row.PurchaseKey.Length), (slot, gift) => slot.Show(row, gift, state.pList[gift], m_Dis));
        if (!m_Slots.Rows.Any(slot => slot.CanBuy))
            TouchClose();
    }
}
