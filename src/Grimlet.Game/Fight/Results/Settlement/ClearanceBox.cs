/*
 * Shows the stored clearance wins as a creeping fill and, once the box is ready, trades a watched
 * video for one weighted reward. FightResult drives it: Init on opening, Forfeit on closing and
 * GrantPrize on release. The state guards the page: a video starts only from Idle, and Done is
 * final for this widget. A drawn prize is recorded as owed before the light starts, so paying it
 * does not hang on the animation reaching its end.
 */
namespace Grimlet.Game;

/// <summary>The box that a few wins fill. For a video, a light runs around its eight rewards and slows down onto the prize.</summary>
public sealed class ClearanceBox : Widget
{
    private const int TipNotReady = 10965;
    private const int TipOpen = 128107;
    private const int FullLaps = 2;
    private const float FastestStep = 0.05f;
    private const float SlowestStep = 0.45f;
    /// <summary>
    /// Added at each update rather than per second, so the speed of the fill follows the frame
    /// rate.
    /// </summary>
    private const float FillPerFrame = 0.01f;
    private const string StepSound = "Ui/Tick";

    [Bind] private Button m_ClearedBox = null!, m_BoxPageBtn1 = null!, m_BoxPageBtn2 = null!;
    [Bind] private Image m_ClearedBoxProgress = null!;
    [Bind] private Text m_ClearedBoxTxt = null!;
    [Bind] private Node m_ClearedBoxPage = null!;

    /// <summary>The slots in the order in which the light visits them.</summary>
    [Bind("BoxPageItem")] private FightResult_BoxPageItem[] m_AllItemNode = [];

    private State m_BoxPageState;

    /// <summary>Drawn, but not granted yet.</summary>
    private DebtDTO? m_Prize;

    private float m_CurBoxProgress;
    private float m_MaxBoxProgress;

    private enum State { Idle, AwaitingVideo, Running, Done }

    private static ADMgr Ads => Managers.GetADMgr();

    /// <summary>A ready box that the player walks away from is lost.</summary>
    public static void Forfeit()
    {
        if (Ads.IsClearanceProgress())
            Ads.ClearClearanceProgress();
    }

    public void Init(bool offered)
    {
        float wins = Ads.GetData().m_ClearanceProgress, full = Ads.ClearanceProgressMaxCount();
        m_MaxBoxProgress = Math.Min(wins / full, 1f);
        // Starts one win back so that the newest win is seen to fill: with 3 wins of 5 it goes
        // from 0.4 to 0.6, in about 20 updates. The clamp covers zero wins and more wins than the
        // box needs.
        ShowFill(Math.Clamp((wins - 1f) / full, 0f, m_MaxBoxProgress));
        foreach (var (index, slot) in m_AllItemNode.Index())
            slot.Show(Reward(index));

        m_ClearedBox.Node.Active = offered;
        m_ClearedBoxPage.Active = offered && Ads.IsClearanceProgress();
        m_ClearedBox.OnClick(OnClearedBox);
        m_BoxPageBtn1.OnClick(OnReceiveClearedBox);
        m_BoxPageBtn2.OnClick(OnAbandonClearedBox);
    }

    /// <summary>Grants a drawn prize, once: when the light stops, or when the popup goes away before that.</summary>
    public void GrantPrize() => Owed.Settle(m_Prize);

    protected override void OnUpdate()
    {
        if (m_CurBoxProgress < m_MaxBoxProgress)
            ShowFill(Math.Min(m_CurBoxProgress + FillPerFrame, m_MaxBoxProgress));
    }

    /// <summary>
    /// The list is flat, an item id followed by its amount, so index 3 reads entries 6 and 7.
    /// </summary>
    private static ItemDTO Reward(int index) =>
        new(Ads.m_AllRewardItem[2 * index], Ads.m_AllRewardItem[2 * index + 1], BehaviorTypeConstVal.CLEARED_BOX_REWARD);

    private static bool CheckReady()
    {
        if (!Ads.IsClearanceProgress())
            FloatingTip.Show(TipNotReady);
        return Ads.IsClearanceProgress();
    }

    private void ShowFill(float fill)
    {
        m_ClearedBoxProgress.Fill = m_CurBoxProgress = fill;
        // The percentage is cut, not rounded, so 100% is never shown; a full box reads as open
        // instead.
        m_ClearedBoxTxt.Value = fill < 1f ? $"{(int)(fill * 100f)}%" : Tip.Text(TipOpen);
    }

    /// <summary>
    /// The page is only ever switched on here: if it is already open, a failed check shows the tip
    /// but does not close it.
    /// </summary>
    private void OnClearedBox() => m_ClearedBoxPage.Active |= CheckReady();

    /// <summary>
    /// Closes the page only in Idle or Done; while a video is awaited or the light runs, it stays.
    /// </summary>
    private void OnAbandonClearedBox() => m_ClearedBoxPage.Active = m_BoxPageState is State.AwaitingVideo or State.Running;

    private void OnReceiveClearedBox()
    {
        if (m_BoxPageState != State.Idle || !CheckReady())
            return;

        m_BoxPageState = State.AwaitingVideo;
        AdManagerMediator.ShowRewardVedio(ClearedBoxCompleteAd, AdShowSceneType.ClearedBox);
    }

    private void ClearedBoxCompleteAd(bool rewarded)
    {
        if (!rewarded)
        {
            // The progress is untouched, so the player may try again.
            m_BoxPageState = State.Idle;
            return;
        }

        Ads.ClearClearanceProgress();
        int index = Rng.Weighted(Ads.m_AllRewardItemProb);
        var prize = Reward(index);
        // Booked as a debt before the show, so that GrantPrize can still pay if the popup is
        // released while the light runs.
        m_Prize = Owed.Add(prize);
        m_BoxPageState = State.Running;
        m_BoxPageBtn1.Interactable = m_BoxPageBtn2.Interactable = false;
        StartRoutine(RunLight(index, prize));
    }

    private IEnumerable<Wait> RunLight(int prizeIndex, ItemDTO prize)
    {
        var time = new ShowClock();
        // The extra 1 makes the last stop land on the prize: with eight slots and prize 3 there
        // are 20 stops, 0 to 19, and 19 % 8 is 3.
        int stops = FullLaps * m_AllItemNode.Length + prizeIndex + 1;
        for (int stop = 0; stop < stops; stop++)
        {
            foreach (var (index, slot) in m_AllItemNode.Index())
                slot.IsLit = index == stop % m_AllItemNode.Length;
            Global.gApp.gAudioSource.PlayOneShot(StepSound);
            // The squared share keeps the early steps quick: stop 10 of 20 waits 0.05 + 0.4 * 0.25
            // = 0.15 seconds.
            yield return time.Seconds(Maths.Lerp(FastestStep, SlowestStep, MathF.Pow((float)stop / stops, 2)));
        }

        yield return Wait.Seconds(SlowestStep);
        m_BoxPageState = State.Done;
        GrantPrize();
        m_ClearedBoxPage.Active = false;
        // The target must drop to zero along with the fill, or OnUpdate would fill the emptied box
        // again.
        ShowFill(m_MaxBoxProgress = 0f);
        CommonGetItemUI.Show([prize]);
    }
}
