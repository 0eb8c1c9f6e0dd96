/*
 * Hands the LIMIT_SKIN product and its gifts to StoreOfferPanel. Its UIFresh replaces the base
 * version, to change the skin before closing.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>The limited skin, which the hero puts on as soon as it is bought.</summary>
public sealed class LimitRole : StoreOfferPanel
{
    protected override double EndTime => Misc.GetLimitSkinEndTime();

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        Offer(GeneralSetting.Text(LIMIT_SKIN), OfferGifts.ItemsOf(LIMIT_SKIN_GIFT, BehaviorTypeConstVal.OPT_LIMIT_SKIN));
    }

    protected override void OnGoTo() => Buy(before: FlyGifts);

    protected override void UIFresh()
    {
        // The skin's id is parsed from the product key, so a key that cannot be parsed changes
        // nothing and leaves the popup open.
        if (IsOnSale || !ProductKey.TryParse(m_IdStr, out var skin))
            return;

        Misc.CurSkin = skin.ItemId;
        Events.Broadcast(MsgIds.SkinChange);
        TouchClose();
    }
}
