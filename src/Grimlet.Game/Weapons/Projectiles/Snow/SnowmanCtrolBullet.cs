namespace Grimlet.Game;

/// <summary>Marks a snowman as the hero's; its gun does the fighting.</summary>
public sealed class SnowmanCtrolBullet : BaseBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        m_Damage = damage;
        m_BulletId = WeaponBulletId.weapon_snowman_s;
        Node.Position = firePoint.Position.WithZ(0f);
    }
}
