namespace Grimlet.Game;

/// <summary>The list of cores that each belong to one gun.</summary>
public sealed class WeaponCoreExclusiveNode : Widget
{
    [Bind] private SkillUI_CoreExclusiveItemUI m_CoreExclusiveItemUI = null!;

    private RowPool<SkillUI_CoreExclusiveItemUI> m_Pool = null!;

    public void InitOnceInfo() => m_Pool = new RowPool<SkillUI_CoreExclusiveItemUI>(m_CoreExclusiveItemUI);

    public void ShowUiNode() => m_Pool.Fill(Tables.ExclusiveCoreLocationMapData, (row, group) => row.ShowUiNode(group));
}
