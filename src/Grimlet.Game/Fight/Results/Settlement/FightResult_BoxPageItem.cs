/*
 * Shows one reward, unlit at first; ClearanceBox then moves the light by setting IsLit on every
 * slot at each stop.
 */
namespace Grimlet.Game;

/// <summary>One reward of the clearance box.</summary>
public sealed class FightResult_BoxPageItem : Widget
{
    [Bind(".")] private ItemShowNode m_Item = null!;
    [Bind] private Node m_BoxPageRim = null!;

    public bool IsLit { get => m_BoxPageRim.Active; set => m_BoxPageRim.Active = value; }

    public void Show(ItemDTO reward)
    {
        m_Item.SetUiInfo(reward.itemId, (int)reward.num);
        IsLit = false;
    }
}
