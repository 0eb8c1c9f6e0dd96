namespace Grimlet.Game;

/// <summary>One slot of the gem bag's page.</summary>
public sealed class GemBagUI_MatItemUI : Widget
{
    [Bind] private GemNode m_Gem = null!;

    public int ItemIndex { get; private set; }

    public GemBagUI Bag { get; private set; } = null!;

    public void Init(int itemIndex, GemBagUI gemBag)
    {
        ItemIndex = itemIndex;
        Bag = gemBag;
    }

    public int GetItemId() => Bag.GetItemId(ItemIndex);

    public void Fresh() => m_Gem.Init(GetItemId());

    public void HideGem() => m_Gem.Node.Active = false;

    /// <summary>Leaves a faint picture behind while the gem is carried.</summary>
    public void ShowGhost(bool ghost) => m_Gem.Node.Require<UiGroup>().Alpha = ghost ? 0.3f : 1f;

    public void Bounce() => Upgrades.Bounce(m_Gem.Node);
}
