namespace Grimlet.Game;

/// <summary>A gun at two neighbouring steps: the quality, the level cap and the attack of each, and what else the higher one brings.</summary>
public sealed class StepComparison : Widget
{
    private const int TipOfStep = 124053;

    [Bind] private BeforeAfter m_Quality = null!, m_LevelCap = null!, m_Attack = null!;
    [Bind] private Text m_Brings = null!;

    public void Show(ItemItem gun, int lowerStep)
    {
        Fill(m_Quality, WeaponLook.QualityName);
        Fill(m_LevelCap, step => $"{Weapons.GetQualityMaxLvOf(gun, step)}");
        Fill(m_Attack, step => UiTools.FormateMoney(Weapons.ShownAttack(gun.name, Weapons.GetWeaponLevel(gun.name), step)));
        m_Brings.Tip = TipOfStep + lowerStep + 1;

        void Fill(BeforeAfter line, Func<int, string> valueAt)
        {
            line.Show(valueAt(lowerStep), valueAt(lowerStep + 1));
            line.Tint(WeaponGrade.QualityColor(lowerStep), WeaponGrade.QualityColor(lowerStep + 1));
        }
    }
}
