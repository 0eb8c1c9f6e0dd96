namespace Grimlet.Game;

/// <summary>A skill of the robot, which keeps on its target's heels while it strikes.</summary>
public abstract class RobotAct : StrikeAct
{
    /// <summary>The factor on the target's speed at which the robot keeps up with it.</summary>
    [Tunable] public float FollowMonsterSpeedParam = 1f;

    public override void SetLockMonster(Node? monsterTsf, Monster? monster, float monsterRadio)
    {
        base.SetLockMonster(monsterTsf, monster, monsterRadio);
        m_LockTools.SetFollowState(true);
        m_LockTools.SetFollowSpeed((monster?.GetMonsterSpeed() ?? 0f) * FollowMonsterSpeedParam);
    }

    protected override double CalcDamage() => PetDamage.OfRobot(AtkParam);

    /// <summary>The same skill stays due, with whatever strikes it has left.</summary>
    protected override void GiveUp() => m_Controller.EndSkill();

    protected override void BreakCall()
    {
        m_ForceEndSkill = true;
        BreakOff(Slot);
    }
}
