/*
 * Loot named after its enum member, with the amount rolled from 1 to 3 at creation.
 */
namespace Grimlet.Game;

/// <summary>A little energy or premium currency.</summary>
public sealed class BaseResProp : LootProp
{
    private const int MinDropCount = 1;
    private const int MaxDropCount = 3;

    /// <summary>Which of the two.</summary>
    [Tunable] private BasePropType m_BaseProp = BasePropType.energy;

    protected override bool AppearsInPause => false;

    public override string GetItemName() => m_BaseProp.ToString();

    protected override void OnCreate()
    {
        base.OnCreate();
        // Replaces the tunable amount after the base has set the name to extend.
        m_DropCount = Rng.Range(MinDropCount, MaxDropCount + 1);
        AppendCountToName(m_DropCount);
    }
}
