namespace Grimlet.Game;

/// <summary>A circle that the hero can activate once. It may be locked until other circles or props have been activated.</summary>
public abstract class BaseActiveRange : Component, IVisibilityListener
{
    /// <summary>Seconds that the hero must stand inside.</summary>
    [Tunable] public float ActiveTime = 2f;

    /// <summary>What must have been activated before.</summary>
    [Tunable] public ActiveInfo[] ActiveCondition = [];

    /// <summary>The id under which the activation is announced.</summary>
    [Tunable] private int m_PropId = -1;

    [Bind(".")] protected Collider m_Collider2D = null!;

    private readonly Subscriptions m_Listeners = new();
    private Dictionary<int, int> m_ActiveCondition = [];
    private bool m_CanActive;
    private bool m_Active;

    public bool InCameraView { get; private set; }

    public bool GetCanActive() => m_CanActive;

    public bool GetActive() => m_Active;

    public int GetPropId() => m_PropId;

    public void OnBecameVisible() => InCameraView = true;

    public void OnBecameInvisible() => InCameraView = false;

    public void SetActiveTrue()
    {
        if (m_Active)
            return;

        m_Active = true;
        Events.Broadcast(MsgIds.ActiveProp, m_PropId);
    }

    protected override void OnCreate()
    {
        m_ActiveCondition = ActiveCondition.ToDictionary(info => info.PropId, info => info.count);
        m_Listeners.Add(MsgIds.ActiveProp, PropActive);
        CheckCanActive();
    }

    protected override void OnDestroy() => m_Listeners.Clear();

    private void PropActive(int propId)
    {
        if (m_ActiveCondition.ContainsKey(propId) && --m_ActiveCondition[propId] == 0)
            CheckCanActive();
    }

    private void CheckCanActive()
    {
        m_CanActive = m_ActiveCondition.Values.All(left => left < 1);
        m_Collider2D.Enabled = m_CanActive;
        if (m_CanActive)
            m_Listeners.Clear();
    }

    /// <summary>One condition: so many activations of one id.</summary>
    public sealed class ActiveInfo
    {
        public int PropId;
        public int count;
    }
}
