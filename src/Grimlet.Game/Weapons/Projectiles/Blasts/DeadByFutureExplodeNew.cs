namespace Grimlet.Game;

/// <summary>The blast of a head-shot bullet.</summary>
public sealed class DeadByFutureExplodeNew : Blast
{
    /// <summary>The explosion's effect after a head shot.</summary>
    [Tunable] public Template? HeadShotExplodeHitGo;

    public void MarkHeadShot() => ExplodeHitGo = HeadShotExplodeHitGo;
}
