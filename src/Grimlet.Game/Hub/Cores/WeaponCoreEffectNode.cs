/*
 * Lists a core's effects level by level, one list for wearing it and one for owning it. Both lists
 * come from the same Fill, which differs only in the text function it is given.
 */
namespace Grimlet.Game;

/// <summary>What a core gives at each of its levels, equipped and merely owned.</summary>
public sealed class WeaponCoreEffectNode : CoreOverlay
{
    [Bind] private CoreLevelLine m_EqupDescItem = null!, m_CollectDescItem = null!;

    private RowPool<CoreLevelLine>? m_EquipLines, m_CollectLines;

    public void ShowNode(CoreDTO core)
    {
        Node.Active = true;
        // The pool is made on first use and kept, so reopening the sheet refills its lines.
        Fill(m_EquipLines ??= new RowPool<CoreLevelLine>(m_EqupDescItem), core, CoreRules.EquipText);
        Fill(m_CollectLines ??= new RowPool<CoreLevelLine>(m_CollectDescItem), core, CoreRules.CollectText);
    }

    private static void Fill(RowPool<CoreLevelLine> lines, CoreDTO core, Func<WeaponCore_dataItem, string> effect)
    {
        lines.Clear();
        // Levels count from 1, and a level without a row is left out.
        for (int level = 1; level <= core.Config().WeaponCore_data.Length; level++)
        {
            if (WeaponCoreMgr.LevelRow(core.id, level) is { } row)
                lines.Add().Show(Tip.Text(TipAtLevel, level, effect(row)), stressed: row.importantLv == 1, current: level == core.level);
        }
    }
}
