namespace Grimlet.Game;

/// <summary>An amount of an item for the fight's loot. It takes a moment to appear, and cannot be taken before.</summary>
public abstract class LootProp : TouchProp
{
    private const float AppearDelay = 0.1f;
    private const float TakeDelay = 0.2f;

    /// <summary>Seconds from being taken to being removed.</summary>
    [Tunable] public float DelayRemoveTime = 1.5f;

    /// <summary>The amount.</summary>
    [Tunable] protected int m_DropCount = 1;

    protected override float EndedTime => DelayRemoveTime;

    protected override float ExitDtTime => Time.Delta;

    /// <summary>Whether it goes on appearing while the fight is paused.</summary>
    protected virtual bool AppearsInPause => true;

    public abstract string GetItemName();

    public override void AddRes(Player hero) => AddResImp(hero, GetItemName(), m_DropCount);

    protected override void OnCreate()
    {
        m_Collider?.Enabled = false;
        Appear.Active = false;
        AdapterName(GetItemName());
        DelayCallBack.On(Node, AppearDelay, () => Appear.Active = true, AppearsInPause);
        DelayCallBack.On(Node, TakeDelay, () => m_Collider?.Enabled = true, AppearsInPause);
    }
}
