namespace Grimlet.Game;

/// <summary>Gathers the drops of one sweep and grants them together once the player pauses.</summary>
public sealed class RedHeartPickRecord : Component
{
    private const float BatchSeconds = 0.8f;

    private readonly HashSet<CampResDTO> m_CampDropRes = [];
    private readonly Dictionary<int, List<NpcRedHeartItemDTO>> m_DropResInfo = [];
    private float m_CurTime;
    private bool m_Dirty;

    /// <summary>Notes the pick of something that a survivor dropped.</summary>
    public void AddNpcHeartInfo(NpcRedHeartItemDTO record, int dropId)
    {
        m_DropResInfo.TryAdd(dropId, []);
        m_DropResInfo[dropId].Add(record);
        NotePick();
    }

    /// <summary>Notes the pick of something that an activity, a repair or a video left.</summary>
    public void AddDropResInfo(CampResDTO drop)
    {
        m_CampDropRes.Add(drop);
        NotePick();
    }

    public void Flush(bool saveNpcData)
    {
        if (!m_Dirty)
            return;

        m_Dirty = false;
        Survivors.PickHeartImp(m_DropResInfo, saveNpcData);
        m_DropResInfo.Clear();
        if (m_CampDropRes.Count == 0)
            return;

        var drops = Managers.GetCampResDropMgr();
        var picked = m_CampDropRes.Where(drop => drops.PickDropRes(drop, false)).CountBy(drop => drop.itemId).ToList();
        m_CampDropRes.Clear();
        foreach (var (itemId, count) in picked)
            Inventory.AddItem(new ItemDTO(itemId, count, BehaviorTypeConstVal.OPT_CAMP_PICKUP_BUILD_RES));
        drops.SaveData();
    }

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        if (m_CurTime > BatchSeconds)
            Flush(true);
    }

    private void NotePick()
    {
        m_CurTime = 0f;
        m_Dirty = true;
    }
}
