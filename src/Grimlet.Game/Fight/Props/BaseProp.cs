namespace Grimlet.Game;

/// <summary>Something that lies on the map for the hero to take, with a floating name.</summary>
public abstract class BaseProp : Component, IVisibilityListener
{
    /// <summary>In the vehicle pass the road comes at the car, and whatever lies on it.</summary>
    private static readonly Vector3 s_roadSpeed = new(0, -12, 0);

    /// <summary>The damage factor of a weapon or vehicle that it gives.</summary>
    [Tunable] public float DamageCoefficient = 1;

    /// <summary>The sound of taking it.</summary>
    [Tunable] public string PropClipName = "gainprop";

    /// <summary>Its kind, which objectives count.</summary>
    [Tunable] protected GameProp m_PropName;

    [Bind(".")] protected CircleCollider? m_Collider;
    [Bind(GameConstVal.TextMeshName)] private Node? m_NameMesh;

    private bool m_HasBroadGain;
    private bool m_AddResTag;

    public bool InCameraView { get; private set; }

    protected static PropMgr Props => FightScene.Current.GetPropMgr();

    protected static Player Hero => FightScene.Current.GetMainPlayerComp();

    /// <summary>Whether it moves with the road in the vehicle pass.</summary>
    protected virtual bool Scrolls => true;

    private Text? NameText => m_NameMesh?.GetInChildren<Text>(includeInactive: true);

    public GameProp GetPropName() => m_PropName;

    /// <summary>Credits the resource that it holds, if any. A win does this for all that are left.</summary>
    public virtual void AddRes(Player hero)
    {
    }

    /// <summary>Shows the name of an item on the label.</summary>
    public void AdapterName(string itemName)
    {
        if (Tables.GetItemDataByName(itemName) is { } item)
            AdapterName(item.sourceLanguage);
    }

    public void AdapterName(int tipId) => NameText?.Value = Tip.Text(tipId);

    /// <summary>Announces, once, that it was taken.</summary>
    public void BroadGainProp()
    {
        if (m_HasBroadGain)
            return;

        m_HasBroadGain = true;
        Global.gApp.gAudioSource.PlayOneShot(PropClipName);
        ShowName(false);
        Events.Broadcast(MsgIds.GainProp, m_PropName, Node);
    }

    public void BroadCollectingProp() => Events.Broadcast(MsgIds.CollectingProp, m_PropName, Node);

    /// <summary>Credits an item, once, to the fight's loot and to the report's tally.</summary>
    public void AddResImp(Player hero, string name, int count)
    {
        if (m_AddResTag)
            return;

        m_AddResTag = true;
        hero.GetPlayerData().AddDropRes(name, count);
        Props.GainProp(name, count);
    }

    void IVisibilityListener.OnBecameVisible() => InCameraView = true;

    void IVisibilityListener.OnBecameInvisible() => InCameraView = false;

    protected static bool IsHeroOnFoot(Collider other) => other.Node.Tag == GameConstVal.DamageRangeTag;

    protected static bool IsHeroOrVehicle(Collider other) => IsHeroOnFoot(other) || other.Node.Tag == GameConstVal.CarrierTag;

    protected void ShowName(bool shown) => m_NameMesh?.Active = shown;

    protected void AppendCountToName(int count) => NameText?.Value += $" ×{count}";

    protected void Remove() => Props.RemoveProp(Node);

    protected override void OnUpdate()
    {
        if (Scrolls && Global.gApp.CurScene.GetPassData()?.passType == PassTypeConstVal.Vehicle)
            Node.Position += s_roadSpeed * BaseScene.GetDtTime();
    }
}
