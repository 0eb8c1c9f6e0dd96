/*
 * Runs the flight in three phases, Up, Fly and Down, which MUpdate steps through. Begin zeroes
 * m_CurTime at each change, so every limit counts from its phase's start: with the default 1.5
 * seconds of flight the skill takes 2 + 1.5 + 1.2, about 4.7 seconds. During Fly, Guard shoots on
 * a timer of its own and sends the pet after a hero who strays, and PursueCallBack tells it
 * through m_ReachPlace that a new walk may start.
 */
namespace Grimlet.Game;

/// <summary>The guard flight: the pet rises, shields the hero and shoots from the air, then lands.</summary>
public sealed class SalvationSkill3Act : CooldownAct
{
    private const string HoverClip = "idle2";
    private const string FlyClip = "run2";
    private const string LandClip = "skill03_2";
    private const float RiseTime = 2f;
    private const float LandTime = 1.2f;
    /// <summary>
    /// Wider than StopDistance, so the pet does not set off at each small step of the hero: at 6
    /// units it leaves, and it halts within 3 of the point it was given.
    /// </summary>
    private const float LeashLength = 5f;
    private const float StopDistance = 3f;
    private const float FlySpeed = 8.5f;

    /// <summary>One shot.</summary>
    [Tunable] public Template BulletNode = null!;

    /// <summary>Where the shots start.</summary>
    [Tunable] public Node FireNode = null!;

    /// <summary>Seconds that the flight and the hero's protection last.</summary>
    [Tunable] private float m_SkillMaxTime = 1.5f;

    /// <summary>Seconds between two shots.</summary>
    [Tunable] private float m_FireIntervalTime;

    private SalvationSkillState m_SkillState;
    private float m_FireTime;
    private bool m_ReachPlace;

    private enum SalvationSkillState
    {
        Up = 1,
        Fly,
        Down,
    }

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Third;

    public override void StartSkill()
    {
        base.StartSkill();
        m_ReachPlace = true;
        Begin(SalvationSkillState.Up, GameConstVal.Skill03);
    }

    public override void EndSkill()
    {
        base.EndSkill();
        m_Pet.GetAutoPathComp().Stop();
        m_Pet.PlayAnim(GameConstVal.Idle);
    }

    public override void MUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        switch (m_SkillState)
        {
            case SalvationSkillState.Up when m_CurTime >= RiseTime:
                Begin(SalvationSkillState.Fly, HoverClip);
                m_Pet.GetPlayer().GetPlayerData().SetProtectTimeWithEffect(m_SkillMaxTime);
                break;
            case SalvationSkillState.Fly when m_CurTime > m_SkillMaxTime:
                // Stopping can call PursueCallBack, which plays the hover clip, so it has to come
                // before the landing clip.
                m_Pet.GetAutoPathComp().Stop();
                Begin(SalvationSkillState.Down, LandClip);
                break;
            case SalvationSkillState.Fly:
                Guard();
                break;
            case SalvationSkillState.Down when m_CurTime >= LandTime:
                Finish();
                break;
        }
    }

    private void Guard()
    {
        m_FireTime += BaseScene.GetDtTime();
        // Only a shot clears the timer. Without a target it stays due, and the next monster found
        // is shot at without a further wait.
        if (m_FireTime > m_FireIntervalTime && FireBullet())
            m_FireTime = 0f;

        var hero = m_Pet.GetPlayer().Node.Position;
        if (!m_ReachPlace || Vector3.Distance(hero, Node.Position) <= LeashLength)
            return;

        // This call can run PursueCallBack for an earlier walk before it returns, so the clip and
        // the flag are set after it; set before, they could be overwritten.
        m_Pet.GetAutoPathComp().SetAutoPathEnable(true, StopDistance, FlySpeed, hero, PursueCallBack);
        m_Pet.PlayAnim(FlyClip);
        m_ReachPlace = false;
    }

    private bool FireBullet()
    {
        if (m_LockState.GetLockMonster() is not { } monster)
            return false;

        m_Pet.Face(monster.Node.Position);
        NewBullet<SalvationSkill3Bullet>(BulletNode).Init(m_Damage, FireNode, 0f, 0f, 0f);
        ShowEffect(EffectConfig.SalvationJiNeng3KaiHuo, FireNode);
        return true;
    }

    private void PursueCallBack(bool reachPlace)
    {
        m_Pet.PlayAnim(HoverClip);
        m_ReachPlace = true;
    }

    private void Begin(SalvationSkillState state, string clip)
    {
        m_SkillState = state;
        m_CurTime = 0f;
        m_Pet.PlayAnim(clip);
    }
}
