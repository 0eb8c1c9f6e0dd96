/*
 * Offers to reset a gun's level for a price. InitNode works out the refund and the price once, as
 * two ItemDTOs, and OnRecycle pays and grants those same objects, so the amounts shown are the
 * amounts used.
 */
namespace Grimlet.Game;

/// <summary>For premium currency, takes a gun back to level 1 and returns the gold of all its levels.</summary>
public sealed class WeaponGunRecycleConfirmUI : WeaponPopup
{
    private const int Reason = BehaviorTypeConstVal.OPT_WEAPON_RECYCLE;

    [Bind] private WeaponStage m_Showcase = null!;
    [Bind] private ItemShowNode m_Refund = null!;
    [Bind] private UpgradeCost m_Price = null!;
    [Bind] private Button m_Confirm = null!;

    private ItemDTO m_GetItemDTO = null!, m_ConsumeItemDTO = null!;

    protected override void InitNode()
    {
        int level = Weapons.GetWeaponLevel(Weapon.name);
        // Adds up the gold price of each level already left: at level 4, rows 1, 2 and 3. At level
        // 1 the range is empty and the sum 0; a level below 1 would make Range throw.
        double gold = Enumerable.Range(1, level - 1)
            .Sum(paid => Tables.GunDataConfig[paid].Column<double[]>(Weapon.name + GameConstVal.Cost)![1]);
        m_GetItemDTO = new ItemDTO(SpecialItemIdConstVal.GOLD, gold, Reason) { paramStr1 = Weapon.name, paramStr2 = $"{level}" };
        m_ConsumeItemDTO = new ItemDTO(SpecialItemIdConstVal.VEX, GeneralSetting.Int(GeneralConfigConstVal.RESET_GUN_NEED_DIAMOND), Reason);
        m_Showcase.ShowGun(WeaponLook.Picture(Weapon), Weapons.GetWeaponStepMinZero(Weapon.name));
        m_Refund.SetUiInfo(m_GetItemDTO);
        m_Price.Show(m_ConsumeItemDTO.itemId, m_ConsumeItemDTO.num, ColorUtil.m_DeaultColor);
        // A gun at level 1 has nothing to return, so the button is hidden.
        m_Confirm.Node.Active = level > 1;
        m_Confirm.OnClick(OnRecycle);
    }

    private void OnRecycle()
    {
        // Payment comes first: if it fails, the level, the gold and the popup stay as they are.
        if (!Upgrades.Pay(m_ConsumeItemDTO))
            return;

        Inventory.AddItem(m_GetItemDTO);
        Weapons.SetWeaponLevel(Weapon.name, 1);
        Managers.GetWpnGiftBagMgr().EndOutgrownOffer(Weapon.name);
        RewardFlight.Launch(m_GetItemDTO.itemId, m_GetItemDTO.num, m_Refund.Node.Position);
        Events.Broadcast(MsgIds.UIFresh);
        TouchClose();
    }
}
