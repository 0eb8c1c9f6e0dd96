/*
 * Init ties the arc to two monsters and sets its lifetime, and each update moves both ends along
 * until one monster dies.
 */
namespace Grimlet.Game;

/// <summary>The arc between two chained monsters, which follows them while both live.</summary>
public sealed class LinkTools : Component
{
    private const float Life = 0.3f;

    [Bind(".")] private Beam m_Beam = null!;

    private Monster m_StartMonster = null!;
    private Monster m_EndMonster = null!;

    public void Init(Monster startMonster, Monster endMonster)
    {
        m_StartMonster = startMonster;
        m_EndMonster = endMonster;
        Node.GetOrAdd<DelayDestroy>().SetLiveTime(Life);
        Place();
    }

    protected override void OnUpdate()
    {
        // A destroyed monster yields null, which does not equal false, so it also stops the
        // updates; the arc then stays put until its lifetime ends.
        if (m_StartMonster.OrNull()?.InDeath == false && m_EndMonster.OrNull()?.InDeath == false)
            Place();
        else
            Enabled = false;
    }

    private void Place()
    {
        // The node moves first, because the beam's end is measured in its local space.
        Node.Position = m_StartMonster.GetBodyNode().Position;
        m_Beam.To = Node.ToLocalPoint(m_EndMonster.GetBodyNode().Position);
    }
}
