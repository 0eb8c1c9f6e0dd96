namespace Grimlet.Game;

/// <summary>A question about improving a gun, under the gun's name and picture.</summary>
public abstract class GunConfirmation : ActionConfirmation
{
    [Bind] private Text m_GunName = null!;
    [Bind] private WeaponStage m_Showcase = null!;

    public virtual void SetUiInfo(int qualityLevel, ItemItem itemCfg)
    {
        WeaponLook.ShowName(m_GunName, itemCfg, qualityLevel);
        m_Showcase.ShowGun(WeaponLook.Picture(itemCfg), qualityLevel);
    }
}
