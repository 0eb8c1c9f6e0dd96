namespace Grimlet.Game;

/// <summary>The camp's rescue team in a fight: soldiers who land in a ring round the hero and, at the top level, bombs.</summary>
public sealed class CampRescueCtrl : Component
{
    public const string Path = "Prefabs/CampRescue/CampRescueCtrl";

    private const string SoldierPath = "Prefabs/CampRescue/npc_soldier0";
    private const string BombPath = "Prefabs/CampRescue/SoldierExplod";
    private const int BombLevel = 4;
    private const float AngleJitter = 25;

    /// <summary>The bombs that fall at the top level.</summary>
    [Tunable] public int BombCount = 6;

    /// <summary>How far from the hero they may fall.</summary>
    [Tunable] public float BombDropRadio = 6;

    /// <summary>The inner edge of the ring that the soldiers land in.</summary>
    [Tunable] public float SoldierMinRadius = 4;

    /// <summary>Its outer edge.</summary>
    [Tunable] public float SoldierMaxRadius = 6;

    private readonly List<CampSoldier> m_CampSoldiers = [];

    public void Init(int lv)
    {
        Node.SetParent(Global.gApp.gBulletNode);
        Node.Position = FightScene.Current.GetMainPlayerComp().Node.Position;
        int count = lv switch
        {
            1 => 4,
            2 => 5,
            3 or 4 => 6,
            _ => 0,
        };
        for (int i = 0; i < count; i++)
        {
            var soldier = Global.gApp.gResMgr.Instantiate<CampSoldier>(SoldierPath + (i + 1), Node);
            Place(soldier.Node, 360f / count * i + Rng.Range(-AngleJitter, AngleJitter), Rng.Range(SoldierMinRadius, SoldierMaxRadius));
            soldier.Node.Position = FightScene.Current.NearestWithinReach(soldier.Node.Position);
            m_CampSoldiers.Add(soldier);
        }
        for (int i = 0; lv == BombLevel && i < BombCount; i++)
            Place(Global.gApp.gResMgr.InstantiateObj(BombPath, Node), Rng.Range(-180f, 180f), Rng.Range(-BombDropRadio, BombDropRadio));
        InitAllSoldier();
    }

    public void InitAllSoldier() => m_CampSoldiers.ForEach(soldier => soldier.Init(this));

    /// <summary>The team goes with its last soldier.</summary>
    public void DestroySoldier(CampSoldier soldier)
    {
        m_CampSoldiers.Remove(soldier);
        soldier.Node.Destroy();
        if (m_CampSoldiers.Count == 0)
            Node.Destroy();
    }

    private static void Place(Node node, float angle, float radius) => node.LocalPosition = (Maths.Direction(angle) * radius).WithZ();
}
