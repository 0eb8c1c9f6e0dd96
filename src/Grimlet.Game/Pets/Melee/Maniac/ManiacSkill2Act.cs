/*
 * Carries the pet through a leap in two timed steps. Strike records both ends of the path and
 * begins Flight; ExecuteStep then advances the step's clock and calls Fly, which moves the pet and
 * drops the blast on arrival, or Land, which waits before returning to idle. EndSkill can cut in
 * at either step.
 */
namespace Grimlet.Game;

/// <summary>The maniac's leap, which lands with a blast where the target stood at take-off.</summary>
public sealed class ManiacSkill2Act : StrikeAct
{
    private const float FlightTime = 0.8f;
    private const float LandingTime = 1.1f;

    /// <summary>The landing blast.</summary>
    [Tunable] public Template JumpBullet = null!;

    private ManiacSkillStep m_CurSkillStep;
    private Vector3 m_StartPos;
    private Vector3 m_LockPos;
    private float m_SkillTime;

    private enum ManiacSkillStep
    {
        None,
        Flight,
        Landing,
    }

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Second;

    protected override float AnimTime => 2f;

    protected override float WindUp => 0.01f;

    public override void EndSkill()
    {
        // A leap cut short leaves the collider as Fly or Land last set it, so it is set again here
        // by whether the pet is in view. After a finished leap the step is already None and Land's
        // setting stands.
        if (m_CurSkillStep != ManiacSkillStep.None)
            m_Pet.SetColliderTriggerEnable(!m_Pet.InCameraView);
        m_CurSkillStep = ManiacSkillStep.None;
    }

    /// <summary>Ends as if the swing had, so that the leap stays due.</summary>
    protected override void BreakCall() => BreakOff(PetAtkState.TriggerSkillType.First);

    protected override void Strike()
    {
        m_Pet.PlayAnim(GameConstVal.Skill02);
        PlaySound(AudioConfig.Maniac_2);
        // Taken once, so the flight and the blast both keep to this point even if the target moves
        // away.
        m_LockPos = m_LockMonsterTsf!.Position;
        m_StartPos = Node.Position;
        Begin(ManiacSkillStep.Flight);
    }

    protected override void ExecuteStep(float dt)
    {
        // Fly writes the position itself; leftover speed would push the pet off that path.
        m_Pet.SetSpeed(Vector2.Zero);
        m_SkillTime += dt;
        if (m_CurSkillStep == ManiacSkillStep.Flight)
            Fly();
        else if (m_CurSkillStep == ManiacSkillStep.Landing)
            Land();
    }

    private void Fly()
    {
        m_Pet.SetColliderTriggerEnable(true);
        // At 0.4 seconds the ratio is 0.5 and the pet is halfway.
        Node.Position = Maths.Lerp(m_StartPos, m_LockPos, m_SkillTime / FlightTime);
        if (m_SkillTime <= FlightTime)
            return;

        Begin(ManiacSkillStep.Landing);
        AddBullet();
    }

    private void Land()
    {
        m_Pet.SetColliderTriggerEnable(false);
        if (m_SkillTime <= LandingTime)
            return;

        Begin(ManiacSkillStep.None);
        m_Pet.PlayAnim(GameConstVal.Idle);
    }

    private void Begin(ManiacSkillStep step)
    {
        m_CurSkillStep = step;
        // Each step counts from zero, so flight and landing add up to about 1.9 seconds, just
        // under AnimTime.
        m_SkillTime = 0f;
    }

    private void AddBullet() => NewBullet<ManiacJumpBullet>(JumpBullet).Init(m_Damage, m_LockPos);
}
