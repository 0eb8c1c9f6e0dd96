namespace Grimlet.Game;

/// <summary>The button of a player skill, shaded while the skill runs or cools down.</summary>
public sealed class FightUI_SkillButton : Widget
{
    /// <summary>The skill that it starts.</summary>
    [Tunable] public string SkillId = "";

    [Bind(".")] private Button m_Button = null!;
    [Bind] private Image m_CDMask = null!;
    [Bind] private Text m_CDTxt = null!;

    public void Show(string secondsLeft, float shareLeft)
    {
        Node.Active = true;
        m_CDMask.Fill = shareLeft;
        m_CDTxt.Value = secondsLeft;
    }

    protected override void OnCreate() => m_Button.OnClick(() => PlayerSkillFactory.GetInstance().GetPlayerSkill(SkillId)?.TryStart());
}
