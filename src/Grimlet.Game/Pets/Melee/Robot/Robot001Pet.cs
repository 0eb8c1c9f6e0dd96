namespace Grimlet.Game;

/// <summary>The robot, which a pick-up or the fight's shop lends for a while.</summary>
public sealed class Robot001Pet : RoamingPet
{
    public override string ItemName => GameConstVal.WRobot;

    public override WeaponBulletId BulletId => WeaponBulletId.Robot;

    protected override bool RestartsClips => true;

    protected override void Appear()
    {
        Node.Position = GetPlayer().Node.Position;
        Global.gApp.gResMgr.InstantiateObj(EffectConfig.EffectPath[EffectConfig.Robot_Appear]).Position = Node.Position;
        ChangeToPursueState();
    }
}

/// <summary>The robot's flash state, which it never enters.</summary>
public sealed class Robot001FlashState : PetFlashToFollowState;

/// <summary>The robot follows the hero.</summary>
public sealed class Robot001PursueState : PetPursueState;

/// <summary>The robot rolls up to the nearest monster.</summary>
public sealed class Robot001LockState : PetLockMonsterState;
