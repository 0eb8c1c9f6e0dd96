/*
 * Shows the bought good with the picture, glow and name colour of its quality, and tells the shop
 * row when the player closes it.
 */
namespace Grimlet.Game;

/// <summary>Presents the good that was just bought in the camp's shop.</summary>
public sealed class ExchangeSuccessUI : ClosablePopup<WeaponRaiseUI_ExchangeMatItemUI>
{
    [Bind] private WeaponStage m_Showcase = null!;
    [Bind] private Text m_MatName = null!;

    private WeaponRaiseUI_ExchangeMatItemUI? m_ItemUI;

    public override void TouchClose()
    {
        // The row's follow-up waits for this moment, so it cannot cut the presentation short.
        // There is no row before InitNode has run.
        m_ItemUI?.AfterSuccess();
        base.TouchClose();
    }

    protected override void InitNode(WeaponRaiseUI_ExchangeMatItemUI subject)
    {
        m_ItemUI = subject;
        var good = subject.Good;
        int quality = WeaponGrade.QualityOf(good);
        m_Showcase.Show(good.image_grow, quality);
        m_Showcase.Glow.Show(EffectConstVal.QUALITY, WeaponGrade.GlowOf(good));
        // A single piece shows the bare name.
        m_MatName.Value = Tip.ItemName(good.id) + (subject.Amount > 1 ? $" ×{UiTools.FormateMoney(subject.Amount)}" : "");
        m_MatName.Color = WeaponGrade.QualityColor(quality);
        Upgrades.PlayFanfare();
    }
}
