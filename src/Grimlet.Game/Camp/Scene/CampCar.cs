namespace Grimlet.Game;

/// <summary>The car for the road trips.</summary>
public sealed class CampCar : Component, ICampSight
{
    private const int TipTripsUsedUp = 133031;

    /// <summary>While trips are left, its sign says so.</summary>
    public void Explain()
    {
        if (Passes.GetLeftEnterCarPassCount() == 0)
            FloatingTip.Show(TipTripsUsedUp);
    }
}
