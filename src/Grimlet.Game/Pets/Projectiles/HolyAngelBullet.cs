namespace Grimlet.Game;

/// <summary>A beam of the angel, cut short by the first wall.</summary>
public sealed class HolyAngelBullet : FlashBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        Launch(damage, firePoint, dtAngleZ, offset);
        StretchTo(ReachWall(firePoint));
    }
}
