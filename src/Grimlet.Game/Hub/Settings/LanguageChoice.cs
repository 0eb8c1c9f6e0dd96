namespace Grimlet.Game;

/// <summary>A language that the player can pick, under the name that it gives itself.</summary>
public sealed record LanguageChoice(string Name, string Code)
{
    /// <summary>The setting lists a name, a code and a font for each.</summary>
    public static IEnumerable<LanguageChoice> All =>
        GeneralSetting.Texts(GeneralConfigConstVal.LANGUAGE_LIST).Chunk(3).Select(entry => new LanguageChoice(entry[0], entry[1]));

    public bool IsChosen => Misc.Language == Code;
}
