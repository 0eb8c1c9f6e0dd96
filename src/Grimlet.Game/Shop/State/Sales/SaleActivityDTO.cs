namespace Grimlet.Game;

/// <summary>The save record of <see cref="SaleActivityMgr"/>.</summary>
public sealed class SaleActivityDTO
{
    /// <summary>End of the sale that the counts belong to.</summary>
    public double m_ActivityEndTime;
    public double m_LastResetTime;

    /// <summary>Times taken, by offer id.</summary>
    public Dictionary<string, int> m_GoodsDTOs = [];
}
