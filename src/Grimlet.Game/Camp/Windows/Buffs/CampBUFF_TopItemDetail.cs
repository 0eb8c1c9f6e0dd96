namespace Grimlet.Game;

/// <summary>The bubble that explains a buff.</summary>
public class CampBUFF_TopItemDetail : CampBuffView
{
    /// <summary>World units from the middle of a slot to the middle of its bubble.</summary>
    private const float Rise = 1.5f;

    [Bind] private Text m_desc = null!;
    [Bind] private Node m_arrow = null!;

    public void PointAt(CampBuffView slot)
    {
        Node.Active = true;
        MatchEmblem(slot);
        Node.Position = Node.Position with { Y = slot.Node.Position.Y + Rise };
        m_arrow.Position = m_arrow.Position with { X = slot.Node.Position.X };
    }

    public override void Show(CampBuffOffer buff)
    {
        base.Show(buff);
        m_desc.Value = buff.Description;
    }
}
