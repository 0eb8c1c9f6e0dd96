namespace Grimlet.Game;

/// <summary>A caster's skill that is never started: it works all the time, beside the others.</summary>
public abstract class PassiveAct : PetBaseAct
{
    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    public override bool CanTriggerSkill() => false;

    public override void StartSkill()
    {
    }

    public override void MUpdate()
    {
    }
}
