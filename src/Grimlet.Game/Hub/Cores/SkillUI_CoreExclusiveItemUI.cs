/*
 * Fills one row of the exclusive list from a core group: the group's skill core names its gun
 * through itemId, and the row shows both. A tap on the core opens its detail popup.
 */
namespace Grimlet.Game;

/// <summary>A gun and the skill core that only it can use.</summary>
public sealed class SkillUI_CoreExclusiveItemUI : Widget
{
    private const int SkillKind = 2;

    [Bind] private Image m_WeaponIcon = null!, m_WeaponQua = null!;
    [Bind] private Text m_WeaponNameTxt = null!, m_Effect = null!;
    [Bind] private Node m_WeaponNoHave = null!;
    [Bind] private CoreCell m_CoreExclusive = null!;

    public void ShowUiNode(WeaponCoreGroupItem config)
    {
        var group = CoreRules.Cores.GetCoreGroupDTOById(config.id)!;
        // Checked before any widget is written, so a group without a skill core or a known gun
        // leaves the row as it stood.
        if (group.CoreOfKind(SkillKind) is not { } core || Tables.ItemData.Get(core.Config().itemId) is not { } gun)
            return;

        m_WeaponIcon.SetSprite(WeaponLook.Picture(gun));
        m_WeaponQua.SetSprite(GameConstVal.NumToIcon[gun.ranklevel]);
        m_WeaponNameTxt.Tip = gun.sourceLanguage;
        m_WeaponNoHave.Active = !Weapons.IsOwned(gun.name);
        m_Effect.Value = core.CurrentRow().EquipText();
        m_CoreExclusive.Show(core, CoreRules.Cores.IsCanUpCore(core));
        m_CoreExclusive.Button?.OnClick(() => WeaponCoreMsgUI.Open(group, SkillKind));
    }
}
