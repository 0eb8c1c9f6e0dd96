/*
 * Waits where it was dropped for a random 0.4 to 0.8 seconds, then moves to the point given in
 * Init and destroys itself there.
 */
namespace Grimlet.Game;

/// <summary>A stray's coin, which lies for a moment and then flies to the guard. It grants nothing.</summary>
public sealed class CampsiteGoldProp : BaseProp
{
    private const float FlightTime = 1f;

    [Bind] private Particles m_Partical = null!;

    private float m_StartTime;
    private float m_CurTime;
    private Vector3 m_DestPos;

    public void Init(Vector3 destPos, Vector3 starPos)
    {
        m_DestPos = destPos;
        m_StartTime = Rng.Range(0.4f, 0.8f);
        m_CurTime = 0f;
        m_Partical.Play(Rng.Cosmetic.NextSingle());
        Node.Position = starPos;
    }

    public void Stop()
    {
        Enabled = false;
        m_Partical.Stop();
    }

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        float flown = (m_CurTime - m_StartTime) / FlightTime;
        if (flown <= 0f)
            return;

        // Each step starts from the present position, so the share applies to what is left: at 0.1
        // a tenth of it in that frame. Flight ends within one unit or after a second.
        if (flown < 1f && Vector3.DistanceSquared(Node.Position, m_DestPos) > 1f)
            Node.Position = Vector3.Lerp(Node.Position, m_DestPos, flown).WithZ(0f);
        else
            Node.Destroy();
    }
}
