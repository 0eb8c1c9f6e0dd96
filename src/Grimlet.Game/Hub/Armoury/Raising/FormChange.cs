namespace Grimlet.Game;

/// <summary>A weapon's plain picture beside that of its super form.</summary>
public sealed class FormChange : Widget
{
    [Bind] private Image m_fromGun = null!, m_toGun = null!;

    public void Show(ItemItem weapon)
    {
        m_fromGun.SetSprite(WeaponLook.Picture(weapon, super: false));
        m_toGun.SetSprite(WeaponLook.Picture(weapon, super: true));
    }
}
