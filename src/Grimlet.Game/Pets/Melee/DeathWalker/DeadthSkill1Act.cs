/*
 * Starts the animation, the sound and the pet's own hit area together at each strike;
 * AreaStrikeAct ends the area with the skill.
 */
namespace Grimlet.Game;

/// <summary>The death walker's sweep.</summary>
public sealed class DeadthSkill1Act : AreaStrikeAct
{
    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    protected override float AnimTime => 2f;

    protected override void Strike()
    {
        m_Pet.PlayAnimAbs(GameConstVal.Skill01);
        PlaySound(AudioConfig.Deadth_1);
        InstalceBullet();
    }
}
