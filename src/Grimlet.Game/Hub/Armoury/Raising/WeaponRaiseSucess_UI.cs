namespace Grimlet.Game;

/// <summary>Celebrates a gun's raise with the attack that it gained.</summary>
public sealed class WeaponRaiseSucess_UI : ClosablePopup<ItemItem>
{
    private const int OrderOverTradingPost = 53;

    [Bind] private FormChange m_Forms = null!;
    [Bind] private Text m_CurVal = null!, m_IncreaseVal = null!;

    protected override void InitNode(ItemItem subject)
    {
        SetCanvasOrder(OrderOverTradingPost);
        double before = WeaponLook.RaiseAttack(subject, raised: false);
        m_Forms.Show(subject);
        m_CurVal.Value = UiTools.FormateMoney(before);
        m_IncreaseVal.Value = UiTools.FormateGain(before, WeaponLook.RaiseAttack(subject, raised: true));
        Upgrades.PlayFanfare();
    }
}
