namespace Grimlet.Engine;

/// <summary>A rating or a step count: its children are images, of which the first few are lit.</summary>
public sealed class StarRow : Widget
{
    /// <summary>What an earned star looks like.</summary>
    [Tunable]
    private Sprite? _lit;

    /// <summary>What the others look like.</summary>
    [Tunable]
    private Sprite? _unlit;

    /// <summary>Lights so many, and hides those beyond <paramref name="total"/>.</summary>
    public void Show(int lit, int total = int.MaxValue)
    {
        for (int index = 0; index < Node.Children.Count; index++)
        {
            Node.Children[index].Active = index < total;
            Node.Children[index].Require<Image>().Sprite = index < lit ? _lit : _unlit;
        }
    }
}
