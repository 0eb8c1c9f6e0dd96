namespace Grimlet.Game;

/// <summary>The markers of one tab of the bottom bar.</summary>
public sealed class BarTab : Widget
{
    [Bind] private Node m_CanUpgrade = null!, m_Newbg = null!, m_MoneyBag = null!, m_Lockimg = null!, m_newHas = null!, m_Badge = null!;
    [Bind] private Text m_num = null!;
    [Bind] private Image m_icon = null!;

    private Sprite? m_OwnPicture;

    public void ShowUpgrade(bool shown) => m_CanUpgrade.Active = shown;

    public void ShowNew(bool shown) => m_Newbg.Active = shown;

    /// <summary>Puts the picture of something that has come in the place of the tab's own, or that back.</summary>
    public void ShowPicture(string? sprite)
    {
        if (sprite is null)
            m_icon.Sprite = m_OwnPicture;
        else
            m_icon.SetSprite(sprite);
    }

    public void ShowMoneyBag(bool shown) => m_MoneyBag.Active = shown;

    public void ShowNews(bool shown) => m_newHas.Active = shown;

    public void ShowLock(bool locked) => m_Lockimg.Active = m_icon.Grey = locked;

    public void ShowCount(int count, bool shown)
    {
        m_num.Value = $"{count}";
        m_Badge.Active = shown;
    }

    protected override void OnCreate() => m_OwnPicture = m_icon.Sprite;
}
