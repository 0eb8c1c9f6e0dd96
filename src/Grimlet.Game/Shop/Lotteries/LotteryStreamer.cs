/*
 * Runs two countdowns, one to the next announcement and one to the end of the line on show.
 * Announce restarts the first, and when there is something to tell it sets the second to the
 * animation's length.
 */
namespace Grimlet.Game;

/// <summary>A line that crosses the lottery's screen now and then, telling how many boxes the grand prize can still be in.</summary>
public sealed class LotteryStreamer : Widget
{
    private const int TipStillThere = 10916;
    private const int GrandPrize = 1;

    [Bind] private Node m_Streamer = null!;
    [Bind] private Text m_StreamerText = null!;
    [Bind("StreamerText")] private Tweener m_StreamerAni = null!;

    private float m_StreamerTime = Rng.Range(5, 10);
    private float m_StreamerEndTime;

    protected override void OnUpdate()
    {
        m_StreamerTime -= BaseScene.GetDtTime();
        m_StreamerEndTime -= BaseScene.GetDtTime();
        m_Streamer.Active = m_StreamerEndTime > 0f;
        if (m_StreamerTime <= 0f)
            Announce();
    }

    private void Announce()
    {
        // Restarted ahead of the checks below, so a skipped announcement waits out a full pause
        // instead of being tried again at each update.
        m_StreamerTime = Rng.Range(12, 25);
        var lottery = Managers.GetLotteryMgr();
        int closed = Enumerable.Range(1, LotteryMgr.BoxCount).Count(box => !lottery.IsOpenIndex(box));
        // With one box left there is nothing to guess.
        if (closed < 2 || lottery.IsAcquireId(GrandPrize))
            return;

        m_StreamerEndTime = m_StreamerAni.Seconds;
        m_StreamerText.Value = Tip.Text(TipStillThere, closed);
        m_Streamer.Active = true;
        m_StreamerAni.Play();
    }
}
