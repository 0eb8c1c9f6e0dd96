/*
 * Shows the rescue team's level along the rows of the skill table and sells the raise to the next.
 * UIFresh redraws the window from the saved level and the camp's level, and leaves in m_ItemDTO
 * the price that OnLvUp charges.
 */
namespace Grimlet.Game;

/// <summary>The camp's window on the rescue team: its level, and the raise to the next, as far as the camp's level allows.</summary>
public sealed class CampSkillDetail : BaseUi
{
    private const int TipCampTooSmall = 4963;
    private const string MarkPlain = "UI/Icon/Camp/bg";
    private const string MarkReached = "UI/Icon/Camp/bg5";
    private const float LockedAlpha = 0.5f;

    [Bind] private Button m_Btn1 = null!;
    [Bind] private Button m_UpBtn = null!;
    [Bind] private Image m_skillIcon = null!;
    [Bind] private Text m_lv = null!;
    [Bind] private Image m_RanCmIcon = null!;
    [Bind] private PriceTag m_RanCmNum = null!;
    [Bind] private Text m_activeTip = null!;
    [Bind] private Node m_maxTip = null!;
    [Bind("lvMsg")] private Node[] m_lvMsg = [];

    /// <summary>
    /// The price of the raise from the current level. It is null until a row matches that level,
    /// and OnLvUp then does nothing.
    /// </summary>
    private ItemDTO? m_ItemDTO;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        UIFresh();
    }

    public void UIFresh()
    {
        int level = Misc.RescueLv;
        int campLevel = Survivors.CalCampLevel();
        var rows = Tables.CampSkillConfig.items;
        m_lv.Value = $"{level}";
        // Marks and rows pair by position and Zip stops at the shorter list, so the template needs
        // a mark for each row whose price is to show.
        foreach (var (mark, row) in m_lvMsg.Zip(rows))
        {
            bool isLocked = campLevel < row.unLockCampLevel;
            mark.Require<Image>().SetSprite(!isLocked && row.level <= level ? MarkReached : MarkPlain);
            mark.Require<UiGroup>().Alpha = isLocked ? LockedAlpha : 1;
            // The price of a raise stands in the row of the level it starts from: at level 3, row
            // 3 holds the cost of reaching 4.
            if (row.level == level)
                ShowPrice(row);
        }
        var next = rows.FirstOrDefault(row => row.level > level);
        // Without a next row the comparison with null is false, so a team at its highest level
        // does not count as blocked.
        bool isBlocked = campLevel < next?.unLockCampLevel;
        m_maxTip.Active = next == null;
        m_activeTip.Node.Active = isBlocked;
        m_activeTip.Value = Tip.Text(TipCampTooSmall, next?.level);
        m_UpBtn.Node.Active = next != null && !isBlocked;
    }

    public void OnLvUp()
    {
        if (m_ItemDTO == null || !Upgrades.Pay(m_ItemDTO))
            return;

        // Only a paid raise gets here. UIFresh must follow, because m_ItemDTO still holds the
        // price of the level just left.
        Misc.RescueLv++;
        Upgrades.PlayLevelUp(m_skillIcon.Node);
        UIFresh();
        Events.Broadcast(MsgIds.UIFresh);
    }

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(TouchClose);
        m_UpBtn.OnClick(OnLvUp);
    }

    private void ShowPrice(CampSkillItem row)
    {
        (int itemId, int amount) = (row.costNum[0], row.costNum[1]);
        m_ItemDTO = new ItemDTO(itemId, amount, BehaviorTypeConstVal.OPT_CAMP_SKILL_LV_UP);
        m_skillIcon.SetSprite(row.icon);
        m_RanCmIcon.SetSprite(Tables.ItemData[itemId].image_grow);
        m_RanCmNum.Show(m_ItemDTO, UiTools.FormateMoney(amount), ColorUtil.m_YellowColor);
    }
}
