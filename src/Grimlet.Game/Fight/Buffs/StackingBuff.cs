namespace Grimlet.Game;

/// <summary>A buff that, given again, adds the new value to its own.</summary>
public abstract class StackingBuff : BaseBuff
{
    public override void Reload(float duration, float val, float val2, float val3)
    {
        base.Reload(duration, val, val2, val3);
        AddVal(val, 0, 0);
    }
}
