namespace Grimlet.Game;

/// <summary>A stretch of the pass map's road through its chapter's land.</summary>
public abstract class RoadRow : Widget
{
    [Bind] private Image m_mask = null!, m_Road = null!, m_Land = null!;
    [Bind] private Node m_End = null!;

    /// <summary>How far down its road the row's last pass lies.</summary>
    protected abstract float LastPassAt { get; }

    /// <summary>Lights the road as far as it has been travelled: all of it once the row's first pass is won, half while he is there.</summary>
    /// <param name="pass">The row's first pass.</param>
    /// <param name="scenery">Which of the chapter's pictures lies under the road.</param>
    public void ShowRoad(PassItem pass, string scenery)
    {
        m_mask.Fill = (Math.Sign(PassSerials.FirstUnwonId - pass.id) + 1) / 2f;
        m_Land.SetSprite($"{pass.mainUIbg}/{scenery}");
        m_Land.Color = PassSerials.Light;
    }

    /// <summary>Ends the road at the row's last pass, which is the last of the line.</summary>
    public void EndRoad(bool won)
    {
        m_Road.Fill = LastPassAt;
        m_mask.Fill = Math.Min(m_mask.Fill, LastPassAt);
        m_End.Active = won;
    }
}
