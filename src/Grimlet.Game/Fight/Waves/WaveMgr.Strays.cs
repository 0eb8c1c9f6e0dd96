namespace Grimlet.Game;

// Nobody is lost to a fight: whoever has left the level, or is shut in by scenery, is fetched back.
public sealed partial class WaveMgr
{
    private const float BorderCheckPeriod = 2f;

    /// <summary>Those whom the last check found shut in. In a throng that can pass by itself, so only the next one fetches them.</summary>
    private HashSet<Node> m_ShutIn = [];

    private HashSet<Node> m_NewlyShutIn = [];
    private float m_BorderCheckTime;

    private void FetchStrays()
    {
        m_BorderCheckTime += BaseScene.GetDtTime();
        if (m_BorderCheckTime <= BorderCheckPeriod)
            return;

        m_BorderCheckTime -= BorderCheckPeriod;
        if (m_Scene.IsNormalHandlePass() && IsStray(m_MainPlayer))
            m_MainPlayer.Position = m_Scene.NearestFreeGround(m_MainPlayer.Position);
        foreach (var monster in Monsters)
        {
            if (!IsStray(monster.Node))
                continue;

            var spot = Array.FindLast(m_Scene.GetOutCameraBornNodes(), static node => node.GetIsOutMap());
            monster.Node.Position = spot?.Node.Position ?? m_Scene.GetPlayerBornPos();
        }

        (m_ShutIn, m_NewlyShutIn) = (m_NewlyShutIn, m_ShutIn);
        m_NewlyShutIn.Clear();
    }

    private bool IsStray(Node walker)
    {
        if (!m_Scene.IsInsideBorder(walker.Position))
            return true;
        if (!IsShutIn(walker))
            return false;

        m_NewlyShutIn.Add(walker);
        return m_ShutIn.Contains(walker);
    }

    /// <summary>Fliers, and monsters out of sight, pass through scenery and so are never shut in.</summary>
    private bool IsShutIn(Node walker) =>
        m_Scene.IsNormalHandlePass()
        && walker.Layer is GameConstVal.MonsterLayer or GameConstVal.BossLayer or GameConstVal.MainRoleLayer
        && !World.Current.Get<NavigationSystem>().HasWay(walker.Position.XY(), m_MainPlayer.Position.XY());
}
