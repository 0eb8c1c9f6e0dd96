namespace Grimlet.Game;

/// <summary>A straight bullet with an effect of its own, which shields do not stop.</summary>
public sealed class AK48Bullet : StraightBullet
{
    private const float HitEffectLife = 0.5f;

    /// <summary>Shown where it ends.</summary>
    [Tunable] public Template? HitEffect;

    protected override void OnWall() => EndAt(Node.Position);

    protected override void OnMonster(Monster monster)
    {
        monster.OnHit_Vec(GetDamage(monster), Node);
        EndAt(monster.Node.Position);
    }

    protected override void OnShield(Collider shield)
    {
    }

    private void EndAt(Vector3 point)
    {
        PlayHitClip();
        HitEffect?.Instantiate(BulletNode, effect => effect.LocalPosition = point).Destroy(HitEffectLife);
        Recycle();
    }
}
