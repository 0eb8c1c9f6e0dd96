/*
 * Moves monsters from m_CreateInfo to the map in timed batches. StartSpawning finds the spawn
 * nodes and sets a timer that calls SpawnBatch, which serves the waiting records first and gives
 * the remaining room to fresh ones. A record that gets no place or no monster goes to Postpone,
 * which keeps it for later or counts it off. Add puts each created monster into m_Monsters, or
 * into m_DelayMonsters until its DelayMonster hands it over through AddDelayMonster.
 */
namespace Grimlet.Game;

// Putting the chosen monsters on the map.
public sealed partial class Wave
{
    public const string OutCamera = "OutCamera";
    public const string InCamera = "InCamera";

    private const int ParkingSpread = 1000;

    /// <summary>The monsters that found no place, and wait for a later batch.</summary>
    private readonly List<MonsterItem> m_RoundRoleCreateInfo = [];

    private List<Node> m_BornNodeList = [];
    private BornNode[] m_RoundRoleBornNodes;
    private BornNodeType m_BornNodeType;

    private bool ForceCreate => m_WaveData.BornMode > 0;

    /// <summary>
    /// Only the first name decides, and an empty list counts as OutCamera. The camera names are
    /// tested before the 'S': "S12" gives Scene, "Box3" gives Area.
    /// </summary>
    public static BornNodeType BornNodeTypeOf(WaveItem wave)
    {
        string name = wave.nodeID.FirstOrDefault(OutCamera);
        return name.Contains(OutCamera) || name.Contains(InCamera) ? BornNodeType.MainRole
            : name.Contains('S') ? BornNodeType.Scene
            : BornNodeType.Area;
    }

    /// <summary>Adds one of the children that a dying monster splits into.</summary>
    public Monster CreateFassionMonster(int monsterKind, Vector3 position)
    {
        var record = Tables.MosterData[monsterKind];
        var monster = m_WaveMgr.CreateMonster(record, forceCreate: true)!;
        // m_RealCountCount stays as it is, since it has held the children from the start. A lone
        // 2008 stands at 1 and 4; its three children make that 4 and 4, and its own death 3 and 3.
        // The children must exist before RemoveMonster reaches EndIfEmpty for the parent, or the
        // wave ends too early.
        m_MonsterCount++;
        Add(monster, record, position);
        return monster;
    }

    /// <summary>Takes in a monster whose entrance is over.</summary>
    public void AddDelayMonster(DelayMonster delayMonster)
    {
        m_DelayMonsters.Remove(delayMonster);
        m_Monsters.Add(delayMonster.monster);
    }

    private void StartSpawning()
    {
        m_Trigger.Clear();
        m_WaveMgr.WaveStart();
        FindSpawnNodes();
        // The timer must exist before the first batch: if that batch places everything, its
        // StopTimer has to find this id, or the timer would outlive the work.
        m_TimeId = Timers.AddTimer(m_WaveData.dtTime, 0, (_, _) => SpawnBatch());
        SpawnBatch();
    }

    private void FindSpawnNodes()
    {
        m_BornNodeType = BornNodeTypeOf(m_WaveData);
        // For MainRole the list stays empty, which SpawnFresh takes as the sign to use the ring.
        // Names without a node are dropped.
        if (m_BornNodeType != BornNodeType.MainRole)
            m_BornNodeList = [.. m_WaveData.nodeID.Select(World.Current.FindNode).OfType<Node>()];
        else if (m_WaveData.nodeID is [var name, ..] && !name.Contains(OutCamera))
            m_RoundRoleBornNodes = FightScene.Current.GetInCameraBornNodes();
    }

    private void SpawnBatch()
    {
        int room = Math.Max(1, m_WaveData.NumTime);
        // With NumTime 5 and two waiting monsters placed, three fresh ones may follow.
        room -= SpawnWaiting(room);
        SpawnFresh(room);
        if (m_CreateInfo.Count + m_RoundRoleCreateInfo.Count > 0)
            return;

        StopTimer();
        // Needed where Postpone counted off the last monsters, as no RemoveMonster will come for
        // them.
        EndIfEmpty();
    }

