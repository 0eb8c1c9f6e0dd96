namespace Grimlet.Game;

/// <summary>The ninja stops at the distance that suits its next skill.</summary>
public sealed class NinJaLockState : MeleeLockState
{
    /// <summary>The gap for the slash.</summary>
    [Tunable] public float Skill1Offset = 1f;

    /// <summary>The gap for the dash.</summary>
    [Tunable] public float Skill2Offset = 2f;

    /// <summary>The gap for the ring of boomerangs.</summary>
    [Tunable] public float Skill3Offset = 3f;

    protected override (float Stop, float Attack) Gaps => (Offset, Offset + AttackSlack);

    private float Offset => DueSkill switch
    {
        PetAtkState.TriggerSkillType.First => Skill1Offset,
        PetAtkState.TriggerSkillType.Second => Skill2Offset,
        _ => Skill3Offset,
    };
}
