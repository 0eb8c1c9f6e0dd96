/*
 * Start makes the tanks and hands each its place; they live for Params[1] seconds, whatever the
 * skill's own effect time and cooldown are.
 */
namespace Grimlet.Game;

/// <summary>Calls up small tanks that keep formation round the hero.</summary>
public sealed class PlayerSkillTank : ActivePlayerSkill
{
    public override void Start()
    {
        base.Start();
        (float liveTime, int count) = (Params[1], (int)Params[2]);
        for (int i = 0; i < count; i++)
        {
            var tank = m_Player.ChangePlayerSkillPet(GameConstVal.WPlayerSkillTank, liveTime);
            tank.GetInChildren<PlayerSkillTankGun>()?.Init(null);
            // The pet count is read again for each tank, after that tank is made: a count of 3
            // gives it place 2. Keep this order.
            tank.GetInChildren<PlayerSkillTankPursueState>()?.SetLockTsf(m_Player.GetFightPetMgr().GetPlayerSkillPetCount() - 1);
            Create(EffectConfig.PlayerSkillTankStart).Position = tank.Position.WithZ(0);
        }
    }
}
