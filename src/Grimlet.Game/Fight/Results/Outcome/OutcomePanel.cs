namespace Grimlet.Game;

/// <summary>
/// The first popup after a fight. It reveals the finds one after another and holds its close back meanwhile; a tap may skip the wait.
/// </summary>
public abstract class OutcomePanel : BaseUi
{
    /// <summary>How long the player looks at the finished popup before a tap closes it.</summary>
    protected const float HoldSeconds = 1f;

    protected const float FirstIconSeconds = 0.5f;
    protected const float IconSeconds = 0.25f;

    /// <summary>The moment after which a tap closes it, on <see cref="m_CurTime"/>.</summary>
    protected float m_DelayCloseTime = HoldSeconds;

    /// <summary>The moment that decides whether a tap skips.</summary>
    protected float m_CalcDelayTime = HoldSeconds;

    protected float m_CurTime;

    /// <summary>The hint to tap.</summary>
    [Bind] private Node m_Destxt = null!;

    [Bind] private Button? m_Finds;
    [Bind] private Node? m_NoFinds;
    [Bind] private ResIcon? m_ResIcon;
    [Bind] private Button m_TapArea = null!;

    private readonly List<ResIcon> m_FightWinIcons = [];
    private bool m_CanClose;

    protected int IconCount => m_FightWinIcons.Count;

    public sealed override void TouchClose()
    {
        if (!m_CanClose)
        {
            Skip();
        }
        else if (IsOpen)
        {
            base.TouchClose();
            Leave();
        }
    }

    /// <summary>Asks for a rating, over the settlement, where one can be given and once the player has come far enough.</summary>
    protected static void OfferRating()
    {
        if (OrbisNativeUtil.Instance.CanRate && Passes.GetPassSerial() == GeneralSetting.Int(GeneralConfigConstVal.PULL_UP_APP_REVIEW_STAGE) + 1)
            Panels.InTurn(static () => Panels.OpenPanel(Wndid.EvaluateUI), over: Panels.TopPopup);
    }

    /// <summary>Goes on to whatever follows this popup.</summary>
    protected abstract void Leave();

    /// <summary>A tap came too early to close. Until the last icon's turn it shows them all at once, in a popup that lists finds.</summary>
    protected virtual void Skip()
    {
        if (m_CurTime >= m_CalcDelayTime || m_ResIcon is null)
            return;

        m_CurTime = m_CalcDelayTime;
        RevealAll();
    }

    protected override void InitOnceInfo()
    {
        m_Destxt.Active = false;
        m_TapArea.OnClick(TouchClose);
        m_Finds?.OnClick(TouchClose);
    }

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        if (m_CurTime > m_DelayCloseTime)
            m_Destxt.Active = m_CanClose = true;
    }

    protected void AddResIcon(IEnumerable<(ItemItem Item, int Count)> finds, float firstDelay, float interval)
    {
        var icons = new RowPool<ResIcon>(m_ResIcon!);
        foreach (var (item, count) in finds)
        {
            var icon = icons.Add();
            icon.Init(firstDelay + IconCount * interval, count, item);
            m_FightWinIcons.Add(icon);
        }

        m_Finds?.Node.Active = IconCount > 0;

        // Its advice is for the hero, whose gun and talents rest on a road trip.
        m_NoFinds?.Active = IconCount == 0 && FightTally.Pass.passType != PassTypeConstVal.Vehicle;
    }

    protected void RevealAll() => m_FightWinIcons.ForEach(icon => icon.SetDelayTimeZero());
}
