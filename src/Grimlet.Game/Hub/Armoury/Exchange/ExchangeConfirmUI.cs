/*
 * Draws the shop row it is given as subject and, on confirmation, lets that same row carry out the
 * exchange, so price, amount and stock have a single source.
 */
namespace Grimlet.Game;

/// <summary>Shows what a good of the camp's shop gives and costs. It stays open if the exchange is refused.</summary>
public sealed class ExchangeConfirmUI : ClosablePopup<WeaponRaiseUI_ExchangeMatItemUI>
{
    [Bind] private Text m_MatName = null!, m_ExchangeCount = null!, m_DesTips = null!;
    [Bind] private Image m_Picture = null!;
    [Bind] private UpgradeCost m_Price = null!;
    [Bind] private Button m_ConfirmBtn = null!;

    protected override void InitNode(WeaponRaiseUI_ExchangeMatItemUI subject)
    {
        m_MatName.Tip = subject.Good.sourceLanguage;
        m_Picture.SetSprite(subject.Good.image_grow);
        m_ExchangeCount.Value = "×" + UiTools.FormateMoney(subject.Amount);
        m_DesTips.Value = ItemUse.Explain(subject.Good, subject.GetCampItem().tips);
        m_Price.Show(subject.Price.itemId, subject.Price.num);
        m_ConfirmBtn.OnClick(() => OnConfirmExchange(subject));
    }

    private void OnConfirmExchange(WeaponRaiseUI_ExchangeMatItemUI good)
    {
        // A refusal has already shown its reason in a floating tip. On success the row has opened
        // the next popup before this one closes.
        if (good.ExchangeHeartImp())
            TouchClose();
    }
}
