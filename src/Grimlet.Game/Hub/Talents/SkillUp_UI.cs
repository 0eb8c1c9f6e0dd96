/*
 * The upgrade is already recorded when this popup opens, so InitNode reads the talent's present
 * state and works out the earlier one from it, one step lower. Step 0 has no lower step and means
 * newly learned, so the "before" side then gets its own picture, text, value and colour. Closing
 * broadcasts FreshSkillHP, on which SkillUI gives the health that the draw has earned.
 */
namespace Grimlet.Game;

/// <summary>Announces that a talent has been learned or has reached a new quality.</summary>
public sealed class SkillUp_UI : ClosablePopup<SkillItem>
{
    private const int TipNotLearned = 4975;
    private const float ShowDelay = 0.2f;

    [Bind("Window")] private Node m_AllNode = null!;
    [Bind] private Text m_titletxt = null!, m_Effect = null!;
    [Bind] private WeaponStage m_Showcase = null!;
    [Bind] private Image m_IconBg = null!, m_PreBg = null!, m_CurBg = null!;
    [Bind] private BeforeAfter m_Quality = null!, m_Bonus = null!;

    public override void TouchClose()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.SKILL_CONFIRM);
        base.TouchClose();
        // Sent after the popup has closed, so that the heart's effect isn't played behind it.
        Events.Broadcast(MsgIds.FreshSkillHP);
    }

    protected override void InitNode(SkillItem subject)
    {
        var talent = Talent.Of(subject);
        int step = talent.Step;
        bool learnedNow = step == 0;
        m_titletxt.Tip = subject.name;
        m_Effect.Value = talent.Description;
        m_Showcase.Show(subject.iconPositive, step);
        m_IconBg.SetSprite(string.Format(CommonResourceConstVal.SKILL_ITEM_POSITIVE_BG, step));
        m_Showcase.Glow.Show(EffectConstVal.QUALITY_BG, step);
        // Medals count from 1 and steps from 0. A rise from step 1 to step 2 shows medal 2 before
        // and medal 3 after, while the names beside them use the steps as they are.
        m_PreBg.SetSprite(learnedNow ? CommonResourceConstVal.QUALITY_ITEM_ICON_NONE : Medal(step));
        m_CurBg.SetSprite(Medal(step + 1));
        m_Quality.Show(learnedNow ? Tip.Text(TipNotLearned) : WeaponLook.QualityName(step - 1), WeaponLook.QualityName(step));
        // The earlier bonus is the present level valued at the step below; a new talent starts
        // from init.
        m_Bonus.Show(talent.Shown(learnedNow ? subject.init : talent.ValueAt(talent.Level, step - 1)), talent.Shown(talent.Value));

        var oldColor = learnedNow ? ColorUtil.GetColor(ColorUtil.m_WhiteColor) : WeaponGrade.QualityColor(step - 1);
        m_Quality.Tint(oldColor, WeaponGrade.QualityColor(step));
        m_Bonus.Tint(oldColor, WeaponGrade.QualityColor(step));
        // The window is filled while hidden and appears after 0.2 seconds, when DelayCall turns it
        // on.
        m_AllNode.Active = false;
        After(ShowDelay, DelayCall);
        Upgrades.PlayFanfare();
    }

    /// <summary>
    /// The picture's name takes the same number in up to four places.
    /// </summary>
    private static string Medal(int quality) => string.Format(CommonResourceConstVal.QUALITY_ITEM_ICON, quality, quality, quality, quality);

    private void DelayCall() => m_AllNode.Active = true;
}
