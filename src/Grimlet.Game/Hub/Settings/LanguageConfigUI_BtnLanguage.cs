/*
 * Init sets the mark of the current language once; it needs no later update, because
 * LanguageConfigUI closes on a pick. The tap hands back this button's own language.
 */
namespace Grimlet.Game;

/// <summary>One language's button, lettered in that language's own font.</summary>
public sealed class LanguageConfigUI_BtnLanguage : Widget
{
    [Bind] private Node m_active = null!;
    [Bind] private Text m_Ontxt = null!;

    public void Init(LanguageChoice language, Action<LanguageChoice> choose)
    {
        m_active.Active = language.IsChosen;
        m_Ontxt.Value = language.Name;
        m_Ontxt.Font = Tables.GetFont(language.Code);
        Node.Require<Button>().OnClick(() => choose(language));
    }
}
