namespace Grimlet.Game;

/// <summary>A second weapon in detail, with what its super form adds.</summary>
public sealed class WeaponOtherMsgUI : CompanionDetail
{
    private const int TipSuperForm = 124047;

    [Bind] private Text m_WpnDetails = null!, m_SuperForm = null!;

    protected override IEnumerable<string> SkillTexts() => Weapon.skillDec.Take(1)
        .Select(tip => Tip.Text(tip, SecondGun.Cooldown(Weapon, Weapons.GetWeaponStepMinZero(Weapon.name))));

    protected override void InitNode()
    {
        base.InitNode();
        m_WpnDetails.Tip = Weapon.skillDec1;

        // Until then it says what the form takes.
        if (Weapons.GetSecondWeaponStep(Weapon) > 0)
            m_SuperForm.Tip = TipSuperForm;
    }
}
