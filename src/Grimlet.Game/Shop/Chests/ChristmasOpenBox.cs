namespace Grimlet.Game;

/// <summary>
/// Opens winter boxes one after another, a ticket and a card for each. A tap opens the rest at once. What does not fit on the screen is
/// summed up in the end.
/// </summary>
public sealed class ChristmasOpenBox : ChestScreen
{
    private const int FrostyGlow = 2;
    private const float CardDelay = 0.3f;
    private const float FlyTime = 0.35f;
    private const int CardsInView = 12;

    /// <summary>The more boxes there are, the quicker they follow each other, so that all of them take no longer than this.</summary>
    private const float LongestShow = 4f;

    /// <summary>How long the player looks at what he got before a tap closes it, so that the tap that hurried the boxes never does.</summary>
    private const float HoldSeconds = 0.8f;

    [Bind] private Text m_BoxCount = null!;

    private int m_OpenTimes = 1;

    public void SetOpenTimes(int openTimes)
    {
        m_OpenTimes = openTimes;
        ShowBoxCount();
        AddTouchMask();
        StartRoutine(Show());
    }

    public override void TouchClose()
    {
        Panels.OpenPanel(Wndid.ChristmasGiftBagOpen);
        base.TouchClose();
    }

    private IEnumerable<Wait> Show()
    {
        var time = new ShowClock();
        yield return time.Seconds(ShakeDelay);
        m_Box.ShowLevel(FrostyGlow);
        m_Box.Shake();
        yield return time.Seconds(ChestView.ShakeSeconds);
        m_Box.Open();

        var opening = new ShowClock();
        double boxes = Math.Min(m_OpenTimes, Inventory.GetItem(SpecialItemIdConstVal.RANDOM_PACKAGE));
        float pace = (float)Math.Min(1, LongestShow / (boxes * (CardDelay + FlyTime)));
        List<ItemDTO> won = [];
        while (OpenOne() is { } item)
        {
            won.Add(item);
            Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Box);
            if (!opening.IsHurried)
                yield return opening.Seconds(CardDelay * pace);

            var card = Deal(item.itemId, UiTools.FormateMoney(item.num));
            if (opening.IsHurried)
            {
                card.Reveal();
                continue;
            }

            FlyTo(card, FlyTime * pace);
            yield return opening.Seconds(FlyTime * pace);
            ShowBoxCount();
        }

        ShowBoxCount();
        if (won.Count > CardsInView)
            SumUp(won);
        yield return Wait.Seconds(HoldSeconds);
        EndShow();
    }

    /// <summary>Trades a ticket for an item; none when the openings or the tickets have run out, or a box would be empty.</summary>
    private ItemDTO? OpenOne()
    {
        var ticket = new ItemDTO(SpecialItemIdConstVal.RANDOM_PACKAGE, 1, BehaviorTypeConstVal.OPT_RANDOM_PACKAGE);
        if (m_OpenTimes <= 0 || !Inventory.CanReduce(ticket))
            return null;

        if (ChestDraw.For(GameDatas.m_ChristmasBox)?.FirstItem(BehaviorTypeConstVal.OPT_CHRISTMAS_BOX) is not { } item)
        {
            Log.Info("=======not item ========");
            return null;
        }

        m_OpenTimes--;
        Inventory.ReduceItem(ticket);
        Inventory.AddItem(item);
        return item;
    }

    private void ShowBoxCount()
    {
        m_BoxCount.Value = $"{m_OpenTimes}";
        m_BoxCount.Node.Active = m_OpenTimes > 1;
    }
}
