/*
 * The two times here set the rhythm and life for the base class; a touch only slows, which suits
 * the 0 damage that BubbleEffectNode passes.
 */
namespace Grimlet.Game;

/// <summary>The slowing puddle of a burst bubble.</summary>
public sealed class BubbleExplodeWater : PulsingArea
{
    protected override float PresentTime => 0.1f;

    protected override float NominalLife => WeaponBubbleGunSkillCfg.BubbleWaterLiveTime;

    protected override void OnMonster(Monster monster) =>
        monster.AddBuff(AiBuffType.MoveSpeed, WeaponBubbleGunSkillCfg.DecreaseSpeedValTime, WeaponBubbleGunSkillCfg.DecreaseSpeedVal);
}
