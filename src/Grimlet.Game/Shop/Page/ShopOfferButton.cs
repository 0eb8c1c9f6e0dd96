namespace Grimlet.Game;

/// <summary>
/// A card of the shop that sells energy, chests or premium currency. A template has only the widgets that its offer needs.
/// </summary>
public sealed class ShopOfferButton : Widget
{
    private const int TipFree = 136000;
    private const float DropHeight = 500f;
    private const float DropSeconds = 0.3f;

    [Bind(".")] private Button m_Card = null!;
    [Bind] private Button m_BuyBtn = null!;
    [Bind] private Node m_ItemIcon = null!, m_Cmbglight = null!;
    [Bind] private Button? m_DescBtn;
    [Bind] private PriceTag? m_ConsumeValue;
    [Bind] private Text? m_Valuetxt, m_AdText, m_EneHasNum, m_CDText;
    [Bind] private Node? m_EneHas, m_CDbg;
    [Bind("progress_bar")] private Node[]? m_Pips;

    public Vector3 IconPosition => m_ItemIcon.Position;

    /// <param name="describe">The argument with which the card's info button opens the chest descriptions.</param>
    public void OnClick(Action buy, string describe = "")
    {
        m_Card.OnClick(buy);
        m_BuyBtn.OnClick(buy);
        m_DescBtn?.OnClick(() => Panels.OpenPanel(Wndid.BoxDescUI, describe));
    }

    /// <summary>The picture hangs above the card for a moment and bounces down onto it; its glow lights up as it lands.</summary>
    public void DropPicture()
    {
        m_Cmbglight.Active = false;
        Lift(DropHeight);
        Tween.Value(Node, DropHeight, 0f, DropSeconds, Lift).Delayed(DropSeconds)
            .Eased(Ease.OutBounce).Then(() => m_Cmbglight.Active = true);
    }

    public void ShowValue(double amount) => m_Valuetxt?.Value = $"{(int)amount}";

    public void ShowPrice(ItemDTO price) => m_ConsumeValue?.Show(price);

    public void ShowVideosLeft(int left, string caption)
    {
        m_EneHas?.Active = left > 0;
        m_EneHasNum?.Value = $"{left}";
        m_AdText?.Value = caption;
        VideoCooldown.ShowLeft(m_BuyBtn, left, TipFree);
        foreach (var (index, pip) in (m_Pips ?? []).Index())
            pip.Active = index < left;
    }

    public void ShowCooldown(VideoCooldown cooldown, int videosLeft)
    {
        m_CDbg?.Active = videosLeft > 0 && cooldown.SecondsLeft > 0;
        if (m_CDbg is { Active: true })
            m_CDText?.Value = Tip.Text(VideoCooldown.TipWait, cooldown.Clock);
    }

    /// <summary>Leaving the page ends a drop that is under way.</summary>
    protected override void OnDisable()
    {
        Lift(0f);
        m_Cmbglight.Active = true;
    }

    private void Lift(float height) => m_ItemIcon.Rect!.AnchoredPosition = new Vector2(0f, height);
}
