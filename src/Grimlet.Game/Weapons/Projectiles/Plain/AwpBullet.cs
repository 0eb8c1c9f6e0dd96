namespace Grimlet.Game;

/// <summary>The sniper rifle's trace, which strikes everything along its length, through walls and shields.</summary>
public sealed class AwpBullet : FlashBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        Launch(damage, firePoint, dtAngleZ, offset);
        StretchTo(m_Length);
    }
}
