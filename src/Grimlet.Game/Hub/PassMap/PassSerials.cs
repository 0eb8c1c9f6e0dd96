namespace Grimlet.Game;

/// <summary>Passes as the player counts them: from 1 along the selected line.</summary>
public static class PassSerials
{
    private const int SerialRange = 10000;
    private const int TipLevel = 10027;
    private const int TipNormalLevel = 129079;

    private static readonly Color Moonlight = new(0.55f, 0.5f, 0.85f);

    public static bool OnNormalLine => Passes.MainPassType == PassTypeConstVal.Normal;

    /// <summary>What tints the chapters' scenery: the hard line leads through them by night.</summary>
    public static Color Light => OnNormalLine ? Color.White : Moonlight;

    /// <summary>The id before the first pass of the selected line.</summary>
    public static int BaseId => GeneralSetting.Int(GeneralConfigConstVal.INIT_PASS_ID) * Passes.MainPassType;

    /// <summary>The pass that the selected line has reached, or its last one when it has none left.</summary>
    public static PassItem CurrentOrLast => Passes.GetCurPassItem() ?? Tables.PassData[Passes.GetMaxPassId()];

    /// <summary>The first pass of the selected line that is still to be won. Once all are, the id after the last one.</summary>
    public static int FirstUnwonId
    {
        get
        {
            bool allWon = OnNormalLine ? Passes.GetHasPassedMaxPass() : Passes.GetHasPassedHardMaxPass();
            return Passes.GetCurPassTypeId() + (allWon ? 1 : 0);
        }
    }

    /// <summary>The serial of a pass id, for the tips that say after which pass something opens.</summary>
    public static string Of(int passId) => $"{NumberOf(passId)}";

    public static int NumberOf(int passId) => passId % SerialRange;

    /// <summary>The serial of the pass to clear for what opens as soon as the player has reached a pass.</summary>
    public static string Before(int passId) => Of(passId - 1);

    /// <summary>"Level 28".</summary>
    public static string LevelName(int serial) => Tip.Text(TipLevel, serial);

    /// <summary>
    /// A text that names a level of the normal line. While the hard line is selected, which counts from 1 too, it is "Normal level 28" instead.
    /// </summary>
    public static string OfNormalLine(int tip, object serial) => Tip.Text(OnNormalLine ? tip : TipNormalLevel, serial);

    /// <summary>A goal and, while nothing can be done about it yet, the level that changes this.</summary>
    public static string WithLevel(string goal, int? serial) =>
        serial is { } level && level > Passes.GetPassSerial() ? $"{goal} · {OfNormalLine(TipLevel, level)}" : goal;

    /// <summary>The number of a pass's backdrop, which its chapter's picture shares.</summary>
    public static string ArtNumber(PassItem pass) => string.Concat(pass.mainUIbg.Where(char.IsAsciiDigit));

    public static string ChapterIcon(PassItem pass) => Tip.Format(CommonResourceConstVal.RESOURCE_LEVEL_DETAIL_ICON, ArtNumber(pass));

    public static string ChapterName(PassItem pass) => Tables.SceneDate.Get(pass.sceneID) is { } chapter ? Tip.Text(chapter.nameTip) : "";
}
