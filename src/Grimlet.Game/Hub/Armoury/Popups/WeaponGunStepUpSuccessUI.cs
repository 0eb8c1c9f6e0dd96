/*
 * Reads the gun's step after it has been raised, so the name and the picture show the new state,
 * while the comparison gets step - 1, the state it started from: a gun now at step 3 is compared
 * from step 2.
 */
namespace Grimlet.Game;

/// <summary>Celebrates the step that a gun has just taken.</summary>
public sealed class WeaponGunStepUpSuccessUI : WeaponPopup
{
    [Bind] private Text m_GunName = null!;
    [Bind] private WeaponStage m_Showcase = null!;
    [Bind] private StepComparison m_Comparison = null!;

    protected override void InitNode()
    {
        int step = Weapons.GetWeaponStep(Weapon);
        WeaponLook.ShowName(m_GunName, Weapon, step);
        m_Showcase.ShowGun(WeaponLook.Picture(Weapon), step);
        m_Comparison.Show(Weapon, step - 1);
        Upgrades.PlayFanfare();
    }
}
