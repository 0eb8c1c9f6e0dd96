namespace Grimlet.Game;

/// <summary>The save record of <see cref="WinterSaleMgr"/>.</summary>
public sealed class WinterSaleDTO
{
    /// <summary>The day on which the trial's cooldown was last counted.</summary>
    public double m_CDTime = NowMills;

    /// <summary>The day that <see cref="m_ShowRed"/> and <see cref="m_FirstLanding"/> speak of.</summary>
    public double m_RedTime;

    /// <summary>Days of cooldown left.</summary>
    public int m_WhetherTheCD = -1;

    /// <summary>1 once the red dot was dismissed.</summary>
    public int m_ShowRed;

    /// <summary>1 once the sale has opened by itself.</summary>
    public int m_FirstLanding;

    /// <summary>The sale's weapons that were bought in the store.</summary>
    public List<int> weaponIds = [];
}
