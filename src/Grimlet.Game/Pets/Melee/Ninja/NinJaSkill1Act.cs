/*
 * Each strike plays the animation and AtkClip and runs the pet's own hit area, which AreaStrikeAct
 * ends together with the skill.
 */
namespace Grimlet.Game;

/// <summary>The ninja's slash.</summary>
public sealed class NinJaSkill1Act : AreaStrikeAct
{
    /// <summary>The sound of the blade.</summary>
    [Tunable] public Sound? AtkClip;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    protected override float AnimTime => 1f;

    protected override void Strike()
    {
        m_Pet.PlayAnimAbs(GameConstVal.Skill01);
        Global.gApp.gAudioSource.PlayOneShot(AtkClip);
        InstalceBullet();
    }
}
