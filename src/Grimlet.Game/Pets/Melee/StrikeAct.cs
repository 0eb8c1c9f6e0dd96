namespace Grimlet.Game;

/// <summary>A close-combat skill: it strikes on a timer a set number of times, lets its clip run out and hands over to the next.</summary>
public abstract class StrikeAct : PetBaseAct
{
    /// <summary>Strikes in one use.</summary>
    [Tunable] public int AtkTimes = 1;

    /// <summary>The factor on the pet's damage.</summary>
    [Tunable] public double AtkParam = 1;

    /// <summary>A target farther away than this breaks the skill off.</summary>
    [Tunable] public float BreakDis = 20f;

    protected PetLockDisTools m_LockTools = null!;

    /// <summary>The target has fallen: no more strikes.</summary>
    protected bool m_EndSkill;

    /// <summary>The target got away: end when the clip has run out.</summary>
    protected bool m_ForceEndSkill;

    private float m_DtTime;

    /// <summary>Seconds that the act lasts after its last strike.</summary>
    protected abstract float AnimTime { get; }

    /// <summary>Seconds from the start to the first strike.</summary>
    protected virtual float WindUp => 0.1f;

    /// <summary>Seconds between two strikes.</summary>
    protected virtual float Interval => m_Pet.Item.dtime + AnimTime;

    /// <summary>Whether the pet faces its target and minds the break distance in this frame.</summary>
    protected virtual bool WatchesTarget => !m_EndSkill;

    protected virtual bool IsEnding => !m_LockMonster.IsAlive() || m_EndSkill || m_ForceEndSkill;

    protected bool IsTargetDying => m_LockMonster.IsAlive() && m_LockMonster.InDeath;

    protected RotatingAtkState Rotation => (RotatingAtkState)m_Controller;

    public override void Init(BasePet pet, PetAtkState controller)
    {
        base.Init(pet, controller);
        m_AtkTimes = AtkTimes;
        m_Damage = CalcDamage();
        m_DtTime = Interval;
        m_LockTools = new PetLockDisTools(Node, pet) { BreakDis = BreakDis };
        m_LockTools.SetBreakCall(BreakCall);
        m_LockTools.SetFollowState(false);
    }

    public override void SetLockMonster(Node? monsterTsf, Monster? monster, float monsterRadio)
    {
        base.SetLockMonster(monsterTsf, monster, monsterRadio);
        m_LockTools.MaxRadio = m_Pet.CircleRadio + monsterRadio + MaxOffset;
        m_LockTools.MinRadio = m_Pet.CircleRadio + monsterRadio + MinOffset;
    }

    public override bool CanTriggerSkill() => m_AtkTimes > 0;

    public override void StartSkill()
    {
        m_InBreakState = false;
        m_CurTime = m_DtTime - WindUp;
        ResetInfo();
    }

    /// <summary>Goes on against the present target as if the last had never been lost.</summary>
    public void ResetInfo()
    {
        m_EndSkill = false;
        m_ForceEndSkill = false;
        m_LockTools.SetLockTsf(m_LockMonsterTsf);
    }

    public override void MUpdate()
    {
        float dt = BaseScene.GetDtTime();
        m_CurTime += dt;
        if (dt > 0f && !m_InBreakState && WatchesTarget)
            m_LockTools.Update();
        if (dt <= 0f || m_InBreakState)
        {
            m_Pet.SetSpeed(Vector2.Zero);
            return;
        }

        ExecuteStep(dt);
        if (IsTargetDying)
        {
            m_EndSkill = true;
            EndEffect();
        }

        if (!IsEnding && m_AtkTimes > 0)
            StrikeWhenDue();
        else if (m_CurTime > AnimTime)
            Finish();
    }

    protected virtual double CalcDamage() => PetDamage.Of(m_Pet.ItemName, AtkParam);

    protected abstract void Strike();

    /// <summary>Carries on what a strike set in motion, also after the target has fallen.</summary>
    protected virtual void ExecuteStep(float dt)
    {
    }

    protected virtual void BreakCall() => m_ForceEndSkill |= m_LockMonster.IsAlive() && !m_EndSkill;

    /// <summary>Ends the act for want of a target. The turn passes only if the strikes were used or the target got away.</summary>
    protected virtual void GiveUp()
    {
        if (m_AtkTimes > 0 && !m_ForceEndSkill)
        {
            m_Controller.EndSkill();
            return;
        }

        m_AtkTimes = AtkTimes;
        m_Controller.EndSkill(Slot);
        if (m_ForceEndSkill)
            Rotation.SetNeedCheckNewStateTrue();
    }

    /// <summary>Drops the attack at once. The pet may be attacking anew by the time that this returns, which clears the break.</summary>
    protected void BreakOff(PetAtkState.TriggerSkillType endedSlot)
    {
        m_InBreakState = true;
        m_Pet.PlayAnim(GameConstVal.Run);
        if (m_Controller.CheckCanEnterOtherState() && m_InBreakState)
            m_Controller.EndSkill(endedSlot);
    }

    private void StrikeWhenDue()
    {
        if (m_CurTime <= m_DtTime)
            return;

        m_CurTime -= m_DtTime;
        m_AtkTimes--;
        Strike();
    }

    private void Finish()
    {
        if (IsEnding)
        {
            GiveUp();
            m_Pet.PlayAnim(GameConstVal.Idle);
            return;
        }

        m_AtkTimes = AtkTimes;
        m_Pet.PlayAnim(GameConstVal.Run);
        Rotation.HandOver(Slot);
    }
}
