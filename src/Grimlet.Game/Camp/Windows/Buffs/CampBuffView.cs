namespace Grimlet.Game;

/// <summary>What every view of a camp buff has: its name, and its emblem with a level or a lock.</summary>
public abstract class CampBuffView : Widget
{
    [Bind] private Text m_name = null!, m_level = null!;
    [Bind] private Image m_goods = null!;
    [Bind] private Node m_lvBg = null!, m_lockIcon = null!;

    [Bind] public Image Emblem { get; private set; } = null!;

    public virtual void Show(CampBuffOffer buff)
    {
        m_name.Tip = buff.Row.name;
        m_goods.SetSprite(buff.Row.icon);
        m_goods.Color = ColorUtil.GetSpecialColor(buff.IsLocked, ColorUtil.m_HalfColor);
        m_level.Value = $"{buff.Level}";
        m_lvBg.Active = !buff.IsLocked;
        m_lockIcon.Active = buff.NeedsBiggerCamp;
    }
}
