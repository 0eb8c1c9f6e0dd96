namespace Grimlet.Game;

/// <summary>Keeps the pet by the hero, with its gun switched on, until the target is dead or too far away.</summary>
public abstract class GunPetAct : PetBaseAct
{
    private const float HeroDistance = 3f;

    /// <summary>Only a fallback: the hero is followed at the hero's own speed.</summary>
    [Tunable] public float FollowSpeed = 7f;

    /// <summary>A target farther away than this is given up.</summary>
    [Tunable] public float BreakDis = 20f;

    /// <summary>The pet's gun.</summary>
    [Tunable] private PetGun m_Gun = null!;

    protected PetLockDisTools m_LockTools = null!;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    public override void Init(BasePet pet, PetAtkState controller)
    {
        base.Init(pet, controller);
        m_Gun.SetPet((GunPet)pet);
        m_Gun.Init(null);
        m_Gun.Enabled = false;
        m_LockTools = new PetLockDisTools(Node, pet) { BreakDis = BreakDis };
        m_LockTools.SetBreakCall(BreakCall);
        m_LockTools.SetFollowState(false);
    }

    public override void StartSkill()
    {
        m_Gun.Enabled = true;
        m_InBreakState = false;
        m_LockTools.SetLockTsf(m_LockMonsterTsf);
        m_Pet.GetAutoPathComp().SetAutoPathEnable(true, HeroDistance, FollowSpeed, m_Pet.GetPlayer().Node, PursueCallBack);
    }

    public override void MUpdate()
    {
        if (BaseScene.GetDtTime() <= 0f || m_InBreakState)
            m_Pet.SetSpeed(Vector2.Zero);
        else
            m_LockTools.Update();
    }

    public override void EndSkill()
    {
        m_Gun.Enabled = false;
        m_Pet.GetAutoPathComp().Stop();
    }

    protected virtual void PursueCallBack(bool reachPlace)
    {
    }

    private void BreakCall()
    {
        m_InBreakState = true;
        m_Pet.PlayAnim(GameConstVal.Run);
        if (m_Controller.CheckCanEnterOtherState() && m_InBreakState)
            m_Controller.EndFirstSkill();
    }
}