    /// <summary>Whatever the wave's own spawn points are, those that had to wait come in on the ring. Returns how many did.</summary>
    private int SpawnWaiting(int room)
    {
        var chosen = m_RoundRoleCreateInfo.Count > 0 ? PickRingNode() : null;
        int spawned = 0;
        for (; spawned < room && m_RoundRoleCreateInfo.Count > 0; spawned++)
        {
            int index = Rng.Range(0, m_RoundRoleCreateInfo.Count);
            var record = m_RoundRoleCreateInfo[index];
            // The place is sought first, so no monster is created without one. On failure the
            // record is still in the list for the next batch.
            if (SpotOnRing(chosen) is not { } spot || m_WaveMgr.CreateMonsterFromCacheInfo(record, ForceCreate) is not { } monster)
                break;

            m_RoundRoleCreateInfo.RemoveAt(index);
            Add(monster, record, spot);
        }
        return spawned;
    }

    private void SpawnFresh(int room)
    {
        // A wave none of whose named nodes exists uses the ring too.
        var named = m_BornNodeList.Count > 0 ? Rng.Pick(m_BornNodeList) : null;
        var chosen = named is null ? PickRingNode() : null;
        for (int i = 0; i < room && m_CreateInfo.Count > 0; i++)
        {
            int index = Rng.Range(0, m_CreateInfo.Count);
            var record = m_CreateInfo[index];
            // Unlike a waiting record, a fresh one leaves its list before the attempt. A failure
            // uses up room too, but the loop goes on.
            m_CreateInfo.RemoveAt(index);
            var place = named is null ? SpotOnRing(chosen) : SpotAt(named);
            if (place is { } spot && m_WaveMgr.CreateMonster(record, ForceCreate) is { } monster)
                Add(monster, record, spot);
            else
                Postpone(record);
        }
    }

    /// <summary>On foot a monster without a place waits. The road does not, so there it is counted off.</summary>
    private void Postpone(MonsterItem record)
    {
        if (FightScene.Current.IsNormalHandlePass())
        {
            m_RoundRoleCreateInfo.Add(record);
            return;
        }

        // Dropping a 2007 takes 1 from here and 13 from m_RealCountCount, as its descendants will
        // not come either. SpawnBatch checks for the end afterwards.
        m_MonsterCount--;
        m_RealCountCount -= FissionCfg.CountOf(record);
    }

    private BornNode? PickRingNode() => m_RoundRoleBornNodes.Length > 0 ? Rng.Pick(m_RoundRoleBornNodes) : null;

    private Vector3? SpotOnRing(BornNode? chosen) =>
        (chosen?.GetIsOutMap() == true ? chosen : BornNode.AnyUsable(m_RoundRoleBornNodes))?.Node.Position.WithZ(0f);

    private Vector3 SpotAt(Node node)
    {
        var spot = node.Position.XY();
        // The node's scale is the size of the box around its position: a scale of 8 by 4 shifts x
        // by up to 4 and y by up to 2 either way.
        if (m_BornNodeType == BornNodeType.Area)
            spot += node.LocalScale.XY() * new Vector2(Rng.Range(-0.5f, 0.5f), Rng.Range(-0.5f, 0.5f));

        // An area may well hold a crate or the corner of a house.
        var ground = World.Current.Get<NavigationSystem>();
        return (ground.IsWalkable(spot) ? spot : ground.NearestWalkable(spot)).WithZ();
    }

    private void Add(Monster monster, MonsterItem record, Vector3 spot)
    {
        monster.Node.Position = spot;
        if (m_WaveData.InCamDelay < 1)
        {
            m_Monsters.Add(monster);
            monster.Init(m_MainPlayer, this, record);
            return;
        }

        // The monster is initialised far off the map, then held by a DelayMonster that makes it
        // immune and moves it to the spot a second later. Until then it is missing from
        // GetMonsters, though m_MonsterCount includes it.
        monster.Node.Position = App.ParkingSpot + new Vector3(Rng.Range(0, ParkingSpread), ParkingSpread + Rng.Range(0, ParkingSpread), 0f);
        monster.Init(m_MainPlayer, this, record);
        m_DelayMonsters.Add(new DelayMonster(monster, spot, this, Timers));
    }
}
