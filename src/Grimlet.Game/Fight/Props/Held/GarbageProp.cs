/*
 * CircleProp measures the work and reports it through ShowProgress, then calls OnDone once. The
 * cleared pile is announced as gained and moved out of the way, while a routine throws out the
 * drops from where it lay and removes the prop last.
 */
namespace Grimlet.Game;

/// <summary>A pile of garbage that, once cleared, scatters what was in it.</summary>
public sealed class GarbageProp : CircleProp
{
    public const int DropId = 600001;

    private const int DropTimes = 2;
    private const float DropGap = 0.01f;
    private const float MinThrow = 0.2f;
    private const float MaxThrow = 3;
    private const float ThrowTime = 0.2f;

    /// <summary>What is seen where the pile was.</summary>
    [Tunable] private Template? m_ClearedEffect;

    [Bind] private PropGauge m_ProgressNode = null!;

    public int GetDropTimes() => DropTimes;

    public string GetItemName() => nameof(FightNpcPlayer.FightDropNPC.RubbishDumpProp);

    protected override void OnCreate() => AdapterName(GetItemName());

    protected override void ShowProgress(float ratio)
    {
        m_ProgressNode.Show(ratio);
        // The name shows only at zero progress, so it comes back if the work runs all the way down
        // again.
        ShowName(ratio == 0);
    }

    protected override void OnDone()
    {
        // Kept before the node moves, because the effect and the drops belong at the old place.
        var spot = Node.Position;
        BroadGainProp();
        m_ClearedEffect?.Instantiate().Position = spot;
        // Moved and not yet removed, since the routine started next still has to run on this prop.
        Node.Position = App.ParkingSpot;
        StartRoutine(Scatter(spot));
    }

    private IEnumerable<Wait> Scatter(Vector3 spot)
    {
        for (int i = 0; i < DropTimes; i++)
        {
            yield return Wait.Seconds(DropGap);
            // Each landing point lies in a random direction, 0.2 to 3 units from the pile.
            var landing = spot + (Maths.Direction(Rng.Range(0f, 360f)) * Rng.Range(MinThrow, MaxThrow)).WithZ();
            Props.DropProp(spot, DropId)?.Add<PropMoveAct>().SetMoveInfo(spot.XY(), landing, ThrowTime);
        }
        Remove();
    }
}
