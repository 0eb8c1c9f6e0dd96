namespace Grimlet.Game;

/// <summary>How the conditions of a skill combine.</summary>
public enum TriggerRelation
{
    And,
    Or,
}

/// <summary>
/// A skill: it waits out its cooldown, takes its monster's skill slot when its conditions hold, runs a timeline and gives the slot back.
/// A subclass supplies <see cref="Begin"/>, <see cref="Run"/> and <see cref="Restore"/>.
/// </summary>
public abstract class AITriggerSkill(float cooldown) : AiBase
{
    /// <summary>The cooldown in seconds.</summary>
    [Tunable] public float DtTime = cooldown;

    /// <summary>Whether all of its conditions must hold, or any.</summary>
    [Tunable] public TriggerRelation m_TriggerRelation;

    /// <summary>What <see cref="AIAfterSkill"/> knows it by.</summary>
    [Tunable] public int SkillIndex = -1;

    /// <summary>The rate of the act's own clock.</summary>
    [Tunable] public float SkillSpeed = 1f;

    /// <summary>Seconds until it tries again after a refusal.</summary>
    [Tunable] public float CheckFailedDtTime = 1f;

    /// <summary>The clip to play in place of the act's usual state, for a monster with more attacks than there are states.</summary>
    [Tunable] public string? Clip;

    /// <summary>Heard as it begins.</summary>
    [Tunable] public Sound? WindUpSound;

    /// <summary>A warning that shows from its beginning.</summary>
    [Bind("Telegraph")] private WarningFill? m_Telegraph;

    private AIBaseCondition[]? m_AIBaseConditions;
    private bool m_IsRooted;

    /// <summary>Whether it is in the middle of its timeline.</summary>
    public bool IsActing => m_StartAct;

    /// <summary>The clock that the cooldown counts.</summary>
    protected virtual float CooldownStep => GetActDtTime();

    /// <summary>The clock that the timeline counts.</summary>
    protected virtual float TimelineStep => GetDtTime();

    /// <summary>The state that the monster is left in.</summary>
    protected virtual string ClosingAnim => MonsterAnim.Run;

    /// <summary>From the monster to its target, on the ground.</summary>
    protected Vector2 ToTarget => (GetTargetPos() - MonsterPosition).XY();

    /// <summary>The angle of the first shot of a fan that is centred on the aim.</summary>
    public static float GetDtAngle(float dtAngle, float fireCurve) => (fireCurve - 1f) * dtAngle * -0.5f;

    public override void Init(Node player, Wave wave, Monster monster)
    {
        base.Init(player, wave, monster);
        if (m_AIBaseConditions is null)
        {
            m_AIBaseConditions = [.. Node.GetAllInChildren<AIBaseCondition>()];
            foreach (var condition in m_AIBaseConditions)
                condition.Init(monster);
        }

        foreach (var condition in m_AIBaseConditions)
            condition.OnSpawn();
        PutAway();
    }

    public override float GetActDtTime() => GetDtTime() * SkillSpeed;

    public int GetSkillIndex() => SkillIndex;

    public Vector3 GetTargetPos() => m_Monster.GetTargetNode().Position;

    public void FacePlayer() => m_Monster.Face(ToTarget);

    public bool CheckCondition()
    {
        if (m_AIBaseConditions is not { Length: > 0 } conditions)
            return true;

        return m_TriggerRelation == TriggerRelation.Or
            ? Array.Exists(conditions, static condition => condition.CheckOK())
            : Array.TrueForAll(conditions, static condition => condition.CheckOK());
    }

    public override void Death()
    {
        base.Death();
        if (m_Monster.IsAlive())
            PutAway();
    }

    public override void CloseSelf()
    {
        base.CloseSelf();
        foreach (var condition in m_AIBaseConditions ?? [])
            condition.Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (!m_StartAct)
        {
            CoolDown();
            return;
        }

        float step = TimelineStep;
        m_CurTime += step;
        if (step > 0f)
            Run();
        else
            Stop();
    }

    /// <summary>Asks for what it needs to begin: normally just the skill slot.</summary>
    protected virtual bool TryTrigger() => m_Monster.TriggerNormalSkill(this);

    /// <summary>It has the slot; the clock is at 0 and the monster stands.</summary>
    protected abstract void Begin();

    /// <summary>One step of the timeline, after the clock has advanced. It ends with <see cref="Finish"/>.</summary>
    protected abstract void Run();

    /// <summary>Undoes whatever a run changes. It is called at the end of a run, at death and at each spawn.</summary>
    protected virtual void Restore()
    {
    }

    protected virtual void ReleaseSlot() => m_Monster.EndNormalAct(this);

    /// <summary>Starts the timeline, or starts it over.</summary>
    protected virtual void Launch()
    {
        m_CurTime = 0f;
        m_StartAct = true;
        Stop();
        Begin();
        Arena.Play(WindUpSound);
        m_Telegraph?.Node.Active = true;
    }

    protected void Finish()
    {
        m_CurTime = 0f;
        m_StartAct = false;
        if (m_IsRooted)
            m_Monster.SetRightBodyType(BodyType.Dynamic);
        PutAway();
        m_Monster.PlayAnim(ClosingAnim);
        ReleaseSlot();
    }

    /// <summary>Keeps the monster where it stands until the time has come, and finishes then.</summary>
    protected void StandUntil(float endTime)
    {
        Stop();
        if (m_CurTime >= endTime)
            Finish();
    }

    /// <summary>Makes the body static for this run.</summary>
    protected void Root()
    {
        m_IsRooted = true;
        m_Monster.SetRightBodyType(BodyType.Static);
    }

    protected void PlaySkillAnim(string state, float normalize = 0f) => m_Monster.PlayAnim(Clip ?? state, normalize: normalize);

    protected void SetSpeedSymbol(float symbol) => m_Monster.SetAnimFloat(MonsterAnim.SpeedSymbol, symbol);

    private void CoolDown()
    {
        float step = CooldownStep;
        m_CurTime += step;
        if (step <= 0f || m_CurTime < DtTime)
            return;

        if (TryTrigger())
            Launch();
        else
            m_CurTime -= CheckFailedDtTime;
    }

    private void PutAway()
    {
        m_IsRooted = false;
        m_Telegraph?.Node.Active = false;
        Restore();
    }
}
