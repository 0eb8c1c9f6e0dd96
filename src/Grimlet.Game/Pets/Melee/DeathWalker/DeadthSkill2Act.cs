namespace Grimlet.Game;

/// <summary>The death walker's whirl, which a fleeing target does not cut short.</summary>
public sealed class DeadthSkill2Act : AreaStrikeAct
{
    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Second;

    protected override float AnimTime => 2f;

    protected override void Strike()
    {
        m_Pet.PlayAnimAbs(GameConstVal.Skill02);
        PlaySound(AudioConfig.Deadth_2);
        InstalceBullet();
    }

    protected override void BreakCall() => m_ForceEndSkill |= IsTargetDying && !m_EndSkill;
}
