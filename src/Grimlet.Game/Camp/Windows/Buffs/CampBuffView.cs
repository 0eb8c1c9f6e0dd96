namespace Grimlet.Game;

/// <summary>What every view of a camp buff has: its name, and its emblem with a level or a lock. The lock of one that is for sale is open.</summary>
public abstract class CampBuffView : Widget
{
    private const string ClosedLock = "Icon/lock";
    private const string OpenLock = "Icon/unlock";

    [Bind] private Text m_name = null!, m_level = null!;
    [Bind] private Image m_goods = null!;
    [Bind] private Image m_Emblem = null!, m_lvBg = null!, m_lockIcon = null!;

    public virtual void Show(CampBuffOffer buff)
    {
        m_name.Tip = buff.Row.name;
        m_goods.SetSprite(buff.Row.icon);
        m_goods.Color = ColorUtil.GetSpecialColor(buff.IsLocked, ColorUtil.m_HalfColor);
        m_level.Value = $"{buff.Level}";
        m_lvBg.Node.Active = !buff.IsLocked;
        m_lockIcon.Node.Active = buff.IsLocked;
        m_lockIcon.SetSprite(buff.NeedsBiggerCamp ? ClosedLock : OpenLock);
    }

    /// <summary>Takes on the colours of another view's emblem.</summary>
    protected void MatchEmblem(CampBuffView other) => (m_Emblem.Sprite, m_lvBg.Sprite) = (other.m_Emblem.Sprite, other.m_lvBg.Sprite);
}
