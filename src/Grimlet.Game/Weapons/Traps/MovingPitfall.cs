namespace Grimlet.Game;

/// <summary>A trap whose hit area rides on a moving part, which the animator of the whole trap drives.</summary>
public abstract class MovingPitfall : Pitfall
{
    protected override Node Root => Node.Parent?.Parent ?? Node;

    public void EnableAnimator() => SetMoving(true);

    protected void SetMoving(bool moving) => Root.Require<FightClockAnimator>().Speed = moving ? 1f : 0f;
}
