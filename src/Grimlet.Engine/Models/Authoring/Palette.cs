namespace Grimlet.Engine;

/// <summary>The colour of a face, and whether light leaves it alone.</summary>
internal readonly record struct Pigment(Color Color, bool Unlit)
{
    /// <summary>Darker below 1; above 1, that much of the way to white.</summary>
    public Pigment Shaded(float factor) => this with
    {
        Color = factor <= 1
            ? new Color(Color.R * factor, Color.G * factor, Color.B * factor, 1)
            : Color.Lerp(Color, Color.White, factor - 1),
    };
}

/// <summary>A model's own colour names, in front of the theme's.</summary>
internal sealed class Palette(Theme theme, Random dice)
{
    private readonly Dictionary<string, Pigment> _named = [];

    public void Define(string name, Pigment pigment) => _named.TryAdd(name, pigment);

    /// <summary>Reads a name or six hex digits. <c>!</c> makes it unlit, <c>*.8</c> shades it, <c>a|b</c> picks one.</summary>
    public Pigment Read(string text)
    {
        string[] choices = text.Split('|');
        string[] choice = choices[dice.Next(choices.Length)].Split('*', 2);
        var pigment = Find(choice[0].TrimStart('!'));
        if (choice.Length > 1)
            pigment = pigment.Shaded(Numbers.One(choice[1], dice));
        return choice[0].StartsWith('!') ? pigment with { Unlit = true } : pigment;
    }

    private Pigment Find(string name)
    {
        if (_named.TryGetValue(name, out var pigment))
            return pigment;
        if (theme.TryColor(name, out var color))
            return new Pigment(color, false);
        throw new FormatException($"'{name}' is no colour of this model or of the theme, nor six hex digits");
    }
}
