/*
 * Lets the player pick a count between 0 and the rounded holding, starting at the maximum, and
 * sells it through CampMarket. Init takes the material from the stall's row; the buttons then
 * change the count through Choose, which keeps the count and the gold in step. Closing refreshes
 * the row, so the sale has to come before TouchClose.
 */
namespace Grimlet.Game;

/// <summary>Sells a chosen count of one material. Its argument is the material's place on the stall.</summary>
public sealed class CampMatRecycleDetailUi : BaseUi
{
    private const int TipNeeded = 133561;

    [Bind] private Button m_CloseBtn = null!, m_ConfirmBtn = null!;
    [Bind] private Button m_Reduce10 = null!, m_Reduce1 = null!, m_Add1 = null!, m_Max = null!;
    [Bind] private Text m_MatName = null!, m_MatPrice = null!, m_MatDes = null!, m_CountText = null!, m_GoldCount = null!, m_Need = null!;
    [Bind] private Image m_MatIcon = null!;

    private CampMatBag_MatItemUI? m_MatItemUI;
    private CampRecycleItem m_CampRecycleItem = null!;
    private double m_MaxCount;
    private double m_CurSellCount;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // Without a row there is nothing to sell, so the window closes at once.
        if (arg is not CampMatBag_MatItemUI row)
        {
            TouchClose();
            return;
        }

        m_MatItemUI = row;
        m_CampRecycleItem = row.GetRecycleItem();
        // Rounded half up: 4.6 held offers 5, and 0.3 offers 0, which OnConfirm turns away.
        m_MaxCount = CampGoods.Rounded(Inventory.GetItem(m_CampRecycleItem.id));
        m_MatName.Value = Tip.ItemName(m_CampRecycleItem.id);
        m_MatIcon.SetSprite(CampGoods.PictureOf(m_CampRecycleItem.id));
        m_MatPrice.Value = UiTools.FormateMoney(CampMarket.ValueOf(m_CampRecycleItem, 1));
        m_MatDes.Tip = m_CampRecycleItem.dec;
        ShowNeed(CampMarket.Reserve(m_CampRecycleItem.id));
        Choose(m_MaxCount);
    }

    public override void TouchClose()
    {
        // There is no row if Init was given another argument, and the row may be gone before this
        // window is.
        if (m_MatItemUI.IsAlive())
            m_MatItemUI.FreshUi();

        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        m_Reduce10.OnClick(() => Choose(m_CurSellCount - 10));
        m_Reduce1.OnClick(() => Choose(m_CurSellCount - 1));
        m_Add1.OnClick(() => Choose(m_CurSellCount + 1));
        m_Max.OnClick(() => Choose(m_MaxCount));
        m_ConfirmBtn.OnClick(OnConfirm);
        m_CloseBtn.OnClick(TouchClose);
    }

    private void ShowNeed(double needed)
    {
        m_Need.Node.Active = needed > 0;
        m_Need.Value = Tip.Text(TipNeeded, Math.Ceiling(needed));
    }

    private void Choose(double count)
    {
        // Steps past either end stop there: 10 less than 7 gives 0.
        m_CurSellCount = Math.Clamp(count, 0, m_MaxCount);
        m_CountText.Value = $"{m_CurSellCount}/{m_MaxCount}";
        m_GoldCount.Value = UiTools.FormateMoney(CampMarket.ValueOf(m_CampRecycleItem, m_CurSellCount));
    }

    private void OnConfirm()
    {
        if (m_CurSellCount <= 0)
            return;

        // Selling the maximum takes the exact holding, so no fraction stays behind: with 4.6 held,
        // 5 are paid for and 4.6 taken; with 4.4 held, 4 are paid for and 4.4 taken.
        double taken = m_CurSellCount >= m_MaxCount ? Inventory.GetItem(m_CampRecycleItem.id) : m_CurSellCount;
        CampMarket.Sell(m_CampRecycleItem, m_CurSellCount, taken);
        RewardFlight.Launch(SpecialItemIdConstVal.GOLD, CampMarket.CoinsInFlight, m_ConfirmBtn.Node.Position);
        TouchClose();
    }
}
