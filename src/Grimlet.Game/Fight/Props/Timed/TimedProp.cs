namespace Grimlet.Game;

/// <summary>A pickup that acts at once, and that disappears if it is left lying.</summary>
public abstract class TimedProp : TouchProp
{
    /// <summary>Seconds that it lies on the map.</summary>
    [Tunable] public float KeepTime = 1;

    /// <summary>It blinks for this many of its last seconds.</summary>
    [Tunable] public float BlinkTime;

    private float m_CurLiveTime;

    /// <summary>The name under which it is tallied, and the item that its label shows.</summary>
    protected virtual string TallyName => m_PropName.ToString();

    protected virtual string LabelItem => TallyName;

    protected void Tally() => Props.GainProp(TallyName, 1);

    protected override void OnCreate() => AdapterName(LabelItem);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsTaken)
            return;

        m_CurLiveTime += BaseScene.GetDtTime();
        if (m_CurLiveTime >= KeepTime)
            Remove();
        else if (m_CurLiveTime >= KeepTime - BlinkTime)
            AddBinkEffect();
    }
}
