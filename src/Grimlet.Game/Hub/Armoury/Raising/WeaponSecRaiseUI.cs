/*
 * Lists the second weapons in its one-time setup and keeps a single details pane for them, which a
 * row opens by looking this screen up among its parents and handing ShowDetails its own item.
 */
namespace Grimlet.Game;

/// <summary>The camp's laboratory, where second weapons are raised to their super forms.</summary>
public sealed class WeaponSecRaiseUI : RaiseScreen
{
    [Bind] private WeaponSecRaiseNode m_WeaponNode = null!;
    [Bind] private Node m_WpnDeatils = null!;
    [Bind] private Button m_CloseTips = null!;
    [Bind] private Text m_WpnDels = null!;
    [Bind] private Image m_SkillIcon = null!;

    public void ShowDetails(ItemItem itemItem)
    {
        m_WpnDeatils.Active = true;
        m_WpnDels.Tip = itemItem.skillDec1;
        m_SkillIcon.SetSprite(itemItem.skillIcon);
    }

    public void DisableDetails() => m_WpnDeatils.Active = false;

    protected override void InitOnceInfo()
    {
        m_CloseTips.OnClick(DisableDetails);
        m_WeaponNode.Init(Listeners);
        m_WeaponNode.ShowItems();
    }
}
