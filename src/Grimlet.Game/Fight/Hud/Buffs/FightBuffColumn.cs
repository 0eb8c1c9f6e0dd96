namespace Grimlet.Game;

/// <summary>One of the roll's three columns: a reel, and the name, tip and video button of the buff that it stops on.</summary>
public sealed class FightBuffColumn : Widget
{
    private const float RevealDelay = 0.1f;

    [Bind] private SlotMachine m_SlotMachine = null!;
    [Bind("SlotMachine")] private BubbleAcitveCtrl m_Hold = null!;
    [Bind] private Button m_FreeButton = null!;
    [Bind] private Text m_BuffName = null!, m_BuffTipsTitle = null!, m_BuffTipsDec = null!, m_Effect = null!;
    [Bind] private CommonBubble m_BuffTips = null!;

    private Tween? m_Reveal;

    /// <param name="canRead">Whether holding the reel may bring the tip back yet.</param>
    public void Init(Action onFree, Func<bool> canRead)
    {
        ShowResult(false);
        m_BuffTips.Enabled = false;
        m_FreeButton.Interactable = false;
        m_FreeButton.OnClick(onFree);
        m_Hold.Init(() => m_BuffTips.Node.Active |= canRead(), null);

        var buffs = Tables.FightBuff.items;
        m_SlotMachine.InitChild(buffs.Length);
        foreach (var (symbol, buff) in m_SlotMachine.ChildTsfs().Zip(buffs))
            symbol.Require<Image>().SetSprite(buff.fightBuffIcon);
    }

    public void Roll(FightBuffItem buff, float seconds)
    {
        m_BuffName.Tip = m_BuffTipsTitle.Tip = buff.fightBuffTips;
        m_BuffTipsDec.Tip = m_Effect.Tip = buff.fightBuffDesc;
        m_SlotMachine.StartRoll(buff.id - 1, seconds);
        m_Reveal = Tween.After(Node, seconds + RevealDelay, () => ShowResult(true));
    }

    /// <summary>Ends the roll, if it still runs. The button is dull until all reels have stopped.</summary>
    public void Offer()
    {
        m_SlotMachine.EndRoll();
        m_Reveal?.Finish();
        m_FreeButton.Interactable = true;
    }

    /// <summary>From now on the tip shows only while the reel is held. What the buff does stays to be read.</summary>
    public void PutTipAway()
    {
        m_BuffTips.Enabled = true;
        m_BuffTips.Node.Active = false;
        m_Effect.Node.Active = true;
    }

    private void ShowResult(bool shown) => m_BuffName.Node.Active = m_FreeButton.Node.Active = m_BuffTips.Node.Active = shown;
}
