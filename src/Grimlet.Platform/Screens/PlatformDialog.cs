namespace Grimlet.Platform;

/// <summary>A question with a yes and a no, or a notice with only a yes.</summary>
public class PlatformDialog : PlatformScreen
{
    [Bind] private Button Accept = null!;
    [Bind] private Button? Decline;
    [Bind] private Text? Message;

    /// <summary>Whether the back key counts as a no.</summary>
    [Tunable] public bool BackDeclines { get; set; } = true;

    public static void Open(string template, Action<bool> answer) => Show<PlatformDialog>(template, answer);

    public static void Tell(string message, string template = "Platform/Notice") =>
        Show<PlatformDialog>(template, _ => { }).Message!.Value = message;

    public override void Back()
    {
        if (BackDeclines)
            base.Back();
    }

    protected override void OnCreate()
    {
        Accept.OnClick(() => Answer(true));
        Decline?.OnClick(() => Answer(false));
    }
}
