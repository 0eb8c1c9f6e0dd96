namespace Grimlet.Game;

/// <summary>A column of buttons with which a designer draws a lottery thousands of times. The results go to the error log.</summary>
public abstract class Simulator : Widget
{
    [Bind] private Button m_Sample = null!;

    private RowPool<Button>? m_Buttons;

    /// <summary>Seeded as the live slot machine is, so draws within one second repeat.</summary>
    protected static Random NewRandom() => new(Clock.Now.Second);

    protected static void Print(string line) => Log.Error(line);

    protected void AddButton(string label, Action action)
    {
        var button = (m_Buttons ??= new RowPool<Button>(m_Sample)).Add();
        button.Node.Name = button.Node.GetInChildren<Text>()!.Value = label;
        button.OnClick(action);
    }
}
