/*
 * Gives the debug panel its controls for adding and deducting items and unlocking weapons, pets
 * and skins. InitItems ties each button to its handler and needs the bound controls to be filled
 * by then. From there weapons and pets go through Unlock, which raises their open state, while
 * countable items go through Inventory as an ItemDTO.
 */
namespace Grimlet.Game;

// Items, weapons and skins.
public sealed partial class DebugUI
{
    private const int TipCannotAdd = 129201;
    private const int TipAdded = 129202;
    private const int TipWeaponAdded = 129203;
    private const int TipCannotDeduct = 129204;
    private const int TipDeducted = 129205;
    private const int TipTooFew = 129206;
    /// <summary>
    /// Far beyond the range of a long, about 9.2e18, so it has to stay a double on its way to the
    /// ItemDTO.
    /// </summary>
    private const double HeapOfGold = 1e28;

    [Bind] private Dropdown m_ItemDropdown = null!;
    [Bind] private InputSlider m_ItemNumSlider = null!;
    [Bind] private InputField m_ItemId2 = null!, m_ItemNum2 = null!;
    [Bind] private Button m_ItemBtn = null!, m_ItemBtn2 = null!, m_ItemReduceBtn = null!, m_CoinBtn = null!, m_AllSkine = null!;
    [Bind] private Button m_ItemWpn = null!, m_ItemPet = null!, m_ItemSubWpn = null!, m_TwoPet = null!, m_OnePet = null!;

    /// <summary>
    /// Shows no tip and no flight, unlike AddAndShow, which suits grants in bulk.
    /// </summary>
    private static void Grant(int itemId, double count, int reason = BehaviorTypeConstVal.OPT_GM) =>
        Inventory.AddItem(new ItemDTO(itemId, count, reason));

    /// <summary>
    /// Empty text, "1.5" and "3000000000", which overflows an int, all give 0; "-5" is passed on as
    /// -5.
    /// </summary>
    private static int NumberIn(InputField field) => int.TryParse(field.Value, out int number) ? number : 0;

    private static void Unlock(ItemItem weapon)
    {
        // States are compared by rank, so one above EXIST is not lowered, and a repeated unlock
        // stays silent.
        if (Weapons.GetWeaponOpenState(weapon.name) >= WeaponStateConstVal.EXIST)
            return;
        Weapons.SetWeaponOpenState(weapon.name, WeaponStateConstVal.EXIST);
        FloatingTip.Show(TipWeaponAdded);
    }

    private static void OpenWpnWpn(int showType) => Tables.ItemTypeMapData[showType].ForEach(Unlock);

    /// <summary>
    /// Ownership is not checked, so each press grants one more of every skin.
    /// </summary>
    private static void OnAllSkin() =>
        Tables.ItemTypeMapData[ItemTypeConstVal.SKIN].ForEach(skin => Grant(skin.id, 1, BehaviorTypeConstVal.DEBUG_ADD));

    private void InitItems()
    {
        m_ItemDropdown.Options = [.. Tables.ItemData.items.Where(item => Inventory.Serves(item.showtype)).Select(item => item.name)];
        m_ItemBtn.OnClick(OnItemBtn);
        m_ItemBtn2.OnClick(OnItemBtn2);
        m_ItemReduceBtn.OnClick(OnItemReduceBtn);
        m_CoinBtn.OnClick(OnAddPow28CoinBtn);
        m_ItemWpn.OnClick(OnAddAllWpn);
        m_ItemPet.OnClick(OnAddAllPet);
        m_ItemSubWpn.OnClick(OnAddAllSubWpn);
        m_TwoPet.OnClick(() => Weapons.SetMaxEquipPetCount(2));
        m_OnePet.OnClick(() => Weapons.SetMaxEquipPetCount(1));
        m_AllSkine.OnClick(OnAllSkin);
    }

    private void OnItemBtn()
    {
        if (Tables.GetItemDataByName(m_ItemDropdown.Value) is { } item)
            AddAndShow(item, m_ItemNumSlider.slider.Value);
        else
            FloatingTip.Show(TipCannotAdd, m_ItemDropdown.Value);
    }

    private void OnItemBtn2()
    {
        // The weapon test comes first, so a weapon is unlocked and the number field ignored. An id
        // that is no number is looked up as 0 and named so in the tip.
        var item = Tables.ItemData.Get(NumberIn(m_ItemId2));
        if (item is not null && ItemTypeConstVal.isWeapon(item.showtype))
            Unlock(item);
        else if (item is not null && Inventory.Serves(item.showtype))
            AddAndShow(item, NumberIn(m_ItemNum2));
        else
            FloatingTip.Show(TipCannotAdd, $"{NumberIn(m_ItemId2)}");
    }

    private void OnItemReduceBtn()
    {
        string name = m_ItemDropdown.Value;
        // The pattern fails for an unknown name as well as for an NPC, so item is set and not null
        // below.
        if (Tables.GetItemDataByName(name) is not { showtype: not ItemTypeConstVal.NPC } item)
        {
            FloatingTip.Show(TipCannotDeduct, name);
            return;
        }

        var cost = new ItemDTO(item.id, m_ItemNumSlider.slider.Value, BehaviorTypeConstVal.OPT_GM);
        // The condition is evaluated first, so the tip negates what cost.num holds after
        // ReduceItem has run.
        FloatingTip.Show(Inventory.ReduceItem(cost) ? Tip.Text(TipDeducted, -cost.num, name) : Tip.Text(TipTooFew, name));
    }

    private void AddAndShow(ItemItem item, double count)
    {
        // Kept in a variable because the tip and the flight read grant.num after AddItem, not the
        // count asked for.
        var grant = new ItemDTO(item.id, count, BehaviorTypeConstVal.OPT_GM);
        Inventory.AddItem(grant);
        FloatingTip.Show(Tip.Text(TipAdded, grant.num, item.name));
        // The flight starts at m_ItemBtn even when m_ItemBtn2 was pressed.
        RewardFlight.Launch(item.id, grant.num, m_ItemBtn.Node.Position);
    }

    private static void OnAddPow28CoinBtn() => Grant(SpecialItemIdConstVal.GOLD, HeapOfGold);

    private static void OnAddAllWpn() => OpenWpnWpn(ItemTypeConstVal.BASE_MAIN_WEAPON);

    private static void OnAddAllPet() => OpenWpnWpn(ItemTypeConstVal.PET);

    private static void OnAddAllSubWpn() => OpenWpnWpn(ItemTypeConstVal.SUB_WEAPON);
}
