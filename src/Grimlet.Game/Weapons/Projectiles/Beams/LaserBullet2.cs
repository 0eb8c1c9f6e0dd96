/*
 * Init does the whole shot in one call: it poses the beam, casts ahead, stretches to what it met
 * and deals the damage through Hit, which a subclass can replace.
 */
namespace Grimlet.Game;

/// <summary>A beam that ends at the first monster or wall and deals its damage as it appears.</summary>
public class LaserBullet2 : FlashBullet
{
    private const float IntoWall = 0.2f;

    /// <summary>
    /// Init has already dealt the damage, so a contact must not strike again.
    /// </summary>
    protected override bool IgnoresContacts => true;

    protected override float SeenFor => 0f;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        InitBulletPose(damage, firePoint, dtAngleZ, offset);
        if (!Cast(GameConstVal.LasserMask, out var hit))
        {
            StretchTo(m_Length);
            return;
        }

        PlayHitClip();
        if (MonsterOf(hit.Collider) is { } monster)
        {
            StretchTo(DistanceTo(monster));
            Hit(monster, monster.Node.Position.WithZ(firePoint.Position.Z));
            return;
        }

        // The beam runs a little into the wall: a hit at 3 units gives a length of 3.2.
        StretchTo(hit.Distance + IntoWall);
        OnHittedWall(hit.Point.WithZ(firePoint.Position.Z));
    }

    protected static void ShowOn(Monster monster, Node? effect, Vector3 point)
    {
        // Attached first, so that the point set next is where the effect ends up.
        Attach(effect, monster.Node);
        effect?.Position = point;
    }

    protected virtual void Hit(Monster monster, Vector3 point)
    {
        ShowOn(monster, GetHittedEnemyEffect(), point);
        monster.OnHit_Vec(GetDamage(monster), Node);
    }
}
