namespace Grimlet.Game;

/// <summary>The fire that a monster drops while the fire crossbow's strong burning is on it.</summary>
public sealed class FireCrossbowBullet_Vestigtal : PulsingArea
{
    protected override float PresentTime => WeaponFirecrossbowGunSkillCfg.FireBuffBFireBulletDamageDtTime;

    protected override float NominalLife => WeaponFirecrossbowGunSkillCfg.FireBuffBFireBulletLiveTime;

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Simple(m_Damage, Node);
        AttachFlameEffect(monster);
    }
}
