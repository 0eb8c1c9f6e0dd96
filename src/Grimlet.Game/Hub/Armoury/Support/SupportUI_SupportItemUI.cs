/*
 * Shows one item with its level, two parameters and the price of the next level, and buys that
 * level on a tap. Init ties the row to an item and draws it; OnLevelUp checks, pays and raises the
 * level, then has Deal4Level draw the outcome. Level and Cost are read anew at each use, so a
 * purchase shows without updating any field.
 */
namespace Grimlet.Game;

/// <summary>One vehicle or turret with the price of its next level.</summary>
public sealed class SupportUI_SupportItemUI : Widget
{
    private const int TipLevel = 124300;
    private const int TipNoValue = 124301;
    private const int TipNoNextLevel = 1004;
    private const int TipTopLevel = 3046;

    [Bind] private Image m_WeaponIcon = null!;
    [Bind] private Text m_WeaponNameTxt = null!, m_WeaponLvTxt = null!, m_Param1Txt = null!, m_Param2Txt = null!, m_MaskTxt = null!;
    [Bind] private Button m_UpBtn = null!;
    [Bind] private UpgradeCost m_Price = null!;
    [Bind] private Node m_Mask1 = null!;

    private ItemItem m_Item = null!;

    private int Level => Weapons.GetWeaponLevel(m_Item.name);

    private double[] Cost => Column(m_Item.name + GameConstVal.Cost, Level);

    public void Init(ItemItem itemConfig)
    {
        m_Item = itemConfig;
        Node.Name = itemConfig.name;
        m_WeaponIcon.SetSprite(itemConfig.image_grow);
        WeaponLook.ShowName(m_WeaponNameTxt, itemConfig, itemConfig.qualevel);
        m_Mask1.Active = !Weapons.GetWeaponOpenState(itemConfig);
        m_MaskTxt.Value = FilterFactory.GetInstance().GetUnfinishTips(itemConfig.opencondition) ?? "";
        Deal4Level();
    }

    public void OnLevelUp()
    {
        if (Level == Tables.GunDataConfig.items.Length)
        {
            FloatingTip.Show(TipTopLevel);
            return;
        }

        // The next level's values and a full [item id, amount] price must both exist before
        // anything is paid. A missing row or column comes from Column as an empty array, so it
        // ends here too.
        if (Column(m_Item.name, Level + 1).Length == 0 || Cost is not [_, _, ..] cost)
        {
            FloatingTip.Show(TipNoNextLevel);
            return;
        }

        var price = Upgrades.Price(cost, BehaviorTypeConstVal.OPT_SUPPORT_LEVEL_UP);
        price.paramStr1 = m_Item.name;
        // Payment comes first, and a level-up that then fails is refunded. Deal4Level follows in
        // all three cases.
        if (!Inventory.ReduceItem(price))
            FloatingTip.Show(CommonTips.TipCannotPay);
        else if (Weapons.LevelUp(m_Item.name))
            Upgrades.PlayLevelUp(m_WeaponIcon.Node);
        else
            Upgrades.Refund(price, m_Item.name);
        Deal4Level();
    }

    protected override void OnCreate() => m_UpBtn.OnClick(OnLevelUp);

    private static double[] Column(string name, int level) => Tables.GunDataConfig.Get(level)?.Column<double[]>(name) ?? [];

    private void Deal4Level()
    {
        double[] values = Column(m_Item.name, Level);
        m_WeaponLvTxt.Value = Tip.Text(TipLevel, Level);
        m_Param1Txt.Value = ValueAt(0);
        m_Param2Txt.Value = ValueAt(1);
        m_Price.Node.Active = Cost.Length >= 2;
        if (Cost is [var itemId, var amount, ..])
            m_Price.Show((int)itemId, amount);

        // With values of [5], the first text is 5 and the second the no-value text.
        string ValueAt(int index) => index < values.Length ? Tip.Format("{0}", values[index]) : Tip.Text(TipNoValue);
    }
}
