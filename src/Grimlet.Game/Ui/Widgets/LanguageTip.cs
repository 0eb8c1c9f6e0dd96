namespace Grimlet.Game;

/// <summary>Ties a text to a tip, which it then shows in whatever language is current. The template key "tip" does the same.</summary>
[Requires(typeof(Text))]
public class LanguageTip : Component
{
    [Tunable]
    public int TipId
    {
        get => Node.Require<Text>().Tip;
        set => Node.Require<Text>().Tip = value;
    }
}

/// <summary>A sign in the scene that shows a tip.</summary>
public sealed class MultilingualText : LanguageTip
{
    [Tunable] public int TextId { get => TipId; set => TipId = value; }
}
