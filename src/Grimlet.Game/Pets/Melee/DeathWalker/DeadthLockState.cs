namespace Grimlet.Game;

/// <summary>The death walker steps right up to its target.</summary>
public sealed class DeadthLockState : MeleeLockState
{
    protected override (float Stop, float Attack) Gaps => (0f, LockRadioOffset);
}
