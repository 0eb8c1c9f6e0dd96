namespace Grimlet.Platform;

/// <summary>A screen of the stand-in phone. It lies over the whole game, takes all input, and gives one answer.</summary>
public abstract class PlatformScreen : Widget
{
    /// <summary>Above every canvas of the game.</summary>
    private const int SortingOrder = 30000;

    private Action<bool>? _answer;

    /// <summary>The screen that is on top, if any.</summary>
    public static PlatformScreen? Top => World.Current.Get<LocalPlatform>().Screens.LastOrDefault();

    /// <summary>What the back key does.</summary>
    public virtual void Back() => Answer(false);

    protected static T Show<T>(string template, Action<bool> answer) where T : PlatformScreen
    {
        var world = World.Current;
        world.Get<UiSystem>().TextSource ??= new BuiltInTexts(world.Content);
        var holder = new Node("PlatformCanvas") { KeptAcrossScenes = true };
        holder.Add<Canvas>().SortingOrder = SortingOrder;

        var screen = world.Instantiate(template, holder).Require<T>();
        screen._answer = answer;
        screen.Rect.Touchable = true;
        world.Get<LocalPlatform>().Screens.Add(screen);
        return screen;
    }

    protected void Answer(bool yes)
    {
        if (World.Get<LocalPlatform>().Screens.Remove(this))
        {
            Node.Root.Destroy();
            _answer?.Invoke(yes);
        }
    }

    /// <summary>The consent is asked for before the game has loaded its tables and its saved language.</summary>
    private sealed class BuiltInTexts(ContentLibrary content) : ITextSource
    {
        public Font Font => Font.Default;

        public string GetTip(int id) => content.Catalog<TableCatalog>().Get<Tips>().Get(id)?.In(UiTools.CurrentLanguage) ?? "";
    }
}
