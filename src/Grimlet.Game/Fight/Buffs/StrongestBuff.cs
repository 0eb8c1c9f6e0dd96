namespace Grimlet.Game;

/// <summary>A buff that, given again, keeps the larger first value and takes the new second and third.</summary>
public abstract class StrongestBuff : BaseBuff
{
    public override void Reload(float duration, float val, float val2, float val3)
    {
        base.Reload(duration, val, val2, val3);
        SetVal(val, val2, val3);
    }
}
