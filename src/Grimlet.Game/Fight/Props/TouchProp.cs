namespace Grimlet.Game;

/// <summary>A pickup that a touch takes: its look gives way to an exit effect, and a moment later it is removed.</summary>
public abstract class TouchProp : BaseProp, ITriggerEnter
{
    private const float BlinkInterval = 0.5f;

    [Bind] protected Node Appear = null!;
    [Bind] protected Node Disappear = null!;

    private float m_CurTime;
    private bool m_IsBlinking;

    protected bool IsTaken { get; private set; }

    /// <summary>Whether the hero's vehicle takes it too.</summary>
    protected virtual bool AcceptsVehicle => true;

    /// <summary>Seconds from being taken to being removed.</summary>
    protected virtual float EndedTime => 1;

    /// <summary>This frame's length on the clock that the exit runs on.</summary>
    protected virtual float ExitDtTime => BaseScene.GetDtTime();

    public virtual void OnTriggerEnter(Collider other)
    {
        if (IsTaken || !(AcceptsVehicle ? IsHeroOrVehicle(other) : IsHeroOnFoot(other)) || !CanTake(Hero))
            return;

        IsTaken = true;
        m_Collider?.Enabled = false;
        Appear.Active = false;
        Disappear.Active = true;
        Take(Hero);
        Announce();
    }

    /// <summary>Makes it blink until it is taken or gone.</summary>
    public void AddBinkEffect()
    {
        if (m_IsBlinking)
            return;

        m_IsBlinking = true;
        DelayCallBack.On(Node, BlinkInterval, () => Appear.Active = !IsTaken && !Appear.Active, callTimes: 0);
    }

    protected virtual bool CanTake(Player hero) => true;

    protected virtual void Take(Player hero) => AddRes(hero);

    protected virtual void Announce() => BroadGainProp();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsTaken)
            return;

        m_CurTime += ExitDtTime;
        if (m_CurTime >= EndedTime)
            Remove();
    }
}
