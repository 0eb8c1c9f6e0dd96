/*
 * Fills a pointed box with one gem's name and description, and keeps the popup and position it was
 * opened for so that the button can hand the removal back to them.
 */
namespace Grimlet.Game;

/// <summary>Explains a gem that is set in a gun, and offers to take it out.</summary>
public sealed class GemAddBubble : BaseUi
{
    [Bind] private PointedBubble m_Point = null!;
    [Bind] private Text m_Title = null!, m_desc1 = null!;
    [Bind] private Button m_UnEquipBtn = null!;

    private WeaponGunMsgUI? m_WeaponGunMsgUI;
    private int m_Position;

    public void SetPos(Vector3 point, int position, int gemId, WeaponGunMsgUI popup)
    {
        m_WeaponGunMsgUI = popup;
        m_Position = position;
        m_Title.Tip = Tables.ItemData[gemId].sourceLanguage;
        m_desc1.Value = ItemDetailBubble.Describe(Tables.ItemData[gemId]);
        // Comes after the texts, since they decide the size that the placing depends on.
        m_Point.PointAt(point);
    }

    public void UnEquipWpn()
    {
        // With no live popup to take the gem out, the press does nothing.
        if (!m_WeaponGunMsgUI.IsAlive())
            return;

        m_WeaponGunMsgUI.UnInlaidGem(m_Position);
        TouchClose();
    }

    protected override void InitOnceInfo() => m_UnEquipBtn.OnClick(UnEquipWpn);
}
