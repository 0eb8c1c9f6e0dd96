namespace Grimlet.Game;

/// <summary>One kind of gem in the bag's menu.</summary>
public sealed class GemBagUI_MenuItem : Widget
{
    private const string IconPath = "UI/Gem/GemMenu";

    [Bind(".")] private Button m_MenuBGBtn = null!;
    [Bind] private Node m_MenuChoose = null!;
    [Bind] private Image m_MenuIcon = null!;

    private int m_GemType;

    public void Init(int gemType, Action<int> onClick)
    {
        m_GemType = gemType;
        m_MenuIcon.SetSprite(IconPath + gemType);
        m_MenuBGBtn.OnClick(() => onClick(gemType));
    }

    public void ShowChosen(int chosenType) => m_MenuChoose.Active = chosenType == m_GemType;
}
