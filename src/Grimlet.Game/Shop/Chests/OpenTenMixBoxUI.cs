namespace Grimlet.Game;

/// <summary>Sells and opens the pack of ten chests: they line up, burst together, and pour into one card for each kind of item.</summary>
public sealed class OpenTenMixBoxUI : ChestScreen
{
    private const float m_BoxCreateDtTime = 0.05f;
    private const float m_DelayDtTime = 0.3f;
    private const float m_FlyTime = 0.5f;
    private const float FlashSeconds = 0.1f;

    public static ItemDTO Price =>
        new(
            SpecialItemIdConstVal.VEX,
            GeneralSetting.Double(GeneralConfigConstVal.SHOP_TENBOXTAKE),
            BehaviorTypeConstVal.OPT_VEX_BUY_TEN_BOX);

    /// <summary>Sets off every card's burst at once.</summary>
    public void AllShowCardShow()
    {
        foreach (var card in Cards)
            card.Flash();
    }

    /// <summary>Turns over every card that still lies face down and gives the input back.</summary>
    public void AllCardShow()
    {
        foreach (var card in Cards)
            card.Reveal();
        EndShow();
    }

    public override void TouchClose()
    {
        Events.Broadcast(MsgIds.UIFresh);
        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        if (GenerateReward() is not { } chests)
        {
            TouchClose();
            return;
        }

        AddTouchMask();
        DealEachKind(chests.SelectMany(chest => chest));
        StartRoutine(Show(chests));
    }

    /// <summary>Draws, takes the price and grants; none, with nothing changed, if either of the first two fails.</summary>
    private static List<List<ItemDTO>>? GenerateReward()
    {
        if (ChestDraw.For(GameDatas.m_VEXTenBox)?.Pack() is not { } chests || !ShopPayment.TryPay(Price))
            return null;
        chests.ForEach(Inventory.AddItem);
        return chests;
    }

    private IEnumerable<Wait> Show(List<List<ItemDTO>> chests)
    {
        var pool = new RowPool<ChestView>(m_Box);
        var views = chests.ConvertAll(_ => pool.Add());
        foreach (var (index, view) in views.Index())
        {
            view.ChangeBoxImage(ChestView.PremiumPicture);
            view.Node.LocalScale = Vector3.Zero;
            Tween.Scale(view.Node, 1f, m_DelayDtTime).Eased(Ease.OutBack).Delayed(index * m_BoxCreateDtTime);
        }

        yield return Wait.Seconds(chests.Count * m_BoxCreateDtTime + m_DelayDtTime);
        foreach (var (view, items) in views.Zip(chests))
        {
            view.ShowLevel(items.Select(item => ChestDraw.EffectLevel(item.itemId)).DefaultIfEmpty().Max());
            view.Shake();
        }

        yield return new ShowClock().Seconds(ChestView.ShakeSeconds);
        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Box);
        views.ForEach(view => view.Open());
        foreach (var (index, card) in Cards.Index())
        {
            float start = index * m_DelayDtTime;
            foreach (var (view, _) in views.Zip(chests).Where(chest => chest.Second.Exists(item => item.itemId == card.ItemId)))
                TenBoxEffect.CreateEffect(Node, view.Node.Position, card, start, m_FlyTime);
            After(start + m_FlyTime + FlashSeconds, card.Flash);
            After(start + m_FlyTime + 2 * FlashSeconds, card.Reveal);
        }
        After((Cards.Count() - 1) * m_DelayDtTime + m_FlyTime + 2 * FlashSeconds, AllCardShow);
    }
}
