namespace Grimlet.Game;

/// <summary>A gun at two neighbouring steps: the quality, the level cap and the attack of each.</summary>
public sealed class StepComparison : Widget
{
    [Bind] private BeforeAfter m_Quality = null!, m_LevelCap = null!, m_Attack = null!;

    public void Show(ItemItem gun, int lowerStep)
    {
        Fill(m_Quality, WeaponLook.QualityName);
        Fill(m_LevelCap, step => $"{Weapons.GetQualityMaxLvOf(gun, step)}");
        Fill(m_Attack, step => UiTools.FormateMoney(Weapons.ShownAttack(gun.name, Weapons.GetWeaponLevel(gun.name), step)));

        void Fill(BeforeAfter line, Func<int, string> valueAt)
        {
            line.Show(valueAt(lowerStep), valueAt(lowerStep + 1));
            line.Tint(WeaponGrade.QualityColor(lowerStep), WeaponGrade.QualityColor(lowerStep + 1));
        }
    }
}
