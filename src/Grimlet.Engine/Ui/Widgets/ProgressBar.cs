namespace Grimlet.Engine;

/// <summary>A track with a fill and a caption.</summary>
public sealed class ProgressBar : Widget
{
    /// <summary>The image that grows.</summary>
    [Tunable]
    public Image Fill { get; private set; } = null!;

    /// <summary>The text over it.</summary>
    [Tunable]
    public Text? Label { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Value { get => Fill.Fill; set => Fill.Fill = value; }

    /// <summary>Fills it so far and captions it "3/10".</summary>
    public void Show(double current, double goal)
    {
        Value = goal > 0 ? (float)(current / goal) : 1;
        Label?.Value = $"{current:G15}/{goal:G15}";
    }
}
