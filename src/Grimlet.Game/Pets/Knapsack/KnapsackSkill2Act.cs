/*
 * Sets down a barrier that outlasts the skill: the use ends after 1.4 seconds, the wall by default
 * after 3.
 */
namespace Grimlet.Game;

/// <summary>The knapsack sets a barrier down.</summary>
public sealed class KnapsackSkill2Act : KnapsackAct
{
    /// <summary>Seconds that the barrier stands.</summary>
    [Tunable] public float WallLiveTime = 3f;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Second;

    protected override float AnimTime => 1.4f;

    protected override void InstalceBullet()
    {
        // Hung under the bullet node and not the pet, so the wall does not travel on the hero's
        // back.
        var wall = KnapsactBullet.Instantiate(Global.gApp.gBulletNode);
        wall.Position = FirePoint.Position.WithZ(0f);
        wall.Rotation = FirePoint.Rotation;
        wall.GetOrAdd<DelayDestroy>().SetLiveTime(WallLiveTime);
        m_Pet.PlayAnim(GameConstVal.Skill01);
    }
}
