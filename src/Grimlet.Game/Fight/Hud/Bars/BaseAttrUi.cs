namespace Grimlet.Game;

/// <summary>A small HUD widget about one thing in the world, which it can follow across the screen.</summary>
public abstract class BaseAttrUi : Widget
{
    /// <summary>The fill, if it shows health.</summary>
    [Bind] private Image? m_CurHP;

    private Node? m_FollwNode;
    private UiRect? m_ParentRectTsf;

    public void SetFloowNode(Node node)
    {
        m_FollwNode = node;
        Node.LocalScale = node.LocalScale;
        m_ParentRectTsf = Node.GetInParents<Canvas>()?.Rect;
        Follow();
    }

    public void SetHpPercent(float percent) => m_CurHP?.Fill = percent;

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (m_FollwNode.IsAlive())
            Rect.AnchoredPosition = UiTools.WorldToRectPos(Node, m_FollwNode.Position, m_ParentRectTsf);
    }
}

/// <summary>The bar over a monster.</summary>
public sealed class BossHP : BaseAttrUi;

/// <summary>The bar over a crystal.</summary>
public sealed class CrystalHpUi : BaseAttrUi;

/// <summary>The fixed gauge of one crystal.</summary>
public sealed class CrystalTaskModeHpUi : BaseAttrUi;

/// <summary>The fixed bar of all crystals together.</summary>
public sealed class CrystalTotalHp : BaseAttrUi;
