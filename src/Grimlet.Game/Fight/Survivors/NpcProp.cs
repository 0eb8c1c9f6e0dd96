namespace Grimlet.Game;

/// <summary>A trapped survivor, freed by standing in the ring.</summary>
public sealed class NpcProp : CircleProp
{
    private const string FigureFolder = "Prefabs/Campsite/NpcFight/";

    /// <summary>The survivor, who also names the figure's template.</summary>
    [Tunable] private FightNpcPlayer.FightDropNPC m_Npc = FightNpcPlayer.FightDropNPC.Npc_boy;

    /// <summary>The figure is not turned at random and does not run off when freed: an objective directs it.</summary>
    [Tunable] private bool m_ForceTrapState;

    /// <summary>Whether the survivor joins the fight's loot.</summary>
    [Tunable] private bool m_IsAddResImp = true;

    private FightNpcPlayer? m_NPCPlayer;

    /// <summary>The figure; none before the prop's first frame.</summary>
    public FightNpcPlayer? GetFightNpcPlayer() => m_NPCPlayer;

    public string GetItemName() => m_Npc.ToString();

    protected override void OnCreate() => AdapterName(GetItemName());

    protected override void OnStart()
    {
        m_NPCPlayer = Global.gApp.gResMgr.Instantiate<FightNpcPlayer>(FigureFolder + GetItemName(), Node);
        if (!m_ForceTrapState)
            m_NPCPlayer.Node.LocalAngle = Rng.Range(0, 360);
        m_NPCPlayer.Init(Hero.Node);
        m_NPCPlayer.SetBehavior(FightNpcPlayer.NpcBehaviorType.Trapped);
    }

    protected override void ShowProgress(float ratio) => m_NPCPlayer.OrNull()?.FreshProgress(ratio);

    protected override void OnDone()
    {
        m_NPCPlayer.OrNull()?.Node.SetParent(Global.gApp.gBulletNode, keepWorldPose: true);
        if (!m_ForceTrapState)
            m_NPCPlayer.OrNull()?.SetBehavior(FightNpcPlayer.NpcBehaviorType.Rescued);
        if (m_IsAddResImp)
            AddResImp(Hero, GetItemName(), 1);
        BroadGainProp();
        Remove();
    }
}
