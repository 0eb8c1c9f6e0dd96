namespace Grimlet.Game;

/// <summary>One item out of a chest; it lies face down until the item has flown to it.</summary>
public sealed class ChestCard : Widget
{
    [Bind] private Node m_Show = null!, m_EffectNode = null!;
    [Bind] private ItemShowNode m_Face = null!;

    /// <summary>Narrows the card's back to its edge; the face then widens out of that.</summary>
    [Bind] private Tweener m_Back = null!;

    public int ItemId => m_Face.ItemId;

    public bool IsRevealed => m_Show.Active;

    public void Deal(int itemId, string amount)
    {
        m_Face.SetUiInfo(itemId);
        m_Face.NumText?.Value = amount;
        m_Show.Active = false;
        foreach (var effect in m_EffectNode.Children)
            effect.Active = false;
    }

    /// <summary>The burst that comes with the item, or just before it.</summary>
    public void Flash() => ShowEffect("10_chuxian_");

    public void Reveal()
    {
        Flash();
        ShowEffect("10_chixu_");
        if (IsRevealed)
            return;

        m_Back.Play();
        m_Show.Active = true;
    }

    private void ShowEffect(string prefix) => m_EffectNode.Find(prefix + ChestDraw.EffectLevel(ItemId))?.Active = true;
}
