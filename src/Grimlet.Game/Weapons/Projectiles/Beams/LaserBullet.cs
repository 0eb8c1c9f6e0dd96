namespace Grimlet.Game;

/// <summary>A beam that strikes every monster up to the first wall, and stuns when the gun marked it.</summary>
public sealed class LaserBullet : FlashBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        Launch(damage, firePoint, dtAngleZ, offset);
        StretchTo(ReachWall(firePoint));
    }

    protected override void OnMonster(Monster monster)
    {
        base.OnMonster(monster);
        if (m_HaseWpnSkillBuff)
            monster.AddBuff(AiBuffType.Dizzy, WeaponLaserGunSkillCfg.DizzTime, -1);
    }
}
