namespace Grimlet.Game;

/// <summary>A step-up chip. It shows no name, and goes the moment it is taken, leaving its exit effect behind.</summary>
public sealed class CampChipProp : TouchProp
{
    private const float EffectTime = 1.5f;

    /// <summary>The chip.</summary>
    [Tunable] private GameWeapon m_ChipName = GameWeapon.greenChip;

    /// <summary>The amount.</summary>
    [Tunable] private int m_DropCount = 1;

    public override void AddRes(Player hero) => AddResImp(hero, m_ChipName.ToString(), m_DropCount);

    protected override void OnCreate() => ShowName(false);

    protected override void Announce()
    {
        base.Announce();
        Disappear.SetParent(null, keepWorldPose: true);
        Disappear.GetOrAdd<DelayDestroy>().SetLiveTime(EffectTime);
        Remove();
    }
}
