namespace Grimlet.Game;

/// <summary>A spawn point. It can be used once it has been inside the level and clear of scenery for half a second.</summary>
public sealed class BornNode : Component, ITriggerEnter, ITriggerExit
{
    private const float ClearSeconds = 0.5f;

    private readonly List<Collider> m_TriggerCollider = [];
    private float m_CurTime;
    private bool m_RealOutMap;

    // The walls around a map are only so thick, and the ring reaches past them.
    private bool IsInsideLevel => Global.gApp.CurScene is not FightScene fight || fight.IsInsideBorder(Node.Position);

    public static BornNode? FirstUsable(BornNode[] ring) => Array.Find(ring, static node => node.GetIsOutMap());

    /// <summary>The first usable point on a walk round a ring, from a random point in a random direction.</summary>
    public static BornNode? AnyUsable(BornNode[] ring)
    {
        int stride = Rng.Range(0, 1000) <= 500 ? ring.Length - 1 : 1;
        int start = Rng.Range(0, ring.Length);
        for (int i = 0; i < ring.Length; i++)
        {
            var node = ring[(start + i * stride) % ring.Length];
            if (node.GetIsOutMap())
                return node;
        }
        return null;
    }

    /// <summary>Whether something may be put here.</summary>
    public bool GetIsOutMap() => m_RealOutMap && IsInsideLevel;

    /// <summary>Makes the point prove itself clear again, as after a jump.</summary>
    public void ResetOutMapState()
    {
        m_RealOutMap = false;
        m_CurTime = 0f;
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Node.Layer is not (GameConstVal.StaticMapLayer or GameConstVal.StaticMapLayer2))
            return;

        m_TriggerCollider.Add(other);
        ResetOutMapState();
    }

    public void OnTriggerExit(Collider other) => m_TriggerCollider.Remove(other);

    protected override void OnUpdate()
    {
        if (m_TriggerCollider.Count > 0)
            return;

        m_RealOutMap = m_CurTime >= ClearSeconds;
        m_CurTime += BaseScene.GetDtTime();
    }
}
