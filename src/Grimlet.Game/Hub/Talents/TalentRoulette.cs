namespace Grimlet.Game;

/// <summary>How the light runs round the wheel of talents: it gathers speed, makes six turns, and slows to a stop.</summary>
public static class TalentRoulette
{
    private const int Turns = 6;
    private const int RunUpSteps = 10;
    private const int BrakingSteps = 6;
    private const float FirstWait = 0.24f;
    private const float RunUpGain = 0.02f;
    private const float ShortestWait = 0.04f;
    private const float BrakingLoss = 0.08f;

    /// <summary>The locations clockwise from the top.</summary>
    private static readonly int[] m_ShowSequence = [5, 6, 7, 8, 4, 3, 2, 1];

    public static float AngleOf(int location) => -360f * Array.IndexOf(m_ShowSequence, location) / m_ShowSequence.Length;

    /// <summary>Each location that lights up on the way to one, with the seconds to wait before it does.</summary>
    public static IEnumerable<(int Location, float Wait)> Run(int target)
    {
        int last = Turns * m_ShowSequence.Length + Math.Max(0, Array.IndexOf(m_ShowSequence, target));
        for (int step = 0; step <= last; step++)
        {
            float wait = step < RunUpSteps
                ? FirstWait - RunUpGain * Math.Max(0, step - 1)
                : ShortestWait + BrakingLoss * Math.Max(0, step - (last - BrakingSteps));
            yield return (m_ShowSequence[step % m_ShowSequence.Length], wait);
        }
    }
}
