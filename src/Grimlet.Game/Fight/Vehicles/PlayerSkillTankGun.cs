namespace Grimlet.Game;

/// <summary>The turret of a support tank, which grows with the player's strongest weapon.</summary>
public sealed class PlayerSkillTankGun : VehicleTurretGun
{
    protected override double CalcDamage()
    {
        var skills = FightScene.Current.GetMainPlayerComp().GetPlayerSkillMgr();
        float factor = skills.GetPlayerSkillParam(GameConstVal.PlayerSkillTank)?[0] ?? 0;
        return (Weapons.GetMaxFightConfigAtk()?.skillTank ?? 0) * factor;
    }
}
