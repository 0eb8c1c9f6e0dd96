namespace Grimlet.Game;

/// <summary>The crystals below its node as a group: it numbers them, sums their health and has the HUD show it.</summary>
public sealed class CrystalCtrl : Component
{
    /// <summary>Sets the crystals up at once, for a group that belongs to no objective.</summary>
    [Tunable] public bool AwakeInit;

    private List<BaseCrystal> m_BaseCrystals = [];
    private int m_Guid = GameConstVal.CrystalStartGuid;
    private int m_TotalHpGuid = -1;
    private float m_TotalHp;

    /// <summary>One that monsters bite where the player does not see it.</summary>
    public BaseCrystal? CallingForHelp => m_BaseCrystals.Find(static crystal => crystal.CallsForHelp);

    public void Init()
    {
        m_BaseCrystals = Node.GetAllInChildren<BaseCrystal>();
        m_TotalHp = m_BaseCrystals.Sum(crystal => crystal.MaxHp);
        foreach (var crystal in m_BaseCrystals)
            crystal.Init(this, ++m_Guid);
        (Global.gApp.CurScene as FightScene)?.SetCrytalCtrl(this);
    }

    public List<BaseCrystal> GetAllCrystal() => m_BaseCrystals;

    /// <summary>Whether enough crystals are broken to lose the fight.</summary>
    public bool IsLost(BaseTaskMode.CrystalRelation relation) => relation switch
    {
        BaseTaskMode.CrystalRelation.And => m_BaseCrystals.TrueForAll(crystal => crystal.GetICrystalDestroyed()),
        BaseTaskMode.CrystalRelation.Or => m_BaseCrystals.Exists(crystal => crystal.GetICrystalDestroyed()),
        _ => false,
    };

    /// <summary>Shows the health of each, but not of all together, which says nothing where one alone may lose the fight.</summary>
    public void ShowGauges()
    {
        foreach (var crystal in m_BaseCrystals)
            Events.Broadcast(MsgIds.CampCrytalUiHpCreate, crystal.GetGuid());
    }

    public void BroadCreateCryHpNode()
    {
        ShowGauges();
        m_TotalHpGuid = ++m_Guid;
        Events.Broadcast(MsgIds.CampCreateTotalCrytalHpNode, m_TotalHpGuid);
    }

    public void BroadDestroyCryHpNode()
    {
        foreach (var crystal in m_BaseCrystals)
            Events.Broadcast(MsgIds.CampCrytalUiHpDestroy, crystal.GetGuid());
        Events.Broadcast(MsgIds.CampCrytalUiHpDestroy, m_TotalHpGuid);
    }

    public void TotalHpChanged()
    {
        if (m_TotalHpGuid < 1)
            return;

        float share = m_BaseCrystals.Sum(crystal => crystal.GetCurHp()) / m_TotalHp;
        Events.Broadcast(MsgIds.CampTotalCrytalHpChange, m_TotalHpGuid, Node, share);
    }

    protected override void OnCreate()
    {
        if (AwakeInit)
            Init();
    }
}
