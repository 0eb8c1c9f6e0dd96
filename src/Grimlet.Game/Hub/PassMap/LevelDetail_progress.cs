namespace Grimlet.Game;

/// <summary>A stretch of the pass map's road, with a pass on its left and one on its right.</summary>
public sealed class LevelDetail_progress : RoadRow
{
    [Bind] private PassCell m_Left = null!, m_Right = null!;

    protected override float LastPassAt => m_Right.Node.Active ? 0.8f : 0.45f;

    /// <summary>Fills the next free side.</summary>
    public PassCell Add(PassItem pass, QuestItem? crate)
    {
        var cell = m_Left.Node.Active ? m_Right : m_Left;
        cell.Show(pass, crate);
        return cell;
    }
}
