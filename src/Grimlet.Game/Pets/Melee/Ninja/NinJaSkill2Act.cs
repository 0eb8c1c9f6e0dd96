/*
 * Strike locks a direction towards the target and arms the dash, and ExecuteStep then drives the
 * pet along that line, starting a frame later because StrikeAct.MUpdate runs ExecuteStep ahead of
 * Strike.
 */
namespace Grimlet.Game;

/// <summary>The ninja's dash, to where the target stood when it began.</summary>
public sealed class NinJaSkill2Act : AreaStrikeAct
{
    private const float DashTime = 0.8f;

    /// <summary>The speed at the start of the dash.</summary>
    [Tunable] public float StartSpeed = 8f;

    /// <summary>The speed at its end.</summary>
    [Tunable] public float EndSpeed = 1f;

    private bool m_StartAtk;
    private float m_CurAtkTime;
    private Vector2 m_LockSpeed;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Second;

    protected override float AnimTime => 1f;

    /// <summary>
    /// Keeps MUpdate from updating the lock tools, so the pet neither turns after a moving target
    /// nor breaks off by distance.
    /// </summary>
    protected override bool WatchesTarget => false;

    public override void StartSkill()
    {
        base.StartSkill();
        Node.Layer = GameConstVal.MainRoleLayer;
    }

    public override void EndSkill()
    {
        base.EndSkill();
        m_StartAtk = false;
        Node.Layer = GameConstVal.PetLayer;
    }

    protected override void Strike()
    {
        var target = m_LockMonsterTsf!.Position;
        m_Pet.PlayAnimAbs(GameConstVal.Skill02);
        m_Pet.Face(target);
        m_LockSpeed = (target - Node.Position).XY().Normalized();
        m_StartAtk = true;
        m_CurAtkTime = 0f;
        InstalceBullet();
    }

    protected override void ExecuteStep(float dt)
    {
        if (!m_StartAtk)
            return;

        m_CurAtkTime += dt;
        m_StartAtk = m_CurAtkTime < DashTime;
        // With the defaults the speed is 4.5 after 0.4 s, halfway from 8 to 1. The frame that
        // reaches DashTime still sets a speed, as the flag is read only at the top.
        m_Pet.SetSpeed(m_LockSpeed * Maths.Lerp(StartSpeed, EndSpeed, m_CurAtkTime / DashTime));
    }
}
