/*
 * Fills a popup from a Talent snapshot: Show writes the texts and pictures, ShowButton settles
 * whether and at what price an upgrade is offered, and FreshHpTipUI adds the part for health. The
 * box itself neither charges nor upgrades; a press runs the action that the caller passed in.
 */
namespace Grimlet.Game;

/// <summary>What one talent does now and next, with the button that upgrades it without a draw.</summary>
public sealed class TalentTipBox : Widget
{
    private const int TipUpgrade = 4116;
    private const int TipStepUp = 4230;
    private const int TipLearn = 124400;
    private const int TipLevelOfCap = 4521;

    [Bind(".")] private PointedBubble m_Bubble = null!;
    [Bind] private Image m_IconBg = null!, m_icon = null!;
    [Bind] private Text m_Title = null!, m_tip_text = null!, m_lvNum = null!, m_dotxt = null!;
    [Bind] private Node m_iconLock = null!, m_tipMax = null!, m_Health = null!, m_NextHeart = null!, m_UsesSpin = null!;
    [Bind] private Button m_Btn = null!;
    [Bind] private UpgradeCost m_money = null!;
    [Bind] private ProgressBar m_Progress = null!;
    [Bind("Heart")] private Image[] m_Hearts = [];

    /// <summary>Whether a talent can be upgraded without a draw.</summary>
    public static bool SellsUpgrades => Passes.GetPassSerial() >= GeneralSetting.Int(GeneralConfigConstVal.SKILL_DIAMOND_BTN_OPEN_PASS);

    /// <summary>The count of draws that brings the next point of health.</summary>
    public static int HpThreshold(Talent hp)
    {
        int[] thresholds = GeneralSetting.Ints(GeneralConfigConstVal.HP_SKILL_SECURITY_AT_THE_END);
        // Levels past the end of the table reuse its last entry, so the table needs at least one.
        // With [4, 9], level 0 gives 5, and level 1 or higher gives 10.
        return thresholds[Math.Min(hp.Level, thresholds.Length - 1)] + 1;
    }

    public void Show(Talent talent, Vector3 at, Action upgrade)
    {
        Node.Active = true;
        m_Title.Tip = talent.Skill.name;
        m_tip_text.Value = talent.Description;
        m_IconBg.SetSprite(string.Format(CommonResourceConstVal.SKILL_ITEM_POSITIVE_BG, talent.Step));
        m_icon.SetSprite(talent.Skill.iconPositive);
        m_iconLock.Active = !talent.IsLearned && !talent.IsHp;
        m_lvNum.Node.Active = talent.IsLearned && !talent.IsHp;
        m_lvNum.Value = Tip.Text(TipLevelOfCap, talent.Level, talent.LevelCap);
        m_tipMax.Active = talent.IsMastered;
        ShowButton(talent, upgrade);
        FreshHpTipUI(talent);
        m_Bubble.PointAt(at);
    }

    private void ShowButton(Talent talent, Action upgrade)
    {
        m_Btn.Node.Active = SellsUpgrades && !talent.IsMastered;
        // Reads the button's state set just above, so the order of these two lines matters.
        m_UsesSpin.Active = m_Btn.Node.Active && talent.CountsAsDraw;
        m_Btn.OnClick(upgrade);
        m_dotxt.Tip = !talent.IsLearned ? TipLearn : talent.StepsUpNext ? TipStepUp : TipUpgrade;
        // Below the step's level cap, a talent without a full price counts as mastered, so the
        // button is already hidden when this does not match.
        if (talent.DirectCost is [var itemId, var amount, ..])
            m_money.Show(itemId, amount, ColorUtil.m_DeaultColor);
    }

    private void FreshHpTipUI(Talent talent)
    {
        m_Health.Active = talent.IsHp;
        if (!talent.IsHp)
            return;

        m_NextHeart.Active = !talent.IsMastered;
        // Buying a heart raises the level but adds no draw, so the threshold can move on while the
        // count stands still.
        m_Progress.Show(Managers.GetSkillMgr().GetTimes(), HpThreshold(talent));
        // A value of 3 colours the hearts at indexes 0, 1 and 2 and greys the rest.
        foreach (var (index, heart) in m_Hearts.Index())
            heart.Color = ColorUtil.GetColor(index < talent.Value ? ColorUtil.m_DeaultColor : ColorUtil.m_GreyColor);
    }
}
