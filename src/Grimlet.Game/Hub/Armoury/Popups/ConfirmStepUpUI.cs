/*
 * Shows what a gun's step-up costs and brings. It is filled in two parts: Init takes the materials
 * and settles the bill, and SetUiInfo takes the gun and fills the comparison and the hint about
 * the next gun. Both are needed for a complete popup.
 */
namespace Grimlet.Game;

/// <summary>Confirms a gun's step-up. Its argument is the list of materials.</summary>
public sealed class ConfirmStepUpUI : GunConfirmation
{
    private const int TipNextGun = 124074;

    [Bind] private StepComparison m_Comparison = null!;
    [Bind("Material")] private UpgradeCost[] m_Materials = [];
    [Bind] private UpgradeCost m_Premium = null!;
    [Bind] private Node m_costTip = null!;
    [Bind] private Text m_NextGun = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // An argument of another type counts as an empty list, which hides the material lines.
        var materials = arg as List<ItemDTO> ?? [];
        var bill = new StepUpBill(materials);
        foreach (var (index, line) in m_Materials.Index())
        {
            // Lines beyond the list are hidden: with two materials, the line at index 2 goes. The
            // test also guards the indexing below.
            line.Node.Active = index < materials.Count;
            if (line.Node.Active)
                line.ShowHeld(materials[index].itemId, materials[index].num, madeUpFor: bill.IsAffordable);
        }

        // The premium price and its hint appear together, and just when materials are missing.
        m_Premium.Node.Active = m_costTip.Active = bill.Shortfall > 0;
        m_Premium.Show(SpecialItemIdConstVal.VEX, $"{bill.Shortfall:G15}", bill.LacksPremium);
        ShowReady(bill.IsAffordable);
    }

    public override void SetUiInfo(int qualityLevel, ItemItem itemCfg)
    {
        base.SetUiInfo(qualityLevel, itemCfg);
        m_Comparison.Show(itemCfg, qualityLevel);
        ShowNextGun();
    }

    /// <summary>Chips stay in their gun, so whoever spends them wants to know what the next levels bring.</summary>
    private void ShowNextGun()
    {
        // Takes the first gun in table order that is still closed and whose opening condition
        // starts with PASS_ID; guns with other conditions are passed over.
        var next = Tables.ItemTypeMapData[ItemTypeConstVal.BASE_MAIN_WEAPON]
            .Find(gun => gun.opencondition is [FilterTypeConstVal.PASS_ID, ..] && !Weapons.GetWeaponOpenState(gun));
        // Set before the early return, so that the line disappears when no such gun is left.
        m_NextGun.Node.Active = next is not null;
        if (next is null)
            return;

        string when = FilterFactory.GetInstance().GetMiddleUnfinishTips(next.opencondition) ?? "";
        m_NextGun.Value = Tip.Text(TipNextGun, Tip.Text(next.sourceLanguage), WeaponLook.QualityName(next.qualevel), when);
    }
}
