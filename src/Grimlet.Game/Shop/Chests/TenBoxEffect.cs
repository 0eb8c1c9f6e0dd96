namespace Grimlet.Game;

/// <summary>An item on its way from a chest to its card, which it follows if the card moves.</summary>
public sealed class TenBoxEffect : Component
{
    /// <summary>What flies for an item without an effect of its own.</summary>
    private const string PlainFlight = "Shop/ChestFlight";

    private float m_DelayTime;
    private float m_FlyTime;
    private float m_CurTime;
    private Vector3 m_StartPos;
    private Node m_TargetNode = null!;
    private Node m_Effect = null!;

    public static void CreateEffect(Node panel, Vector3 startPos, ChestCard card, float delayTime, float flyTime)
    {
        string ownEffect = Tables.ItemData[card.ItemId].propEffect;
        var flight = panel.Add<TenBoxEffect>();
        (flight.m_StartPos, flight.m_TargetNode, flight.m_DelayTime, flight.m_FlyTime) = (startPos, card.Node, delayTime, flyTime);
        flight.m_Effect = UiTools.GetEffect(string.IsNullOrEmpty(ownEffect) ? PlainFlight : ownEffect, panel);
        flight.m_Effect.GetInChildren<ItemShowNode>()?.SetUiInfo(card.ItemId);
        flight.m_Effect.Active = false;
    }

    public void DestroyEffect()
    {
        m_Effect.Destroy();
        Destroy();
    }

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        m_Effect.Active = m_CurTime > m_DelayTime;
        if (m_Effect.Active)
            m_Effect.Position = Maths.Lerp(m_StartPos, m_TargetNode.Position, (m_CurTime - m_DelayTime) / m_FlyTime);
        if (m_CurTime > m_DelayTime + m_FlyTime)
            DestroyEffect();
    }
}
