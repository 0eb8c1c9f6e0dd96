namespace Grimlet.Game;

/// <summary>The attack of a pet that carries its gun on its back: the gun turns to the target while the pet walks on.</summary>
public abstract class TurretPetAct : GunPetAct
{
    private const float CheckStateDtTime = 0.15f;

    /// <summary>The part that turns.</summary>
    [Tunable] private PetGunRotateTools m_RotateTools = null!;

    private bool m_ReachPlace;

    public override void StartSkill()
    {
        base.StartSkill();
        m_LockTools.SetRotateState(false);
    }

    public override void MUpdate()
    {
        base.MUpdate();
        if (m_InBreakState || m_LockMonsterTsf is null)
            return;

        m_RotateTools.SetFaceToMonster(m_LockMonsterTsf.Position - Node.Position);
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime <= CheckStateDtTime)
            return;

        m_CurTime = 0f;
        m_Pet.PlayAnim(m_ReachPlace ? GameConstVal.Idle : GameConstVal.Run);
    }

    public override void EndSkill()
    {
        base.EndSkill();
        m_RotateTools.SetFaceToOri();
    }

    protected override void PursueCallBack(bool reachPlace)
    {
        m_ReachPlace = reachPlace;
        m_CurTime = 0f;
    }
}
