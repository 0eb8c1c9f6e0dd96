namespace Grimlet.Game;

/// <summary>One floating tip.</summary>
public sealed class GameTipsUi : TipView
{
    private const float Seconds = 1f;

    [Bind] private Text TipsText = null!;

    public string Message => TipsText.Value;

    public override void ShowText(string text)
    {
        TipsText.Value = text;
        Node.Destroy(Seconds);
    }
}
