/*
 * Puts up the text and books its node's removal, 3.5 seconds later for a 50-letter message.
 */
namespace Grimlet.Game;

/// <summary>One floating tip.</summary>
public sealed class GameTipsUi : TipView
{
    [Bind] private Text TipsText = null!;

    public string Message => TipsText.Value;

    public override void ShowText(string text)
    {
        TipsText.Value = text;
        Node.Destroy(FloatingTip.ReadingSeconds(text));
    }
}
