namespace Grimlet.Game;

/// <summary>Weapon chips. They credit themselves and fly to the HUD's bag, unless a pass has put them down to be fetched.</summary>
public sealed class WeaponChipProp : TouchProp
{
    private const float TakeOffTime = 0.3f;
    private const float AnnounceTime = 0.8f;
    private const float RemoveTime = 1.3f;

    /// <summary>How it is gained.</summary>
    [Tunable] private ChipGainType m_ChipGainType = ChipGainType.AutoGain;

    /// <summary>The chip.</summary>
    [Tunable] private GameWeapon m_ChipName = GameWeapon.weaponChip;

    /// <summary>The amount.</summary>
    [Tunable] private int m_DropCount = 1;

    /// <summary>The picture that flies over the HUD.</summary>
    [Tunable] private Template m_FlyingChip = null!;

    private float m_GainTime;
    private Node? m_Flyer;
    private Vector3 m_FlightStart;

    /// <summary>Whether the chips credit themselves or wait for a touch.</summary>
    public enum ChipGainType
    {
        None,
        AutoGain,
        TriggerGain,
    }

    protected override float EndedTime => float.MaxValue;

    public override void AddRes(Player hero) => AddResImp(hero, m_ChipName.ToString(), m_DropCount);

    public void AddChip() => AddRes(Hero);

    public void SetChipGainTypeTrigger(int dropCount)
    {
        AppendCountToName(dropCount);
        m_ChipGainType = ChipGainType.TriggerGain;
        m_DropCount = dropCount;
    }

    protected override bool CanTake(Player hero) => m_ChipGainType == ChipGainType.TriggerGain;

    protected override void Announce()
    {
        m_ChipGainType = ChipGainType.AutoGain;
        TakeOff();
    }

    protected override void OnCreate() => AdapterName(GameConstVal.WWeaponChip);

    protected override void OnStart()
    {
        if (!Panels.CheckPanelExit(Wndid.FightPanel))
            Remove();
        else if (m_ChipGainType == ChipGainType.AutoGain && !IsTaken)
            TakeOff();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_ChipGainType != ChipGainType.AutoGain)
            return;

        AddChip();
        bool wasAnnounced = m_GainTime >= AnnounceTime;
        m_GainTime += Time.Delta;
        FlyToBag();
        if (!wasAnnounced && m_GainTime >= AnnounceTime)
        {
            BroadGainProp();
            Events.Broadcast(MsgIds.WpnChipCountChanged);
            m_Flyer?.Destroy();
        }
        if (m_GainTime > RemoveTime)
            Remove();
    }

    protected override void OnDestroy() => m_Flyer?.Destroy();

    /// <summary>Leaves the ground for the HUD, at the same place on the screen.</summary>
    private void TakeOff()
    {
        ShowName(false);
        Appear.Active = false;
        if (FightUI.Current is not { } hud)
            return;

        m_Flyer = m_FlyingChip.Instantiate(hud.Node);
        m_Flyer.Position = m_FlightStart = UiTools.WorldToUiWorld(Node.Position);
    }

    private void FlyToBag()
    {
        if (!m_Flyer.IsAlive() || FightUI.Current is not { } hud)
            return;

        float share = Maths.InverseLerp(TakeOffTime, AnnounceTime, m_GainTime);
        m_Flyer.Position = Maths.Lerp(m_FlightStart, hud.GetChipIconRectTsf().Node.Position, share * share);
    }
}
