namespace Grimlet.Game;

/// <summary>The spot to which a hooked hero is pulled. Its trigger sees to it that he is never pulled into a wall.</summary>
public sealed class AIHookPosition : Component, ITriggerEnter, ITriggerExit
{
    /// <summary>Seconds for which it must have been clear.</summary>
    [Tunable] public float m_DtTime = 0.5f;

    private readonly HashSet<Collider> m_TriggerCollider = [];
    private float m_CurTime;

    public bool CanUseSkill() => m_TriggerCollider.Count == 0 && m_CurTime >= m_DtTime;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Node.Tag == GameConstVal.MapTag)
            m_TriggerCollider.Add(other);
    }

    public void OnTriggerExit(Collider other) => m_TriggerCollider.Remove(other);

    protected override void OnUpdate() => m_CurTime = m_TriggerCollider.Count == 0 ? m_CurTime + BaseScene.GetDtTime() : 0f;
}
