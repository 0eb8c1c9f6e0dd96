/*
 * Picks what a chaser goes for in a camp defence. InitCrystalSearch decides whether this is one
 * and draws a search interval for this monster; FindCrytal then refreshes the crystal target at
 * that interval and returns the target that the monster gives.
 */
namespace Grimlet.Game;

// In a camp defence the chase goes for the nearest intact crystal.
public partial class AIPursueAct
{
    private const float ShortestCrystalSearchTime = 1f;
    private const float LongestCrystalSearchTime = 2f;

    private bool m_DefendsCamp;
    private float m_CurFindCrystalTime;
    private float m_DtFindCrystalTargetTime;

    private void InitCrystalSearch()
    {
        m_DtFindCrystalTargetTime = Rng.Range(ShortestCrystalSearchTime, LongestCrystalSearchTime);
        m_DefendsCamp = Global.gApp.CurScene.GetPassData()?.passType == PassTypeConstVal.CampDefence;
    }

    private Node FindCrytal()
    {
        // Each call adds a frame's time, so the extra call from BeAutoPath brings the next search
        // slightly forward.
        m_CurFindCrystalTime += GetDtTime();
        if (m_CurFindCrystalTime > m_DtFindCrystalTargetTime)
        {
            m_CurFindCrystalTime = 0f;
            // While there is a PlayerGo target no crystal is looked up, though the timer has
            // started again all the same.
            if (m_Monster.GetTargetNodeByLv(TargetNodeCfg.PlayerGo) is null)
                m_Monster.AddTargetNode(TargetNodeCfg.CrystalNode, NearestCrystal());
        }

        return m_Monster.GetTargetNode();
    }

    /// <summary>It keeps its crystal unless another is strictly nearer.</summary>
    private Node? NearestCrystal()
    {
        if (Arena.Scene?.GetCrytalCtrl() is not { } crystals)
            return null;

        var current = m_Monster.GetTargetNode(TargetNodeCfg.CrystalNode);
        Node? nearest = null;
        float best = float.PositiveInfinity;
        foreach (var crystal in crystals.GetAllCrystal())
        {
            float distance = Vector3.DistanceSquared(crystal.Node.Position, MonsterPosition);
            // On a tie the current crystal wins wherever it is listed: with squared distances 9,
            // 4, 4 and the third one current, the third is kept.
            if (!crystal.GetICrystalDestroyed() && (distance < best || (distance == best && crystal.Node == current)))
                (nearest, best) = (crystal.Node, distance);
        }

        return nearest;
    }
}
