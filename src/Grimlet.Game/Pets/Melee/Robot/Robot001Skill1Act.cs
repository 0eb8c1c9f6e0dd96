namespace Grimlet.Game;

/// <summary>The robot's blow, which lands a moment after the swing.</summary>
public sealed class Robot001Skill1Act : RobotAct
{
    /// <summary>Seconds from the swing to the hit.</summary>
    [Tunable] public float RealDamageTime = 0.3f;

    /// <summary>The blow's hit area.</summary>
    [Tunable] private Robot001Skill01Bullet m_Bullet = null!;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    protected override float AnimTime => 2f;

    public override void Init(BasePet pet, PetAtkState controller)
    {
        base.Init(pet, controller);
        m_Bullet.SetBulletId(pet.BulletId);
    }

    protected override void Strike()
    {
        m_Pet.PlayAnim(GameConstVal.Skill01);
        m_Bullet.addDamage(m_Damage, RealDamageTime);
    }

    protected override void BreakCall()
    {
        m_Bullet.StopAtkAbs();
        base.BreakCall();
    }
}
