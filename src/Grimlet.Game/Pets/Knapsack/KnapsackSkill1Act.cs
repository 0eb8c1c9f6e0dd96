/*
 * Launches the wave from FirePoint when KnapsackAct starts the skill, and keeps the skill in use
 * for one second.
 */
namespace Grimlet.Game;

/// <summary>The knapsack's shock wave.</summary>
public sealed class KnapsackSkill1Act : KnapsackAct
{
    /// <summary>The factor on the pet's damage.</summary>
    [Tunable] public double AtkParam = 1;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    protected override float AnimTime => 1f;

    public override void Init(BasePet pet, PetAtkState controller)
    {
        base.Init(pet, controller);
        // AtkParam is read only here, so changing it later does not alter m_Damage.
        m_Damage = PetDamage.Of(pet.ItemName, AtkParam);
    }

    protected override void InstalceBullet() => NewBullet<KnapsacBullet>(KnapsactBullet).Init(m_Damage, FirePoint, 0f, 0f, 0f);
}
