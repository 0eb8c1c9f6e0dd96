namespace Grimlet.Game;

/// <summary>Runs the acts on the pet's node, one at a time.</summary>
public abstract class PetAtkState : PetBaseState
{
    protected List<PetBaseAct> m_Acts = [];
    protected PetBaseAct? m_CurSkillAct;
    protected Node? m_LockMonsterTsf;
    protected Monster? m_LockMonster;
    protected bool m_UsingSkill;
    protected TriggerSkillType m_NeedTriggerSkill = TriggerSkillType.First;

    /// <summary>A pet's skills.</summary>
    public enum TriggerSkillType
    {
        First = 1,
        Second,
        Third,
    }

    /// <summary>The act that is running, if any.</summary>
    public PetBaseAct? CurSkillAct => m_CurSkillAct;

    protected bool HasLiveTarget => Aiming.IsLive(m_LockMonster);

    public override void Init(Node playerGo, BasePet pet)
    {
        base.Init(playerGo, pet);
        m_Acts = [.. Node.GetAll<PetBaseAct>().OrderBy(act => act.Slot)];
        m_Acts.ForEach(act => act.Init(pet, this));
    }

    public override bool CheckState() => true;

    public override void StartState()
    {
        m_EnterState = true;
        TriggerSkill(m_NeedTriggerSkill);
    }

    public override void EndState()
    {
        m_EnterState = false;
        EndSkill();
    }

    public override bool CheckCanEnterOtherState() => TryLock() || TryFlash() || TryPursue();

    public virtual void SetLockMonster(Node? monsterTsf, Monster? lockMonster, float monsterRadio)
    {
        m_LockMonsterTsf = monsterTsf;
        m_LockMonster = monsterTsf is null ? null : lockMonster;
    }

    /// <summary>Starts a skill; false when it may not start now.</summary>
    public virtual bool TriggerSkill(TriggerSkillType slot) => false;

    /// <summary>Ends a skill that has run its course, so that the next may become due.</summary>
    public virtual void EndSkill(TriggerSkillType slot) => EndSkill();

    /// <summary>Ends whatever is running and leaves the same skill due.</summary>
    public void EndSkill()
    {
        m_UsingSkill = false;
        m_CurSkillAct?.EndSkill();
        m_CurSkillAct = null;
        m_Pet.SetSpeed(Vector2.Zero);
    }

    public bool TriggerFirstSkill() => TriggerSkill(TriggerSkillType.First);

    public bool TriggerSecondSkill() => TriggerSkill(TriggerSkillType.Second);

    public bool TriggerThirdSkill() => TriggerSkill(TriggerSkillType.Third);

    public void EndFirstSkill() => EndSkill(TriggerSkillType.First);

    public void EndSecondSkill() => EndSkill(TriggerSkillType.Second);

    public void EndThirdSkill() => EndSkill(TriggerSkillType.Third);

    protected PetBaseAct ActOf(TriggerSkillType slot) => m_Acts[slot - TriggerSkillType.First];

    protected bool StartAct(TriggerSkillType slot)
    {
        m_UsingSkill = true;
        m_CurSkillAct = ActOf(slot);
        m_CurSkillAct.StartSkill();
        return true;
    }
}
