namespace Grimlet.Game;

/// <summary>A buff that holds its strongest values: given again with a smaller first one, it goes on as it was.</summary>
public abstract class StrongestBuff : BaseBuff
{
    public override void Reload(float duration, float val, float val2, float val3)
    {
        if (val < m_Val)
            return;

        base.Reload(duration, val, val2, val3);
        SetVal(val, val2, val3);
    }
}
