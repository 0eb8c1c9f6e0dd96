/*
 * Shows a second weapon's two forms and the costs, and raises it on confirmation. The row that
 * opened the popup supplies the weapon and is passed on to the success screen.
 */
namespace Grimlet.Game;

/// <summary>Confirms raising a second weapon to its super form. Its argument is the row that asks.</summary>
public sealed class ConfirmSecStepUpUI : ClosablePopup<RaiseRow>
{
    private const int TipLacksMaterials = 5427;

    [Bind] private FormChange m_Forms = null!;
    [Bind] private SecondRaiseCosts m_Costs = null!;
    [Bind] private Text m_Title = null!, m_Description = null!;
    [Bind] private Button m_Btn2 = null!;

    private RaiseRow m_Row = null!;

    public void UpdateSecondGun()
    {
        // Weapons decides whether the raise goes through. On refusal the popup stays open under a
        // tip, and the row is not touched.
        if (!Weapons.UpdateSecondWpn(m_Row.GetItemConfig()))
        {
            FloatingTip.Show(TipLacksMaterials);
            return;
        }

        Panels.OpenPanel(Wndid.WeaponSecRaiseSucess_UI, m_Row);
        TouchClose();
    }

    protected override void InitNode(RaiseRow subject)
    {
        // Kept before the button is wired, since UpdateSecondGun reads the weapon from the row.
        m_Row = subject;
        var weapon = subject.GetItemConfig();
        m_Title.Tip = weapon.sourceLanguage;
        m_Description.Tip = weapon.skillDec1;
        m_Forms.Show(weapon);
        m_Costs.Show(weapon, m_Btn2);
        m_Btn2.OnClick(UpdateSecondGun);
    }
}
