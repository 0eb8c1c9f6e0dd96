namespace Grimlet.Game;

/// <summary>Several charges in a row, each aimed afresh, until one touches the hero or something stands in the way of the next.</summary>
public class AICrazyPursueXAct() : ChargeAct(skillTime: 1f, distance: 3f)
{
    /// <summary>How many charges make a series.</summary>
    [Tunable] public int PursueTimes;

    [Bind(".")] private AIClearLane? m_Lane;

    private int m_PursueTimes;

    public int GetLeftPursueTimes() => PursueTimes - m_PursueTimes;

    /// <summary>Makes the running charge the last.</summary>
    public void TriggerPlayer()
    {
        if (m_StartAct)
            m_PursueTimes = PursueTimes - 1;
    }

    protected override void EndCharge()
    {
        if (++m_PursueTimes < PursueTimes && m_Lane?.CheckOK() != false)
            Launch();
        else
            Finish();
    }

    protected override void Restore() => m_PursueTimes = 0;
}
