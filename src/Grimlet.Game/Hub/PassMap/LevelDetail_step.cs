/*
 * Draws a chapter's header and owns the node that its pass rows are cloned into. LevelDetail calls
 * Show first, then either ShowRange for a chapter with passes or ShowAsPreview for the one ahead.
 * Folding switches the Rows node, whose active state is the sole record of it.
 */
namespace Grimlet.Game;

/// <summary>A chapter on the pass map: a header that folds the rows below it.</summary>
public sealed class LevelDetail_step : Widget
{
    [Bind] private Node m_stepBg = null!, m_stepBgHard = null!, m_EffectPos = null!, m_StepName = null!, m_Arrow = null!;
    [Bind] private Image m_StepIcon = null!, m_Sky = null!, m_Rows = null!;
    [Bind] private Text m_Chapter = null!, m_betweenTxt = null!;
    [Bind] private Button m_UnfoldBtn = null!;

    public Node Rows => m_Rows.Node;

    /// <summary>
    /// LevelDetail also reads this, to scroll to the header while the current pass is hidden.
    /// </summary>
    public bool Folded
    {
        get => !Rows.Active;
        set
        {
            Rows.Active = !value;
            m_Arrow.LocalAngle = value ? 0f : 180f;
        }
    }

    public void Show(PassItem lastPass, string? iconEffect)
    {
        m_stepBg.Active = PassSerials.OnNormalLine;
        m_stepBgHard.Active = !PassSerials.OnNormalLine;
        m_Sky.SetSprite(lastPass.mainUIbg + "/sky");
        m_Rows.SetSprite(lastPass.mainUIbg + "/land");
        m_Sky.Color = m_Rows.Color = PassSerials.Light;
        m_StepIcon.SetSprite(PassSerials.ChapterIcon(lastPass));
        m_Chapter.Value = PassSerials.ChapterName(lastPass);
        m_UnfoldBtn.OnClick(UnfoldStep);
        // Null means that LevelDetail's table has no effect for this chapter's picture.
        if (iconEffect is not null)
            UiTools.GetEffect(iconEffect, m_EffectPos);
    }

    public void ShowRange(int firstSerial, int lastSerial) => m_betweenTxt.Value = $"{firstSerial}-{lastSerial}";

    /// <summary>Shows it as the chapter that comes next.</summary>
    public void ShowAsPreview()
    {
        m_StepName.Active = true;
        m_UnfoldBtn.Node.Active = m_betweenTxt.Node.Active = Rows.Active = false;
        // Replaces the tint that Show gave the sky, so Show has to run before.
        m_StepIcon.Color = m_Sky.Color = GeneralSetting.Color(GeneralConfigConstVal.GREY_COLOR);
    }

    private void UnfoldStep() => Folded = !Folded;
}
