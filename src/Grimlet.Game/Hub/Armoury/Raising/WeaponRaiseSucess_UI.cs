namespace Grimlet.Game;

/// <summary>Celebrates a gun's raise with the attack that it gained.</summary>
public sealed class WeaponRaiseSucess_UI : ClosablePopup<ItemItem>
{
    private const int OrderOverTradingPost = 53;

    [Bind] private FormChange m_Forms = null!;
    [Bind] private RaiseGain m_Gain = null!;

    protected override void InitNode(ItemItem subject)
    {
        SetCanvasOrder(OrderOverTradingPost);
        m_Forms.Show(subject);
        m_Gain.Show(subject);
        Upgrades.PlayFanfare();
    }
}
