using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>Weapon chips. They credit themselves with a flash on the UI layer, unless a pass has put them down to be fetched.</summary>
public sealed class WeaponChipProp : TouchProp
{
    private const float AnnounceTime = 0.8f;
    private const float RemoveTime = 1.3f;

    /// <summary>How it is gained.</summary>
    [Tunable] private ChipGainType m_ChipGainType = ChipGainType.AutoGain;

    /// <summary>The chip.</summary>
    [Tunable] private GameWeapon m_ChipName = GameWeapon.weaponChip;

    /// <summary>The amount.</summary>
    [Tunable] private int m_DropCount = 1;

    [Bind] private Node m_Flash = null!;

    private float m_GainTime;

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
        ShowName(false);
        m_ChipGainType = ChipGainType.AutoGain;
    }

    protected override void OnCreate() => AdapterName(GameConstVal.WWeaponChip);

    protected override void OnStart()
    {
        if (!Panels.CheckPanelExit(Wndid.FightPanel))
            Remove();
        else if (m_ChipGainType == ChipGainType.AutoGain && !IsTaken)
            FlashOnUiLayer();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_ChipGainType != ChipGainType.AutoGain)
            return;

        AddChip();
        bool wasAnnounced = m_GainTime >= AnnounceTime;
        m_GainTime += Time.Delta;
        if (!wasAnnounced && m_GainTime >= AnnounceTime)
        {
            BroadGainProp();
            Events.Broadcast(MsgIds.WpnChipCountChanged);
            m_Flash.Active = false;
        }
        if (m_GainTime > RemoveTime)
            Remove();
    }

    private void FlashOnUiLayer()
    {
        ShowName(false);
        Appear.Active = false;
        Node.Position = UiTools.WorldToUiWorld(Node.Position);
        m_Flash.Active = true;
    }
}
