namespace Grimlet.Game;

/// <summary>Explains the qualities of guns, and how far a gun can be levelled now.</summary>
public sealed class WeaponGunQulityListUI : ClosablePopup
{
    private const int TipUpToLevel = 124015;
    private const int TipHowToRaiseCap = 124060;

    [Bind] private Node m_Extrude = null!;
    [Bind] private Text m_txtLevel = null!, m_HowToRaiseCap = null!;
    [Bind("Cap")] private Text[] m_Caps = [];

    /// <summary>Shows the notice for a player who has run into the highest cap.</summary>
    public void SetExtrudeNodeEnable(bool enable) => m_Extrude.Active = enable;

    protected override void InitOnceInfo()
    {
        m_txtLevel.Value = $"{Weapons.GetMaxQualityLv()}";
        m_HowToRaiseCap.Value = Tip.Text(TipHowToRaiseCap, Weapons.GetRealMaxLv());
        foreach (var (step, cap) in m_Caps.Index())
            cap.Value = Tip.Text(TipUpToLevel, Weapons.GetCurQualityMaxLv(step));
        SetExtrudeNodeEnable(false);
    }
}
