namespace Grimlet.Game;

/// <summary>A second weapon in detail, with what its super form adds.</summary>
public sealed class WeaponOtherMsgUI : CompanionDetail
{
    [Bind] private Text m_WpnDetails = null!;

    protected override IEnumerable<string> SkillTexts() => Weapon.skillDec.Take(1)
        .Select(tip => Tip.Text(tip, SecondGun.Cooldown(Weapon, Weapons.GetWeaponStepMinZero(Weapon.name))));

    protected override void InitNode()
    {
        base.InitNode();
        m_WpnDetails.Tip = Weapon.skillDec1;
    }
}
