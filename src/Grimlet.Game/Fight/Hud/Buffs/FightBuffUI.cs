/*
 * Draws three buffs, rolls the columns to them and closes once a choice is made. InitOnceInfo
 * wires the buttons and fills the reels; Init draws and starts the rolls, and OfferOnceRolled
 * opens the choice after a tap or 1.5 seconds. A video leads through CompleteAd to one buff, a
 * payment through OnGetAll to all three, and both end in Take. Giving up closes the panel without
 * a buff.
 */
namespace Grimlet.Game;

/// <summary>The roll at a fight's start: three reels stop on three buffs, to be had singly for a video or together for a price.</summary>
public sealed class FightBuffUI : PausingPanel
{
    private const int Columns = 3;
    private const float FirstRollSeconds = 0.6f;
    private const float RollStagger = 0.2f;
    private const float ChoiceSeconds = 1.5f;
    private const float TipSeconds = 7f;
    private const int CommonGroup = 1;
    private const int LootGroup = 2;

    /// <summary>Never offered where a fight pays no gold.</summary>
    private const int GoldBagBuffId = 5;

    [Bind("Buff")] private FightBuffColumn[] m_Columns = [];
    [Bind] private Button m_GetAll = null!, m_GiveUp = null!;
    [Bind] private PriceTag m_Num = null!;

    private List<int> m_RandomBuffId = [];
    private bool m_IsEnd;
    private Routine? m_TipTimer;

    /// <summary>
    /// Both the price tag and the payment read this, so what is shown and what is charged come from
    /// the same setting.
    /// </summary>
    private static ItemDTO Price =>
        new(SpecialItemIdConstVal.VEX, GeneralSetting.Int(GeneralConfigConstVal.FIGHT_BUFF_GETALL), BehaviorTypeConstVal.FIGHT_BUFF_ALL);

    /// <summary>Three different buffs in column order. At most one drops loot, and that one never comes first.</summary>
    public static List<int> Draw(int seed, int passType)
    {
        // The same seed and pass type give the same draw from the same tables. Adding or
        // reordering calls to random changes the result for a given seed.
        var random = new Random(seed);
        var common = IdsOf(CommonGroup);
        var loot = passType is PassTypeConstVal.CampDefence or PassTypeConstVal.Challenge ? [] : IdsOf(LootGroup);
        if (PassTypeConstVal.IsEvilOrigin(passType))
            loot.Remove(GoldBagBuffId);

        // The loot buff, if there is one, takes the first place for now; common ones fill the
        // rest. The common group therefore needs at least two ids, or three where no loot is
        // offered.
        List<int> drawn = loot.Count > 0 ? [loot[random.Next(loot.Count)]] : [];
        while (drawn.Count < Columns)
        {
            drawn.Add(common[random.Next(common.Count)]);
            // Taken out of the list so that it can't be drawn twice. IdsOf builds a new list, so
            // the table itself is untouched.
            common.Remove(drawn[^1]);
        }

        // Gives 1 or 2, never 0. A draw of loot, A, B with other = 2 becomes B, A, loot.
        int other = random.Next(1, Columns);
        (drawn[0], drawn[other]) = (drawn[other], drawn[0]);
        return drawn;

        static List<int> IdsOf(int group) => Tables.FightBuffTypeMap[group].ConvertAll(buff => buff.id);
    }

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // Cleared on opening, so that an earlier bonus doesn't stay in force when the player
        // leaves without a buff.
        FightResultManager.instance.GoldDropBuffAddition = 0;
        var scene = FightScene.Current;
        m_RandomBuffId = Draw(scene.GetWaveRandomSeed(), (arg as PassItem ?? FightTally.Pass).passType);
        // The reels run 0.6, 0.8 and 1 second and each result shows 0.1 later, so all are readable
        // by 1.1, before the choice opens at 1.5.
        foreach (var (index, column) in m_Columns.Index())
            column.Roll(Tables.FightBuff[m_RandomBuffId[index]], FirstRollSeconds + index * RollStagger);
        StartRoutine(OfferOnceRolled());
        m_TipTimer = After(TipSeconds, OnEndAllTips);
    }

    protected override void InitOnceInfo()
    {
        m_GetAll.Node.Active = m_GiveUp.Node.Active = false;
        m_GetAll.OnClick(OnGetAll);
        m_GiveUp.OnClick(TouchClose);
        m_Num.Show(Price, Tip.Text(CommonTips.TipTimes, Price.num));
        // Each pass of the loop has its own index, so every button keeps its own column. Holding a
        // reel brings back its tip only once m_IsEnd is set.
        foreach (var (index, column) in m_Columns.Index())
            column.Init(() => OnFreeButton(index), () => m_IsEnd);
    }

    /// <summary>A tap anywhere ends the roll.</summary>
    private IEnumerable<Wait> OfferOnceRolled()
    {
        double end = Time.ElapsedExact + ChoiceSeconds;
        yield return Wait.Until(() => Input.PointerReleased || Time.ElapsedExact >= end);

        m_GetAll.Node.Active = m_GiveUp.Node.Active = m_IsEnd = true;
        // Offer also finishes a reel that still turns, which is how an early tap cuts the roll
        // short.
        foreach (var column in m_Columns)
            column.Offer();
    }

    private void OnEndAllTips()
    {
        // Reached by the timer after 7 seconds or by a video button before that; stopping the
        // timer keeps it from running a second time.
        m_TipTimer?.Stop();
        foreach (var column in m_Columns)
            column.PutTipAway();
    }

    private void OnFreeButton(int index)
    {
        OnEndAllTips();
        AdManagerMediator.ShowRewardVedio(res => CompleteAd(index, res), AdShowSceneType.FightBuff);
    }

    private void CompleteAd(int index, bool res)
    {
        // Without a reward the panel stays open, and the player can still choose.
        if (!res)
            return;

        // The answer comes after the video, when the panel may already be closed; then no buff is
        // taken.
        if (!IsOpen)
            return;

        Take(m_RandomBuffId[index]);
    }

    private void OnGetAll()
    {
        // If the payment fails, nothing is taken and the panel stays open.
        if (ShopPayment.TryPay(Price))
            Take([.. m_RandomBuffId]);
    }

    private void Take(params int[] buffs)
    {
        FightScene.Current.TakeFightBuffs(buffs);
        TouchClose();
    }
}
