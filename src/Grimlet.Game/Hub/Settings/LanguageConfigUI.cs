/*
 * Each listed language gets a button, and a tap closes the panel even when that language is
 * already in use.
 */
namespace Grimlet.Game;

/// <summary>Picks the language of the interface.</summary>
public sealed class LanguageConfigUI : BaseUi
{
    [Bind] private Button m_BtnC = null!;
    [Bind] private LanguageConfigUI_BtnLanguage m_BtnLanguage = null!;

    protected override void InitOnceInfo()
    {
        m_BtnC.OnClick(TouchClose);
        new RowPool<LanguageConfigUI_BtnLanguage>(m_BtnLanguage).Fill(
            LanguageChoice.All, (row, language) => row.Init(language, OnChangeLanguage));
    }

    private void OnChangeLanguage(LanguageChoice language)
    {
        TouchClose();
        if (language.IsChosen)
            return;

        // The code is stored before the broadcasts, because listeners that redraw their texts read
        // the language from Misc.
        Misc.Language = language.Code;
        Events.Broadcast(MsgIds.Language);
        Events.Broadcast(MsgIds.UIFresh);
    }
}
