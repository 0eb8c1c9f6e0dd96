/*
 * Draws a gun's two skills through one local routine: the first is lit from step 1, the second
 * once GetIsSuperGun holds, and an unlit one gets the other plate and a half-transparent icon.
 */
namespace Grimlet.Game;

/// <summary>A gun's normal and super skill, lit from the step that brings each. A tap on one explains it.</summary>
public sealed class GunSkillIcons : Widget
{
    private const string LitPlate = "UI/Icon/WeaponSkill/BG1";
    private const string UnlitPlate = "UI/Icon/WeaponSkill/BG2";

    [Bind] private Button m_IconBg1 = null!, m_IconBg2 = null!;
    [Bind] private Image m_Icon1 = null!, m_Icon2 = null!;

    public void Show(ItemItem gun)
    {
        Fill(m_IconBg1, m_Icon1, gun.skillIcon, Weapons.GetWeaponStep(gun) >= 1, Wndid.WpnNormalSkillBubble);
        Fill(m_IconBg2, m_Icon2, gun.skillIcon2, Weapons.GetIsSuperGun(gun), Wndid.WpnSuperSkillBubble);

        void Fill(Button plate, Image icon, string sprite, bool lit, string bubble)
        {
            plate.Image?.SetSprite(lit ? LitPlate : UnlitPlate);
            icon.SetSprite(sprite);
            icon.Alpha = lit ? 1f : 0.5f;
            // Unlit skills can be tapped as well. The panel is opened first, because the bubble is
            // then looked up among the open panels to be placed at the plate.
            plate.OnClick(() =>
            {
                Panels.OpenPanel(bubble);
                Panels.GetOpenPanelCompent<WeaponSkillBubble>(bubble)?.Init(plate.Node.Position, gun);
            });
        }
    }
}
