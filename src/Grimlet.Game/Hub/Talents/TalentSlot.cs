/*
 * Draws one slot from a Talent snapshot without keeping it, so a change in the talent appears only
 * when Show is called again. Highlight paints over the frame and opacity that Show chose, and
 * ShowGain leaves its text up until HideGain.
 */
namespace Grimlet.Game;

/// <summary>One talent on the wheel, or the health talent at its hub.</summary>
public sealed class TalentSlot : Widget
{
    private const int HighlightFrame = 6;
    private const float EffectLife = 0.8f;

    [Bind] private Image m_bg = null!, m_icon = null!, m_lvBg = null!;
    [Bind] private Node m_lockIcon = null!, m_lv = null!, m_upTip = null!;
    [Bind] private Text m_lvTxt = null!, m_name = null!, m_num = null!;

    [Bind(".")] public Button Button { get; private set; } = null!;

    public void Show(Talent talent)
    {
        m_icon.SetSprite(talent.Skill.icon);
        m_lockIcon.Active = !talent.IsLearned && !talent.IsHp;
        m_lv.Active = talent.IsLearned && !talent.IsHp;
        m_lvTxt.Value = $"{talent.Level}";
        m_name.Tip = talent.Skill.name;
        m_name.Node.Active = !talent.IsHp;
        // The frame follows the step, which plays no part in the health talent, so that one keeps
        // its background.
        if (!talent.IsHp)
            ChooseUI(talent.Step);
        // Only an unlearned talent of the wheel has the lock and is dimmed; the health talent is
        // at full opacity even at level 0.
        m_bg.Alpha = m_icon.Alpha = m_lockIcon.Active ? 0.5f : 1f;
    }

    public void Highlight()
    {
        ChooseUI(HighlightFrame);
        m_bg.Alpha = m_icon.Alpha = 1f;
        Upgrades.Bounce(m_bg.Node);
    }

    public void PlayEffect(string path) => UiTools.GetEffect(path, Node).GetOrAdd<DelayDestroy>().SetLiveTime(EffectLife);

    public void ShowGain(string gain, Color color)
    {
        m_upTip.Active = true;
        m_num.Value = gain;
        m_num.Color = color;
    }

    public void HideGain() => m_upTip.Active = false;

    private void ChooseUI(int frame)
    {
        m_bg.SetSprite(string.Format(CommonResourceConstVal.SKILL_ITEM_BG, frame));
        m_lvBg.SetSprite(string.Format(CommonResourceConstVal.SKILL_ITEM_LV_BG, frame));
    }
}
