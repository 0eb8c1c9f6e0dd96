/*
 * Moves the strip by a fixed time step for each update, whatever time has really passed. m_Speed
 * is a factor on the mean speed; it feeds m_CurTime, whose share of TotalTime sets both the
 * position and the phase. OnCreate makes the first cells and each update adds one until
 * CreateCount is reached, which spreads the work.
 */
namespace Grimlet.Game;

/// <summary>A strip of cells that scrolls down once: it speeds up, cruises, brakes and stays at its end.</summary>
public sealed class FightUi_Scroll : Widget
{
    private const float FrameStep = 0.01667f;
    private const float CruiseFrom = 0.4f;
    private const float BrakeFrom = 0.8f;
    private const float GentleBelow = 0.35f;
    private const float SlowestSpeed = 0.05f;
    private const int FirstCells = 3;

    /// <summary>The height of a cell.</summary>
    [Tunable] private float m_Height = 200f;

    /// <summary>One cell.</summary>
    [Tunable] private Template m_Prefab = null!;

    /// <summary>The number of cells.</summary>
    [Tunable] private int CreateCount = 20;

    /// <summary>The mean speed, in canvas units a second.</summary>
    [Tunable] private float m_AvrSpeed = 1000f;

    private int m_CurCreateCount;
    private float m_CurTime;
    private float m_Speed = 1f;
    private float? m_Braking;

    /// <summary>
    /// One cell less than the count, so that the last cell stops where the first began: with the
    /// defaults, cell 19 stands at 3800 and the strip ends at -3800.
    /// </summary>
    private float TotalHeight => m_Height * (CreateCount - 1);

    private float TotalTime => TotalHeight / m_AvrSpeed;

    public void CreateCell(int count)
    {
        if (m_CurCreateCount >= CreateCount)
            return;

        for (int made = 0; made < count; made++)
        {
            var cell = m_Prefab.Instantiate(Node);
            cell.Active = true;
            cell.Rect!.AnchoredPosition = new Vector2(0f, m_CurCreateCount++ * m_Height);
        }
    }

    protected override void OnCreate() => CreateCell(FirstCells);

    protected override void OnUpdate()
    {
        m_CurTime += m_Speed * FrameStep;
        float done = Math.Min(m_CurTime / TotalTime, 1f);
        Enabled = done < 1f;
        Rect.AnchoredPosition = new Vector2(0f, -TotalHeight * done);
        CreateCell(1);

        if (done < CruiseFrom)
            m_Speed += FrameStep;
        else if (done > BrakeFrom)
            Brake(timeLeft: (1f - done) * TotalTime);
    }

    private void Brake(float timeLeft)
    {
        // Fixed at the first call, as the rate that would stop in the time left. With the
        // defaults, a speed of about 2 with 0.76 left gives about 2.7. SlowestSpeed keeps the
        // strip moving until it arrives.
        float planned = m_Braking ??= m_Speed * m_Speed / (2f * timeLeft);
        m_Speed = Math.Max(SlowestSpeed, m_Speed - (m_Speed < GentleBelow ? planned / 2f : planned) * FrameStep);
    }
}
