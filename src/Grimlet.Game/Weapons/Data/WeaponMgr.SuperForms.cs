namespace Grimlet.Game;

// The one-time raises of second weapons and of main guns, paid as the item's super condition says.
public partial class WeaponMgr
{
    /// <summary>Ends the name of a raised gun's column in the level table, and of its template.</summary>
    public const string RaisedGunSuffix = "_super";

    private const int SuperStep = 1;

    public int GetQualityLv(ItemItem itemConfig) => Record(itemConfig.name).qualityLv;

    /// <summary>The name under which a gun fights: its own or, once it is raised, its twin's.</summary>
    public string GetFormName(string gunName) => Record(gunName).qualityLv > 0 ? gunName + RaisedGunSuffix : gunName;

    /// <summary>
    /// What a second weapon's step-up takes of its two materials, and last of the substitute that covers what is missing of them.
    /// </summary>
    public List<ItemDTO> GetSecondWpnStepUpCost(ItemItem itemItem)
    {
        if (itemItem.supercondition is not [var idA, var amountA, var substituteId, var unitsA, var idB, var amountB, _, var unitsB, ..])
            return [];

        var substitute = new ItemDTO((int)substituteId, 0, BehaviorTypeConstVal.OPT_CAMP_UP_SECWPN);
        return [Cover((int)idA, amountA, unitsA), Cover((int)idB, amountB, unitsB), substitute];

        ItemDTO Cover(int materialId, float amount, float units)
        {
            float unit = amount / units;
            double missing = amount - Inventory.GetItem(materialId);
            double substitutes = missing > 0 ? Math.Ceiling(missing / unit) : 0;
            substitute.num += substitutes;
            return new ItemDTO(materialId, Math.Max(0, amount - unit * substitutes), substitute.type);
        }
    }

    public bool UpdateSecondWpn(ItemItem itemItem)
    {
        var costs = GetSecondWpnStepUpCost(itemItem).FindAll(cost => cost.num > 0);
        if (GetSecondWeaponStep(itemItem) != 0 || costs.Count == 0 || !costs.TrueForAll(Inventory.CanReduce))
            return false;

        costs.ForEach(cost => Inventory.ReduceItem(cost));
        SetWeaponStep(itemItem.name, SuperStep);
        return true;
    }

    /// <summary>Raises a main gun to its super form; the callback gets <see cref="Allowed"/> or a tip id.</summary>
    public void UpdateQualityLv(ItemItem itemConfig, Action<int> resultCallBack) =>
        resultCallBack(RaiseGun(itemConfig) ? Allowed : CommonTips.TipShortOf);

    private static bool CanBeRaised(ItemItem gun) => gun.supercondition.Length >= 5;

    private bool RaiseGun(ItemItem gun)
    {
        if (m_Data.weaponMap.GetValueOrDefault(gun.name) is not { qualityLv: 0 } record || !CanBeRaised(gun))
            return false;

        var costs = Inventory.DealItems(gun.supercondition[1..5], BehaviorTypeConstVal.OPT_CAMP_UPGRADE_QUALITY) ?? [];
        foreach (var cost in costs)
        {
            if (!FilterFactory.GetInstance().Filter([gun.supercondition[0], cost.itemId, (float)cost.num]))
            {
                FloatingTip.ShowShortOf(cost.itemId);
                return false;
            }

            cost.paramStr1 = gun.name;
            cost.paramStr2 = SaveKey.Of(record.qualityLv);
        }

        return Inventory.ReduceItem(costs) && SaveIfChanged(ref record.qualityLv, 1);
    }
}
