namespace Grimlet.Game;

/// <summary>On a trigger below a series of charges: reports that the monster has touched the hero or his vehicle.</summary>
public class Trigger2013 : Component, ITriggerEnter
{
    private AICrazyPursueXAct? m_PursueXAct;

    public void OnTriggerEnter(Collider other)
    {
        if (Arena.IsHero(other))
            m_PursueXAct?.TriggerPlayer();
    }

    protected override void OnCreate() => m_PursueXAct = Node.GetInParents<AICrazyPursueXAct>();
}

/// <summary>The same for the last boss.</summary>
public sealed class Trigger4001 : Trigger2013;
