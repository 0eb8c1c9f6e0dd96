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

    protected virtual Vector2 PlaceFor(Vector3 position) => UiTools.WorldToRectPos(Node, position, m_ParentRectTsf);

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (m_FollwNode.IsAlive())
            Rect.AnchoredPosition = PlaceFor(m_FollwNode.Position);
    }
}

/// <summary>
/// The bar over a monster, off the screen while he is in the dark or under the HUD's own bars. That of a giant, whose head is under the HUD's own bars, hangs below them.
/// </summary>
public sealed class BossHP : BaseAttrUi
{
    private static readonly Vector2 s_offScreen = new(-1e4f);

    private DarkEffect? m_Darkness;

    protected override void OnCreate() => m_Darkness = Global.gApp?.CurScene.GetCameraObj()?.GetInChildren<DarkEffect>();

    protected override Vector2 PlaceFor(Vector3 position)
    {
        if (m_Darkness?.Hides(position.WithZ(0f)) == true)
            return s_offScreen;

        var place = base.PlaceFor(position);
        float ceiling = Screen.Size.Y / 2 - FightUI.BarsHeight;
        bool standsInView = base.PlaceFor(position.WithZ(0f)).Y < ceiling;
        return standsInView ? place with { Y = Math.Min(place.Y, ceiling) } : s_offScreen;
    }
}

/// <summary>The bar over a crystal.</summary>
public sealed class CrystalHpUi : BaseAttrUi;

/// <summary>The fixed gauge of one crystal.</summary>
public sealed class CrystalTaskModeHpUi : BaseAttrUi;

/// <summary>The fixed bar of all crystals together.</summary>
public sealed class CrystalTotalHp : BaseAttrUi;
