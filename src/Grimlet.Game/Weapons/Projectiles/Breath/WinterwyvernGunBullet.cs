namespace Grimlet.Game;

/// <summary>One strip of the wyvern's breath. The gun shows the breath; this is only where it hurts.</summary>
public sealed class WinterwyvernGunBullet : FlashBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        InitBulletPose(damage, firePoint, dtAngleZ, offset);
        ReachWall(firePoint);
    }
}
