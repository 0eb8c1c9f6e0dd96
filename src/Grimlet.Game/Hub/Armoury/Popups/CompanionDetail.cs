/*
 * Fills the popup shared by second weapons and pets from the weapon that WeaponPopup has looked up
 * before it calls InitNode. Subclasses supply the skill texts and may set a top level, and those
 * that override InitNode call this one first and then add their own texts.
 */
namespace Grimlet.Game;

/// <summary>A second weapon or a pet in detail. It only displays.</summary>
public abstract class CompanionDetail : WeaponPopup
{
    [Bind] private Text m_Title = null!, m_WpnSkillDes = null!;
    [Bind] private WeaponStage m_Showcase = null!;
    [Bind] private RankBadge m_WeaponQua = null!;
    [Bind("progress")] private ProgressBar[] m_Traits = [];
    [Bind("amount")] private Text[] m_Amounts = [];

    [Bind] protected BeforeAfter Attack { get; private set; } = null!;

    protected virtual int TopLevel => int.MaxValue;

    protected abstract IEnumerable<string> SkillTexts();

    protected override void InitNode()
    {
        int level = Weapons.GetWeaponLevel(Weapon.name);
        int step = Weapons.GetWeaponStepMinZero(Weapon.name);
        m_Title.Tip = Weapon.sourceLanguage;
        m_Showcase.Show(WeaponLook.Picture(Weapon), step + 1, CommonResourceConstVal.SUB_BOTTOM);
        m_Showcase.Glow.Show(EffectConstVal.SUB_EFFECT, step + 1);
        m_WeaponQua.Show(Weapon, plus: step > 0);
        // Below the top level the next level's percentage is shown beside the current one; at the
        // top, null stands in for it.
        Attack.Show(WeaponLook.Percent(Weapon, level) ?? "", level < TopLevel ? WeaponLook.Percent(Weapon, level + 1) : null);
        // Zip stops at the shortest of the three, so surplus bars or parameters are skipped. A
        // parameter of 40 sets the bar to 0.4 and the text to 40.
        foreach (var (bar, amount, value) in m_Traits.Zip(m_Amounts, Weapon.weaponParams))
        {
            bar.Value = value / 100f;
            amount.Value = $"{value}";
        }

        new RowPool<Text>(m_WpnSkillDes).Fill(SkillTexts(), (row, text) => row.Value = text);
    }
}
