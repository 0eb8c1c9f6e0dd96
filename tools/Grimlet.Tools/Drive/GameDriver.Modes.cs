namespace Grimlet.Tools;

public partial class GameDriver
{
    /// <summary>Lets time pass until an hour into the next evil-origin stage of that kind.</summary>
    public void ReachEvilStage(int stage)
    {
        var evil = Data.GetEvilOriginMgr();
        double start = stage == EvilOriginMgr.DominateStage ? evil.m_ActivitySwitchTime : evil.m_ActivityEndTime;
        if (start < DateTimeUtil.NowMills)
            start += evil.m_ActivityEndTime - evil.m_ActivityStartTime;
        Clock.Advance(TimeSpan.FromMilliseconds(start - DateTimeUtil.NowMills) + TimeSpan.FromHours(1));
        evil.CheckPlayStage(0);
    }
}
