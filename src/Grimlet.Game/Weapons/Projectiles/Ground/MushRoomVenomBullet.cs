namespace Grimlet.Game;

/// <summary>A mushroom's cloud of venom.</summary>
public sealed class MushRoomVenomBullet : MineField
{
    private EffectNode? m_EffectNode;

    public override void Recycle()
    {
        // An effect that ran out by itself may be serving another cloud by now.
        if (m_EffectNode.IsAlive() && m_EffectNode.Node.Parent == Root)
            m_EffectNode.Stop();
        base.Recycle();
    }

    protected override void ShowEffect()
    {
        m_EffectNode = EffectCache.GetEffect(EffectConfig.Mushroom_dimian);
        m_EffectNode?.Node.SetParent(Root);
        m_EffectNode?.Node.LocalPosition = Vector3.Zero;
    }
}
