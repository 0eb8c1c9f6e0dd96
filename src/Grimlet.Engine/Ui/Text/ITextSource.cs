namespace Grimlet.Engine;

/// <summary>Where texts get their words and their font. The game gives one to <see cref="UiSystem.TextSource"/>.</summary>
public interface ITextSource
{
    /// <summary>The font of the current language.</summary>
    Font Font { get; }

    /// <summary>The tip of that id in the current language.</summary>
    string GetTip(int id);
}
