/*
 * Adds a price to the name popup. The base class wires the field and the button to OnOK, which
 * charges when due, counts the rename and hands the name to Accept to store it and close.
 */
namespace Grimlet.Game;

/// <summary>Changes the player's name: once for free, then for a price.</summary>
public sealed class Rename : NamePopup
{
    private const int TipSameName = 10088;
    private const string m_CM_COLOR = "#FDE47EFF";

    [Bind] private Button m_CloseBtn = null!;
    [Bind] private Node m_FreeTxt = null!, m_CostIconPic = null!;
    [Bind] private PriceTag m_CostNumTxt = null!;

    private List<ItemDTO> m_ConsumItems = [];

    private static bool IsFree => Player.RenameTimes == 0;

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        m_CloseBtn.OnClick(TouchClose);
        m_ConsumItems =
            Inventory.DealItems(GeneralSetting.Texts(GeneralConfigConstVal.ChangeNameCost), BehaviorTypeConstVal.OPT_VEX_RENAME)!;

        var price = m_ConsumItems[0];
        m_FreeTxt.Active = IsFree;
        m_CostIconPic.Active = m_CostNumTxt.Node.Active = !IsFree;
        m_CostNumTxt.Show(price, UiTools.FormateMoney(price.num), m_CM_COLOR);
    }

    /// <summary>
    /// Payment comes last in the condition, so a name that breaks a rule costs nothing. A free
    /// rename skips both inventory calls.
    /// </summary>
    protected override void OnOK(string name)
    {
        if (name == Player.Name)
        {
            FloatingTip.Show(TipSameName);
        }
        else if ((IsFree || Inventory.CanReduce(m_ConsumItems)) && CheckName(name) && (IsFree || Inventory.ReduceItem(m_ConsumItems)))
        {
            // Going from 0 to 1 ends the free rename.
            Player.RenameTimes++;
            Accept(name);
        }
    }
}
