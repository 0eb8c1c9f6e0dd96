namespace Grimlet.Game;

/// <summary>A row of arrows of any length, along its node's x axis.</summary>
public sealed class RepreatEffect : Component
{
    /// <summary>Metres from one arrow to the next.</summary>
    [Tunable] public float BaseLength = 0.7f;

    [Bind] private Node m_Arrow = null!;

    public void SetLength(float length)
    {
        int count = (int)(length / BaseLength);
        while (Node.Children.Count < count)
            m_Arrow.Clone(Node);

        for (int i = 0; i < Node.Children.Count; i++)
        {
            Node.Children[i].Active = i < count;
            Node.Children[i].LocalPosition = new Vector3((i - (count - 1) / 2f) * BaseLength, 0f, 0f);
        }
    }
}
