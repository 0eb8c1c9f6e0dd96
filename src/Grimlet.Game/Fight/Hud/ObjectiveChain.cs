namespace Grimlet.Game;

/// <summary>A row of linked medallions, one for each objective or checkpoint, which light up as they are reached.</summary>
public sealed class ObjectiveChain : Widget
{
    /// <summary>A longer chain shrinks to the width of this many medallions, which fits between the timers and the buttons.</summary>
    private const float IconsAtFullSize = 6f;

    /// <summary>The child of a medallion that links it to the next.</summary>
    private const string ArrowName = "Arrow";

    private static readonly Color s_taskIconLightColor = Color.FromBytes(103, 254, 178);
    private static readonly Color s_taskIconGrayColor = Color.FromBytes(0, 0, 0, 125);

    /// <summary>The medallions by their objective's order index.</summary>
    private readonly Dictionary<int, Node> m_TaskIconImages = [];

    private Node? m_LastIcon;

    public int Count => m_TaskIconImages.Count;

    /// <summary>Appends an unlit copy of a medallion. One that has a label shows its place in the chain.</summary>
    public void Add(int index, Node sample)
    {
        if (m_TaskIconImages.ContainsKey(index))
            return;

        m_LastIcon = m_TaskIconImages[index] = sample.Clone(Node);
        m_LastIcon.Active = true;
        m_LastIcon.GetInChildren<Text>(includeInactive: true)?.Value = $"{Count}";
        Paint(m_LastIcon, s_taskIconGrayColor);
    }

    /// <summary>Drops the link that leads nowhere, and shrinks a chain of this many steps if it must.</summary>
    public void Close(int steps)
    {
        m_LastIcon?.Child(ArrowName).Active = false;
        if (steps > IconsAtFullSize)
            Node.LocalScale = new Vector3(IconsAtFullSize / steps);
    }

    /// <summary>Lights the medallion of that index, if there is one.</summary>
    public void Light(int index)
    {
        if (m_TaskIconImages.GetValueOrDefault(index).OrNull() is { } icon)
            Paint(icon, s_taskIconLightColor);
    }

    private static void Paint(Node icon, Color color) => icon.Require<Image>().Color = icon.Child(ArrowName).Require<Image>().Color = color;
}
