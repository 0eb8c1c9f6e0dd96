/*
 * Fills three blocks of lines whenever ShowNode opens the overlay: the core in each slot, the sums
 * for collecting, and the totals. Nothing is added up here; ShowSums only formats the figures that
 * Cores holds in its two dictionaries at that moment.
 */
namespace Grimlet.Game;

/// <summary>The equipped cores, and what all the cores and groups add up to.</summary>
public sealed class WeaponCorePropertyNode : CoreOverlay
{
    private const int TipEmptySlot = 10108;
    private const int TipPercent = 10170;
    private const int TipNumber = 10165;
    private const int TipNone = 10177;
    private const string m_CoreColor = "ui_energy";
    private const string m_YellowColor = "ui_gold";
    private const string m_GreyColor = "#838383FF";

    /// <summary>In the order of the template's lines.</summary>
    private static readonly string[] s_effects =
    [
        GameConstVal.PlayerSkillGunLevels, GameConstVal.PlayerSkillNonBossHarm, GameConstVal.PlayerSkillAtk,
        GameConstVal.PlayerSkillBuffTime, GameConstVal.PlayerSkillBossHarm,
    ];

    [Bind("SlotContent")] private Text[] m_SlotLines = [];
    [Bind("CollectContent")] private Text[] m_CollectLines = [];
    [Bind("TotalContent")] private Text[] m_TotalLines = [];

    public void ShowNode()
    {
        Node.Active = true;
        foreach (var (slot, line) in m_SlotLines.Index())
        {
            // An id without a row in the core table reads as an empty slot, in text and in colour.
            var core = Tables.WeaponCore.Get(CoreRules.IdIn(slot));
            line.Tip = core?.name ?? TipEmptySlot;
            line.Color = ColorUtil.GetTextColor(core is null, m_CoreColor);
        }

        ShowSums(m_CollectLines, CoreRules.Cores.m_UiCollecEffects);
        ShowSums(m_TotalLines, CoreRules.Cores.m_UiTotalEffects);
    }

    private static void ShowSums(Text[] lines, Dictionary<string, double[]> sums)
    {
        // Lines and effects are paired by position and the shorter side ends the loop, so a new
        // effect needs its text at the same place in the template.
        foreach (var (line, effect) in lines.Zip(s_effects))
        {
            // A missing effect and one with no values are treated alike: both show the "none" text
            // in grey.
            double[] values = sums.GetValueOrDefault(effect, []);
            int format = effect == GameConstVal.PlayerSkillGunLevels ? TipNumber : TipPercent;
            line.Value = values.Length > 0 ? CoreRules.Cores.GetPropertyStr(effect, format, values) : Tip.Text(TipNone);
            line.Color = ColorUtil.GetColor(values.Length > 0 ? m_YellowColor : m_GreyColor);
        }
    }
}
