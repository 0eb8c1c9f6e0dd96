/*
 * Turns broadcast messages into health bars and pet names, and keeps each widget by guid until a
 * message or Destroy removes it. Widgets that follow a node are made through Following and live in
 * m_AttrUi; fixed gauges are made through ShowFullBar and live in m_AttrUi2. Messages that only
 * change a bar do nothing when its guid has no widget, so the creating message has to come first.
 */
namespace Grimlet.Game;

/// <summary>The HUD's health bars: over monsters and crystals, and the fixed ones of an objective that guards crystals.</summary>
public sealed class FightAttrUiMgr
{
    private readonly Node m_ParentNode;

    /// <summary>The widgets that follow something, by its guid. Pets, crystals and monsters number theirs in separate ranges.</summary>
    private readonly Dictionary<int, BaseAttrUi> m_AttrUi = [];

    /// <summary>The fixed bars: one for each crystal and one for their total.</summary>
    private readonly Dictionary<int, BaseAttrUi> m_AttrUi2 = [];

    private readonly FightUI m_FightUI;
    private readonly Subscriptions m_Listeners = new();

    public FightAttrUiMgr(Node parentNode, FightUI fightUi)
    {
        m_ParentNode = parentNode;
        m_FightUI = fightUi;
        m_Listeners.Add(MsgIds.AddMonsterHpUi, AddHpProgress);
        m_Listeners.Add(MsgIds.MonsterHpChanged, SetHpProgress);
        m_Listeners.Add(MsgIds.MonsterHpStateChange, SetHpState);
        m_Listeners.Add(MsgIds.MonsterDead, RemoveHpProgress);
        m_Listeners.Add(MsgIds.RemoveMonsterHpUi, RemoveHpProgress);
        // One message feeds two listeners: the first makes, fills or removes the bar over the
        // crystal, the second fills its fixed gauge. They use different maps, so neither depends
        // on the other.
        m_Listeners.Add(MsgIds.CrystalHp, AddCrystalHp);
        m_Listeners.Add(MsgIds.CrystalHp, CryUiHpChanged);
        m_Listeners.Add(MsgIds.CampCrytalUiHpCreate, CreateCryUiHpNode);
        m_Listeners.Add(MsgIds.CampCreateTotalCrytalHpNode, CreateCryTaskModeTotalUiHpNode);
        m_Listeners.Add(MsgIds.CampTotalCrytalHpChange, CryUiHpChanged);
        m_Listeners.Add(MsgIds.CampCrytalUiHpDestroy, DestroyCryUiHp);
    }

    public void Destroy()
    {
        // Listening ends first, so that no later message can make or change a widget once the maps
        // are emptied.
        m_Listeners.Clear();
        foreach (var widget in m_AttrUi.Values.Concat(m_AttrUi2.Values))
            widget.Node.Destroy();
        m_AttrUi.Clear();
        m_AttrUi2.Clear();
    }

    /// <summary>Shows a name over a pet, or with a state of 0 or less takes it away.</summary>
    public void AddPetName(int guid, string str, int state, Node followNode)
    {
        // A repeated call renames the widget that is there but keeps the node it follows. If the
        // guid already belongs to another kind of widget, the cast gives null and no name is set.
        if (state > 0)
            (Following(guid, EffectConfig.PetNameUi, m_FightUI.PetNameNode, followNode) as PetNameUi)?.SetName(str);
        else
            Remove(m_AttrUi, guid);
    }

    private static void Remove(Dictionary<int, BaseAttrUi> widgets, int guid)
    {
        // A guid without a widget is passed over, so a monster's bar may be removed by both
        // MonsterDead and RemoveMonsterHpUi, in either order.
        if (widgets.Remove(guid, out var widget))
            widget.Node.Destroy();
    }

    private void AddHpProgress(int guid, Node hpNode) => Following(guid, EffectConfig.BossHpUi, m_ParentNode, hpNode);

    private void SetHpProgress(int guid, float progress) => m_AttrUi.GetValueOrDefault(guid)?.SetHpPercent(progress);

    /// <summary>
    /// Only hides or shows the bar; it stays in the map and still takes changes of health.
    /// </summary>
    private void SetHpState(int guid, bool state) => m_AttrUi.GetValueOrDefault(guid)?.Node.Active = state;

    private void RemoveHpProgress(int guid, int monsterId, Monster monster) => RemoveHpProgress(guid);

    private void RemoveHpProgress(int guid) => Remove(m_AttrUi, guid);

    private void AddCrystalHp(int guid, Node followNode, float percent)
    {
        // At 0 the bar over the crystal goes, and a later percent above 0 makes a new one. The
        // fixed gauge stays, empty, until CampCrytalUiHpDestroy.
        if (percent > 0f)
            Following(guid, EffectConfig.CrystalHpUi, m_FightUI.CryStalNode, followNode).SetHpPercent(percent);
        else
            Remove(m_AttrUi, guid);
    }

    private void CreateCryUiHpNode(int guid) => ShowFullBar(guid, EffectConfig.CrystalTaskModeHpUi, m_FightUI.CrystalModeHpNode);

    /// <summary>
    /// The total shares m_AttrUi2 with the single crystals, so its guid must differ from theirs, or
    /// it would refill a crystal's gauge instead of getting its own.
    /// </summary>
    private void CreateCryTaskModeTotalUiHpNode(int guid) =>
        ShowFullBar(guid, EffectConfig.CrystalTaskModeTotalHpUi, m_FightUI.CrystalTotalHpNode);

    private void CryUiHpChanged(int guid, Node node, float percent) => m_AttrUi2.GetValueOrDefault(guid)?.SetHpPercent(percent);

    private void DestroyCryUiHp(int guid) => Remove(m_AttrUi2, guid);

    /// <summary>The widget of a guid; a new one is drawn beneath the older ones.</summary>
    private BaseAttrUi Following(int guid, string template, Node parent, Node followNode)
    {
        // For a known guid the template, parent and node passed in are ignored. To follow another
        // node, the widget must be removed first.
        if (m_AttrUi.TryGetValue(guid, out var widget))
            return widget;

        widget = Global.gApp.gResMgr.Instantiate<BaseAttrUi>(template, parent);
        widget.Node.MoveToFirst();
        // Needs the widget already under its parent, because SetFloowNode looks up the Canvas
        // there and places the widget at once.
        widget.SetFloowNode(followNode);
        return m_AttrUi[guid] = widget;
    }

    private void ShowFullBar(int guid, string template, Node parent)
    {
        // A second request for the same guid makes no new gauge but sets the old one back to full.
        if (!m_AttrUi2.ContainsKey(guid))
            m_AttrUi2[guid] = Global.gApp.gResMgr.Instantiate<BaseAttrUi>(template, parent);
        m_AttrUi2[guid].SetHpPercent(1f);
    }
}
