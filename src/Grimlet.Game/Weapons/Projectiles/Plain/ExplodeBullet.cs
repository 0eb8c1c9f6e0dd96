/*
 * Plays its hit sound before the base class sets it up, then hurts each monster passed to
 * OnMonster, which does not end the blast.
 */
namespace Grimlet.Game;

/// <summary>A standing blast that is heard as it appears.</summary>
public sealed class ExplodeBullet : AreaBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        PlayHitClip();
        base.Init(damage, firePoint, dtAngleZ, offset, atkRange);
    }

    protected override void OnMonster(Monster monster)
    {
        monster.OnHit_Vec(GetDamage(monster), Node);
        AddHittedEffect(monster);
    }
}
