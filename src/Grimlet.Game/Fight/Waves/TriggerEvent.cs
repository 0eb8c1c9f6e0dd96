namespace Grimlet.Game;

/// <summary>A zone that reports the hero entering it, to start a wave or to complete an objective.</summary>
public sealed class TriggerEvent : Component, ITriggerEnter, IVisibilityListener
{
    /// <summary>The number by which a wave's trigger names this zone.</summary>
    [Tunable] private int m_TriggerId = -1001;

    public bool InCameraView { get; private set; }

    public int GetTriggerId() => m_TriggerId;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Node.Tag is GameConstVal.DamageRangeTag or GameConstVal.MainRoleTag or GameConstVal.CarrierTag)
            Events.Broadcast(MsgIds.TriggerCollider, m_TriggerId, Node);
    }

    public void OnBecameVisible() => InCameraView = true;

    public void OnBecameInvisible() => InCameraView = false;
}
