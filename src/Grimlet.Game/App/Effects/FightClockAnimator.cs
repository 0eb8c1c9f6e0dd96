namespace Grimlet.Game;

/// <summary>Runs the animator of its node on the fight clock, so that it stands still in a pause.</summary>
public sealed class FightClockAnimator : Component
{
    [Bind(".")] private Animator? m_Animator;

    /// <summary>The animator's speed while the fight runs; 0 holds the pose.</summary>
    [Tunable] public float Speed { get; set; } = 1f;

    protected override void OnUpdate() => (m_Animator ??= Node.Require<Animator>()).Speed = Speed * BaseScene.TimeScale;
}
