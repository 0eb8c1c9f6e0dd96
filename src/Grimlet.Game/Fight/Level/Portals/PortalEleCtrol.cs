/*
 * Decides which portals of a network are open and moves the hero between them. OnCreate collects
 * the portals below its node and opens them after StartDelay. From then on a portal calls
 * StartPortal when touched and ActiveProtal when its rest is over; the states kept in the portals
 * are the only record of which can be used.
 */
namespace Grimlet.Game;

/// <summary>A network of portals: stepping into one carries the hero to a random other, and both then rest.</summary>
public sealed class PortalEleCtrol : Component
{
    private const float StartDelay = 0.1f;
    private const float ArrivalSeconds = 1f;

    private List<PortalEle> m_PortalEles = [];

    public void StartPortal(PortalEle portal)
    {
        var exits = InState(PortalState.Active);
        exits.Remove(portal);
        if (exits.Count == 0)
        {
            Log.Info(" effor only portal");
            return;
        }

        var exit = Rng.Pick(exits);
        portal.SetProtalState(PortalState.CountDown);
        // Both have to rest before the hero is moved, or the exit would still be Active when he
        // lands in it and could send him on.
        exit.SetProtalState(PortalState.CountDown);
        StartPortalImp(portal, exit);
        // Of three portals, a jump leaves one Active without an exit, so it freezes until the
        // first of the other two has rested.
        if (InState(PortalState.Active) is [var lonely])
            lonely.SetProtalState(PortalState.Frozen);
    }

    /// <summary>Opens a rested portal, and with it the one that was waiting for a partner.</summary>
    public void ActiveProtal(PortalEle portal)
    {
        if (InState(PortalState.Frozen) is [var waiting])
            waiting.SetProtalState(PortalState.Active);
        portal.SetProtalState(PortalState.Active);
    }

    protected override void OnCreate()
    {
        m_PortalEles = Node.GetAllInChildren<PortalEle>();
        m_PortalEles.ForEach(portal => portal.Init(this));
        DelayCallBack.On(Node, StartDelay, () => m_PortalEles.ForEach(portal => portal.DelayInit()));
    }

    private static void StartPortalImp(PortalEle from, PortalEle to)
    {
        var hero = FightScene.Current.GetMainPlayerComp();
        if (hero.GetFight().HasCarrier())
            return;

        from.AddAppearEffect();
        to.AddAppearEffect();
        hero.LockMove(ArrivalSeconds);
        hero.GetPlayerData().SetProtectTime(ArrivalSeconds);
        hero.Node.Position = to.Node.Position;
        foreach (var spawnPoint in FightScene.Current.GetOutCameraBornNodes())
            spawnPoint.ResetOutMapState();
    }

    private List<PortalEle> InState(PortalState state) => m_PortalEles.FindAll(portal => portal.GetProtalState() == state);
}
