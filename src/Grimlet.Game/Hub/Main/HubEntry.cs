namespace Grimlet.Game;

/// <summary>What a dot calls to, the most urgent last.</summary>
public enum EntryCall { None, Offer, Upgrade, Reward }

/// <summary>A door from the main screen to a feature: an icon with a dot and, for offers, the time left.</summary>
public sealed class HubEntry : Widget
{
    [Bind(".")] private Button m_Button = null!;
    [Bind] private Image m_red = null!, m_Icon = null!;
    [Bind] private Text? m_Timer, m_Count;

    public bool Shown
    {
        get => Node.Active;
        set => Node.Active = value;
    }

    public EntryCall Call
    {
        get;
        set
        {
            field = value;
            ShowCall(m_red, value, m_Count is null ? "dot" : "badge");
        }
    }

    /// <summary>Only what is the player's for a tap gets a red dot. What he can improve gets the arrow that it has everywhere.</summary>
    public static void ShowCall(Image dot, EntryCall call, string shape = "dot")
    {
        dot.Node.Active = call != EntryCall.None;
        dot.SetSprite(call == EntryCall.Upgrade ? "Icon/up" : $"Plate/{(call == EntryCall.Reward ? "red" : "violet")}_{shape}");
    }

    public void OnClick(Action action) => m_Button.OnClick(action);

    public void ShowIcon(string sprite) => m_Icon.SetSprite(sprite);

    /// <summary>Writes a number on the dot.</summary>
    public void ShowCount(int count) => m_Count?.Value = $"{count}";

    /// <summary>None hides the countdown.</summary>
    public void ShowTime(string? timeLeft)
    {
        m_Timer?.Node.Parent?.Active = timeLeft is not null;
        m_Timer?.Value = timeLeft ?? "";
    }
}
