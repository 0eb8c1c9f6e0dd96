/*
 * Carries one icon through its flight: Init dresses a clone and starts two chained moves, and
 * OnCompleteOne ends it, called by the second move or by the parent's Recycle. The parent holds
 * the count; this widget only reports its landing.
 */
namespace Grimlet.Game;

/// <summary>One flying reward icon: out to its scatter point, then into the top bar.</summary>
public sealed class RewardEffectUi_RewardItem : Widget
{
    private const float ScatterSeconds = 0.3f;
    private const float HomingSpeed = 5f;

    [Bind] private Image Icon = null!;

    private ItemItem m_Item = null!;
    private RewardEffectUi m_Parent = null!;

    public void Init(ItemItem item, Vector3 pos, Vector3 startPos, RewardEffectUi parent, IRewardCounters commonUI)
    {
        m_Item = item;
        m_Parent = parent;
        InitIcon(item);
        Node.Active = true;
        Node.Position = startPos;

        InitLockPos(commonUI, pos);
    }

    public void OnCompleteOne()
    {
        // Counted before the bar is told, since the result decides whether the counter is
        // released; the count drops even when the bar is gone.
        bool last = m_Parent.EndOne(m_Item.id);
        RewardFlight.TopBar?.UnLockById(m_Item.id, last, true);
        Node.Active = false;
        Node.Destroy();
    }

    private void InitIcon(ItemItem item)
    {
        Icon.Enabled = string.IsNullOrEmpty(item.propEffect);
        if (!Icon.Enabled)
            UiTools.GetEffect(item.propEffect, Icon.Node);
        else if (ItemTypeConstVal.GemTypeMap.Contains(item.showtype))
            GemNode.ShowUnder(Icon.Node, item.id);
        else
            Icon.SetSprite(WeaponLook.Picture(item));
    }

    private void InitLockPos(IRewardCounters commonUI, Vector3 secondPos)
    {
        // Read once at launch. Without a place on the bar the icon returns to its start, which
        // Init must therefore have set already.
        var lockPos = commonUI.GetIconById(m_Item.id)?.Position ?? Node.Position;
        Tween.Move(Node, secondPos, ScatterSeconds).Eased(Ease.OutCubic)
            .Then(() => Tween.MoveAtSpeed(Node, lockPos.WithZ(secondPos.Z), HomingSpeed).Eased(Ease.InCubic).Then(OnCompleteOne));
    }
}
