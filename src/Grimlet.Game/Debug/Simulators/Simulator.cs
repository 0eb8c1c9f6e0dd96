namespace Grimlet.Game;

/// <summary>An overlay of buttons with which a designer draws a lottery thousands of times. The results go to the error log.</summary>
public abstract class Simulator : Widget
{
    /// <summary>The overlay is laid out in the points of a screen that is 600 wide.</summary>
    private const float UnitsPerPoint = 1.8f;

    [Bind] private Button m_Sample = null!;

    private RowPool<Button>? m_Buttons;

    protected static void Print(string line) => Log.Error(line);

    /// <summary>Adds a button at so many points from the top left corner.</summary>
    protected void AddButton(string label, float x, float y, Action action, float width = 200, float height = 100)
    {
        var button = (m_Buttons ??= new RowPool<Button>(m_Sample)).Add();
        button.Node.Name = button.Node.GetInChildren<Text>()!.Value = label;
        button.Rect.Size = new Vector2(width, height) * UnitsPerPoint;
        button.Rect.AnchoredPosition = new Vector2(x, -y) * UnitsPerPoint;
        button.OnClick(action);
    }
}
