namespace Grimlet.Game;

/// <summary>What the round's extra effect does at a grade, and which weapon it needs.</summary>
public sealed class EvilEffectCard : Widget
{
    private const int TipNeedsGrade = 10136;
    private const string ActiveColor = "#7BFF2FFF";

    /// <summary>Whether the requirement turns red or green by whether it is met.</summary>
    [Tunable] private bool m_ColorsRequirement;

    [Bind] private EvilEffectBadge m_Badge = null!;
    [Bind] private Text m_EffectName = null!, m_DescTxt1 = null!, m_DescTxt2 = null!;

    /// <summary>False in a round without an effect.</summary>
    public bool Show(int grade)
    {
        if (EvilEffectBadge.Effect is not { } effect)
            return false;

        bool isShare = effect.effectType is GameConstVal.PlayerEvilEffectHpKill or GameConstVal.PlayerEvilEffectExSpeed;
        m_Badge.Show(grade);
        m_EffectName.Tip = effect.name;
        m_DescTxt1.Value = Tip.Text(effect.effectTipId, Math.Round(effect.Param[grade - 1] * (isShare ? 100.0 : 1.0), 3));
        m_DescTxt2.Value = Tip.Text(TipNeedsGrade, GameConstVal.NumToStr[grade]);
        if (m_ColorsRequirement)
            m_DescTxt2.Color = ColorUtil.GetTextColor(!EvilEffectBadge.WeaponReaches(grade), ActiveColor);
        return true;
    }
}
