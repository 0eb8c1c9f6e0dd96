namespace Grimlet.Game;

/// <summary>An act that stands, fires once at a set time and ends at a later one.</summary>
public abstract class VolleyAct(float cooldown, float delayTime) : AITriggerSkill(cooldown)
{
    /// <summary>When it fires.</summary>
    [Tunable] public float m_DelayTime = delayTime;

    /// <summary>The number of shots in the fan.</summary>
    [Tunable] public float FireCurve = 1f;

    /// <summary>Degrees between neighbouring shots.</summary>
    [Tunable] public float DtAngle = 10f;

    /// <summary>Heard as it fires.</summary>
    [Tunable] public Sound? FireClip;

    protected bool HasFired { get; private set; }

    protected abstract float EndTime { get; }

    protected virtual string Anim => MonsterAnim.Skill01;

    /// <summary>The angle of each shot from the aim.</summary>
    protected IEnumerable<float> Fan
    {
        get
        {
            for (int shot = 0; shot < FireCurve; shot++)
                yield return GetDtAngle(DtAngle, FireCurve) + shot * DtAngle;
        }
    }

    protected override void Begin()
    {
        HasFired = false;
        PlaySkillAnim(Anim);
    }

    protected override void Run()
    {
        Stop();
        if (HasFired)
        {
            StandUntil(EndTime);
        }
        else if (m_CurTime >= m_DelayTime)
        {
            HasFired = true;
            Fire();
            Arena.Play(FireClip);
        }
    }

    protected abstract void Fire();

    protected void FireFan(Template bullet, Node firePoint)
    {
        foreach (float angle in Fan)
            Arena.Spawn<BaseBullet>(bullet).Init(1, firePoint, angle, 0f, 0f);
    }
}
