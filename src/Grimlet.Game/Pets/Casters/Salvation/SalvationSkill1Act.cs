namespace Grimlet.Game;

/// <summary>Blink strikes: the pet vanishes, appears on a monster close to the hero and cuts it down, up to three times.</summary>
public sealed class SalvationSkill1Act : CooldownAct
{
    private const int MaxStrikes = 3;
    private const float BlinkTime = 0.1f;
    private const float ClipSpeed = 1.8f;

    /// <summary>The strike's hit area.</summary>
    [Tunable] public Template BulletNode = null!;

    /// <summary>Where it is put.</summary>
    [Tunable] public Node FireNode = null!;

    /// <summary>The longest that the skill may run.</summary>
    [Tunable] private float m_MaxTime;

    /// <summary>The length of a strike's clip at normal speed.</summary>
    [Tunable] private float m_AnimTime = 1.5f;

    /// <summary>Seconds from a strike's start to its hit.</summary>
    [Tunable] private float m_InstanceBulletDelayTime = 0.3f;

    /// <summary>The square of the distance from the hero within which monsters are struck.</summary>
    [Tunable] private float m_SearchMonsterDistance = 5f;

    [Bind("weapon_pet_salvation")] private Node mPetNode = null!;

    private SalvationSkillState m_SkillState;
    private float m_StateTime;
    private int m_CurSkillCount;

    private enum SalvationSkillState
    {
        WaitAppear = 1,
        WaitAppearEnd,
        Attack,
        WaitAttackEnd,
        WaitEnd,
    }

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    public override bool CanTriggerSkill() => HasCooledDown && PickTarget();

    public override void StartSkill()
    {
        base.StartSkill();
        m_CurSkillCount = 0;
        Vanish();
    }

    public override void EndSkill()
    {
        base.EndSkill();
        mPetNode.Active = true;
        m_Pet.SetAnimSpeed(1f);
    }

    public override void MUpdate()
    {
        AdvanceAimed();
        m_StateTime += BaseScene.GetDtTime();
        if (m_CurTime >= m_MaxTime)
        {
            Finish();
            return;
        }

        switch (m_SkillState)
        {
            case SalvationSkillState.WaitEnd when m_StateTime >= BlinkTime:
                Begin(SalvationSkillState.WaitAppear);
                break;
            case SalvationSkillState.WaitAppear:
                Appear();
                break;
            case SalvationSkillState.WaitAppearEnd when m_StateTime >= BlinkTime:
                StartAnim();
                break;
            case SalvationSkillState.Attack when m_StateTime >= m_InstanceBulletDelayTime:
                NewBullet<SalvationSkill1Bullet>(BulletNode).Init(m_Damage, FireNode, 0f, 0f, 0f);
                m_SkillState = SalvationSkillState.WaitAttackEnd;
                break;
            case SalvationSkillState.WaitAttackEnd when m_StateTime >= m_AnimTime / ClipSpeed:
                StrikeAgainOrFinish();
                break;
        }
    }

    /// <summary>The living monster nearest to the hero, on screen or not, if it is close enough.</summary>
    public Monster? SearchNearestMonster()
    {
        Monster? nearest = null;
        float bound = m_SearchMonsterDistance;
        var hero = m_Pet.GetPlayer().Node.Position;
        foreach (var monster in FightScene.Current.GetWaveMgr().Monsters)
        {
            float distance = Vector3.DistanceSquared(monster.Node.Position, hero);
            if (!monster.InDeath && distance <= bound)
                (nearest, bound) = (monster, distance);
        }
        return nearest;
    }

    private bool PickTarget()
    {
        m_LockMonster = SearchNearestMonster();
        return m_LockMonster is not null;
    }

    private void Vanish()
    {
        Begin(SalvationSkillState.WaitEnd);
        mPetNode.Active = false;
        ShowEffect(EffectConfig.SalvationXiaoShi, Node);
    }

    private void Appear()
    {
        Begin(SalvationSkillState.WaitAppearEnd);
        m_CurSkillCount++;

        UpdateSkillPos();
        ShowEffect(EffectConfig.SalvationChuXian, Node);
    }

    private void StartAnim()
    {
        Begin(SalvationSkillState.Attack);
        mPetNode.Active = true;
        m_Pet.SetAnimSpeed(ClipSpeed);
        m_Pet.PlayAnim(GameConstVal.Skill01);
        Face(m_LockMonster);
        ShowEffect(EffectConfig.SalvationJineng1, Node);
    }

    private void StrikeAgainOrFinish()
    {
        if (m_CurSkillCount >= MaxStrikes)
        {
            Finish();
            return;
        }

        m_Pet.SetAnimSpeed(1f);
        m_Pet.PlayAnim(GameConstVal.Idle);
        if (PickTarget())
            Vanish();
    }

    private void Begin(SalvationSkillState state)
    {
        m_SkillState = state;
        m_StateTime = 0f;
    }

    private void UpdateSkillPos()
    {
        // A monster that went back to its pool meanwhile is parked far outside the map.
        if (m_LockMonster.IsAlive() && m_LockMonster.Node.Position.X < App.ParkingSpot.X)
            Node.Position = m_LockMonster.Node.Position;
    }
}
