namespace Grimlet.Game;

/// <summary>A line that crosses the lottery's screen now and then, telling of somebody's lucky box.</summary>
public sealed class LotteryStreamer : Widget
{
    private const int TipSomebodyOpened = 10916;
    private const int Redraws = 10;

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
        int box = Rng.Range(1, LotteryMgr.BoxCount + 1);
        for (int i = 0; i < Redraws && Managers.GetLotteryMgr().IsOpenIndex(box); i++)
            box = Rng.Range(1, LotteryMgr.BoxCount + 1);

        m_StreamerTime = Rng.Range(12, 25);
        m_StreamerEndTime = m_StreamerAni.Seconds;
        m_StreamerText.Value = Tip.Text(TipSomebodyOpened, Tables.GetRandomNameAll(), box);
        m_Streamer.Active = true;
        m_StreamerAni.Play();
    }
}
