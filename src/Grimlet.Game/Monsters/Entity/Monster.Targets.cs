namespace Grimlet.Game;

// What it goes for: the first filled slot of TargetNodeCfg, or else the hero.
public partial class Monster
{
    private readonly Node?[] m_TargetList = new Node?[TargetNodeCfg.MaxCount];

    public void AddTargetNode(int index, Node? go) => m_TargetList[index - 1] = go;

    public void RemoveTargetNode(int index) => AddTargetNode(index, null);

    public Node? GetTargetNode(int index) => m_TargetList[index - 1].OrNull();

    /// <summary>The first filled slot up to that one.</summary>
    public Node? GetTargetNodeByLv(int maxLv)
    {
        for (int index = 1; index <= Math.Min(maxLv, TargetNodeCfg.MaxCount); index++)
        {
            if (GetTargetNode(index) is { } target)
                return target;
        }

        return null;
    }

    public Node GetTargetNode(bool forcePlayer = false) =>
        (forcePlayer ? null : GetTargetNodeByLv(TargetNodeCfg.MaxCount)) ?? m_PlayerGo.OrNull() ?? Global.gApp.gRoleNode;

    public void SetCharmMinePauseGo(Node? go)
    {
        if (GetIsNormalMonster())
            AddTargetNode(TargetNodeCfg.TargetMineNode, go);
    }

    /// <summary>Sends a normal monster after a decoy of the hero, or with none back after him.</summary>
    public void SetPlayerPauseGo(Node? go)
    {
        if (!GetIsNormalMonster())
            return;

        if (go.IsAlive())
            RemoveTargetNode(TargetNodeCfg.CrystalNode);
        AddTargetNode(TargetNodeCfg.PlayerGo, go);
    }

    public void SetPetPauseGo(Node? go)
    {
        if (!IsBoss)
            AddTargetNode(TargetNodeCfg.TargetPetNode, go);
    }
}
