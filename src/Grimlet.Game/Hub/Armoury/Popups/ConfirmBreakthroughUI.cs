/*
 * Compares a gun's level and attack before and after the breakthrough, and shows its price. The
 * content comes from SetUiInfo, which the opener calls with the gun; ShowReady comes last because
 * it needs the price's IsShort.
 */
namespace Grimlet.Game;

/// <summary>Confirms the level-up out of a level that ends in 9.</summary>
public sealed class ConfirmBreakthroughUI : GunConfirmation
{
    private const int TipOpensLevels = 124073;
    private const int LevelsOpened = 10;

    [Bind] private BeforeAfter m_Level = null!, m_Attack = null!;
    [Bind] private UpgradeCost m_Price = null!;
    [Bind] private Text m_Opens = null!;

    public override void SetUiInfo(int qualityLevel, ItemItem itemCfg)
    {
        base.SetUiInfo(qualityLevel, itemCfg);
        int level = Weapons.GetWeaponLevel(itemCfg.name);
        m_Level.Show($"{level}", $"{level + 1}");
        // The quality's cap limits the promise: level 19 under a cap of 25 opens up to 25, not 29.
        int opened = Math.Min(level + LevelsOpened, Weapons.GetCurQualityMaxLv(qualityLevel));
        m_Opens.Value = Tip.Text(TipOpensLevels, opened);
        // Hidden when just the next level opens, as at level 19 with a cap of 20, since the level
        // comparison already says so.
        m_Opens.Node.Active = opened > level + 1;
        m_Attack.Show(
            UiTools.FormateMoney(Weapons.GetWpnShowAtk(itemCfg.name)),
            UiTools.FormateMoney(Weapons.GetNextWpnShowAtkInCurQuality(itemCfg.name)));
        if (Weapons.GetLevelUpCost(itemCfg) is [var itemId, var amount, ..])
            m_Price.ShowHeld((int)itemId, amount);
        ShowReady(!m_Price.IsShort);
    }
}
