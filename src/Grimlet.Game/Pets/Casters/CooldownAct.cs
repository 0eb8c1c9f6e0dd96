namespace Grimlet.Game;

/// <summary>A caster's skill. It is ready when it has cooled down since the end of its last use and a monster is on screen.</summary>
public abstract class CooldownAct : PetBaseAct
{
    /// <summary>The factor on the pet's damage.</summary>
    [Tunable] public double AtkParam = 1;

    /// <summary>Seconds added to the item's interval to make the cooldown.</summary>
    [Tunable] public float DtTimeOffset = 3f;

    [Bind(".")] protected PetLockMonsterState m_LockState = null!;

    /// <summary>The way that the pet faces while an aimed skill runs.</summary>
    protected float m_LockAngle;

    private float m_DtTime;
    private float m_SkillTime;

    protected bool HasCooledDown => m_SkillTime > m_DtTime;

    public override void Init(BasePet pet, PetAtkState controller)
    {
        base.Init(pet, controller);
        m_Damage = PetDamage.Of(pet.ItemName, AtkParam);
        m_DtTime = pet.Item.dtime + DtTimeOffset;
    }

    public override bool CanTriggerSkill() => HasCooledDown && m_LockState.SerachRandomMonster() is not null;

    public override void StartSkill()
    {
        m_SkillTime = 0f;
        m_CurTime = 0f;
    }

    public override void EndSkill() => m_SkillTime = 0f;

    public void MUpdateDt() => m_SkillTime += BaseScene.GetDtTime();

    /// <summary>Turns to a monster and remembers that way; without one, remembers the way that the pet faces now.</summary>
    protected void Face(Monster? monster)
    {
        if (monster.IsAlive())
            m_Pet.Face(monster.Node.Position);
        m_LockAngle = Node.LocalAngle;
    }

    protected Monster? FaceRandomMonster()
    {
        var monster = m_LockState.SerachRandomMonster();
        Face(monster);
        return monster;
    }

    /// <summary>Steps the clock of an aimed skill and holds its direction.</summary>
    protected void AdvanceAimed()
    {
        Node.LocalAngle = m_LockAngle;
        m_CurTime += BaseScene.GetDtTime();
    }

    protected void Finish()
    {
        m_Controller.EndSkill(Slot);
        m_Pet.PlayAnim(GameConstVal.Idle);
        m_Pet.ChangeToPursueState();
    }
}
