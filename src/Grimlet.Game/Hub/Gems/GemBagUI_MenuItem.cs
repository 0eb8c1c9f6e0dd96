namespace Grimlet.Game;

/// <summary>One kind of gem in the bag's menu.</summary>
public sealed class GemBagUI_MenuItem : Widget
{
    private const string IconPath = "UI/Gem/GemMenu";

    [Bind(".")] private Button m_MenuBGBtn = null!;
    [Bind] private Node m_MenuChoose = null!, m_UpArrow = null!;
    [Bind] private Image m_MenuIcon = null!;

    private int m_GemType;

    public void Init(int gemType, Action<int> onClick)
    {
        m_GemType = gemType;
        m_MenuIcon.SetSprite(IconPath + gemType);
        m_MenuBGBtn.OnClick(() => onClick(gemType));
    }

    /// <summary>Marks a kind that a gun has a socket for.</summary>
    public void ShowMark(string gunName) => m_UpArrow.Active = Weapons.TakesKind(gunName, m_GemType);

    public void ShowChosen(int chosenType) => m_MenuChoose.Active = chosenType == m_GemType;
}
