namespace Grimlet.Game;

/// <summary>A door from the main screen to a feature: an icon with a red dot and, for offers, the time left.</summary>
public sealed class HubEntry : Widget
{
    [Bind(".")] private Button m_Button = null!;
    [Bind] private Node m_red = null!;
    [Bind] private Image m_Icon = null!;
    [Bind] private Text? m_Timer, m_Count;

    public bool Shown
    {
        get => Node.Active;
        set => Node.Active = value;
    }

    public bool Red
    {
        get => m_red.Active;
        set => m_red.Active = value;
    }

    public void OnClick(Action action) => m_Button.OnClick(action);

    public void ShowIcon(string sprite) => m_Icon.SetSprite(sprite);

    /// <summary>Writes a number on the red dot.</summary>
    public void ShowCount(int count) => m_Count?.Value = $"{count}";

    /// <summary>None hides the countdown.</summary>
    public void ShowTime(string? timeLeft)
    {
        m_Timer?.Node.Parent?.Active = timeLeft is not null;
        m_Timer?.Value = timeLeft ?? "";
    }
}
