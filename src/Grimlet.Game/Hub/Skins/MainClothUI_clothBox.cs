/*
 * MainClothUI fills each card once with Show and then adds a lock or a detail button where the
 * skin calls for it; afterwards only Worn changes.
 */
namespace Grimlet.Game;

/// <summary>One skin's card in the wardrobe.</summary>
public sealed class MainClothUI_clothBox : Widget
{
    [Bind] private Button m_bg = null!, m_detail = null!;
    [Bind] private Text m_title = null!, m_WayTxt = null!;
    [Bind] private Image m_Cloth = null!;
    [Bind] private Node m_LockNode = null!, m_chooseIcon = null!;

    public bool Worn
    {
        get => m_chooseIcon.Active;
        set => m_chooseIcon.Active = value;
    }

    /// <summary>The card's backdrop follows its <paramref name="position"/> in the list, from 1.</summary>
    public void Show(ItemItem skin, int position, Action choose)
    {
        m_title.Tip = skin.sourceLanguage;
        m_bg.Node.Require<Image>().SetSprite(Tip.Format(CommonResourceConstVal.CAMP_SKILL_BG, position));
        m_Cloth.Sprite = Sprite.Find(skin.image_time);
        // The backdrop is the button, and a lock does not disable it: the tap on a locked card is
        // what leads the player to the skin.
        m_bg.OnClick(choose);
    }

    public void ShowLock(string howToGet)
    {
        m_LockNode.Active = true;
        m_WayTxt.Value = howToGet;
    }

    public void OfferDetail(Action open)
    {
        m_detail.Node.Active = true;
        m_detail.OnClick(open);
    }
}
