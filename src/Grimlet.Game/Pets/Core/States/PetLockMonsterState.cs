namespace Grimlet.Game;

/// <summary>Picks a monster on screen and walks up to it. It also serves acts as their monster finder.</summary>
public class PetLockMonsterState : PetBaseState
{
    /// <summary>How much farther than its stop the pet may already attack.</summary>
    protected const float AttackSlack = 0.5f;

    /// <summary>The speed at which the pet walks to its target.</summary>
    [Tunable] public float LockMoveSpeed = 4f;

    /// <summary>Seconds after which a target that is still out of reach is given up.</summary>
    [Tunable] public float DisThreadHoldTime = 3f;

    /// <summary>The attack distance of a pet that shoots.</summary>
    [Tunable] public float LockRadio = 50f;

    /// <summary>The gap at which the pet stops before its target.</summary>
    [Tunable] public float LockRadioOffset = 0.3f;

    protected float m_LockRadioSqr = 1f;
    private WaveMgr m_WaveMgr = null!;
    private Monster? m_LockMonster;
    private float m_MonsterRadio = 1f;

    /// <summary>The gaps, beyond touching, at which the pet stops and from which it attacks.</summary>
    protected virtual (float Stop, float Attack) Gaps => (LockRadioOffset, AttackSlack);

    public override void Init(Node playerGo, BasePet pet)
    {
        base.Init(playerGo, pet);
        m_WaveMgr = FightScene.Current.GetWaveMgr();
    }

    public override bool CheckState() => GetLockMonster() is not null;

    public override void StartState()
    {
        m_EnterState = true;
        m_CurTime = 0f;
        StartAutoPath();
        Approach();
    }

    public override void EndState()
    {
        m_EnterState = false;
        Halt();
    }

    public override bool CheckCanEnterOtherState()
    {
        if (!CheckState())
        {
            Halt();
            return TryFlash() || TryPursue();
        }

        m_CurTime = 0f;
        StartAutoPath();
        return true;
    }

    /// <summary>Searches afresh and answers the new target.</summary>
    public Monster? GetLockMonster() => SearchLockMonster();

    public Monster? SearchNearestMonster() => SearchNearest(Node.Position);

    public Monster? SearchNearestPlayerMonster() => SearchNearest(m_PlayerGo.Position);

    /// <summary>Any monster on screen from the first wave that has one; it may be the present target.</summary>
    public Monster? SerachRandomMonster() => SetLockMonster(Aiming.FindAnyInView(m_WaveMgr));

    protected Monster? SetLockMonster(Monster? monster) => m_LockMonster = monster;

    protected virtual Monster? SearchLockMonster() => SearchNearestMonster();

    protected virtual void StartAutoPath()
    {
        if (!m_LockMonster.IsAlive())
            return;

        m_MonsterRadio = Aiming.RadiusOf(m_LockMonster);
        float contact = m_MonsterRadio + m_Pet.CircleRadio;
        var (stop, attack) = Gaps;
        m_Pet.GetAutoPathComp().SetAutoPathEnable(true, contact + stop, LockMoveSpeed, m_LockMonster.Node, null);
        m_LockRadioSqr = (contact + attack) * (contact + attack);
    }

    protected override void OnUpdate()
    {
        if (m_EnterState && BaseScene.GetDtTime() > 0f)
            Approach();
    }

    /// <summary>Never answers the target that it replaces, so a lone monster is found by every second search.</summary>
    private Monster? SearchNearest(Vector3 from)
    {
        Monster? nearest = null;
        float best = float.MaxValue;
        foreach (var monster in m_WaveMgr.Monsters)
        {
            if (!monster.InShadowView || monster == m_LockMonster)
                continue;

            float distance = Vector3.DistanceSquared(monster.Node.Position, from);
            if (distance <= best)
                (nearest, best) = (monster, distance);
        }
        return SetLockMonster(nearest);
    }

    private void Approach()
    {
        if (!Aiming.IsLive(m_LockMonster))
        {
            SetLockMonster(null);
            m_Pet.GetAutoPathComp().Stop();
            CheckCanEnterOtherState();
            return;
        }

        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime > DisThreadHoldTime)
            CheckCanEnterOtherState();
        else
            MoveToLockTsf(m_LockMonster);
    }

    private void MoveToLockTsf(Monster target)
    {
        if (Vector3.DistanceSquared(target.Node.Position, Node.Position) > m_LockRadioSqr)
            return;

        if (m_Pet.CheckAtkState())
            m_Pet.ChangeToAtkState(target.Node, target, m_MonsterRadio);
        else
            CheckCanEnterOtherState();
    }

    private void Halt()
    {
        m_Pet.SetSpeed(Vector2.Zero);
        m_Pet.GetAutoPathComp().Stop();
    }
}
