namespace Grimlet.Game;

/// <summary>One short-lived lick of the flame gun. The gun shows the flame; this is only where it hurts.</summary>
public sealed class FireGunBullet : BaseBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        InitBulletPose(damage, firePoint, dtAngleZ, offset);
        Node.Destroy(m_LiveTime);
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Simple(GetDamage(monster), Node);
        AttachFlameEffect(monster);
    }
}
