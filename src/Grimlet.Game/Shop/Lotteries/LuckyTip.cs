/*
 * Alternates between a random pause and a spell of showing a tip, both timed by one clock that
 * Prepare resets along with the text.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>The slot machine's speech bubble, which pipes up now and then, but not across a spin and what it wins.</summary>
public sealed class LuckyTip : Widget
{
    [Bind] private Node LuckyBuffTips = null!;
    [Bind] private Text LuckyBuffTxt = null!;

    private float m_BuffTipsCurTime;
    private float m_BuffTipsStartTime;

    private static int[] Tips => GeneralSetting.Ints(ROBOTLOTTERYBUFFCONTENT);

    protected override void OnCreate() => Prepare(Tips[0]);

    protected override void OnLateUpdate()
    {
        m_BuffTipsCurTime += BaseScene.GetDtTime();
        // With a pause of 8 s and a show time of 4 s, the bubble may show from 8 s to 12 s, and
        // then a new tip and pause are picked.
        if (m_BuffTipsCurTime >= m_BuffTipsStartTime + GeneralSetting.Float(ROBOTLOTTERYBUFFSHOWTIME))
            Prepare(Rng.Pick(Tips));
        // The clock runs on during a spin, so a tip can pass unseen. Outside a RobotLotteryUI the
        // test yields null, which counts as idle.
        LuckyBuffTips.Active = m_BuffTipsCurTime >= m_BuffTipsStartTime && Node.GetInParents<RobotLotteryUI>()?.IsIdle != false;
    }

    private void Prepare(int tipId)
    {
        float[] pause = GeneralSetting.Floats(ROBOTLOTTERYBUFFTIME);
        LuckyBuffTxt.Tip = tipId;
        m_BuffTipsStartTime = Rng.Range(pause[0], pause[1]);
        m_BuffTipsCurTime = 0f;
    }
}
