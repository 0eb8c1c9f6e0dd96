/*
 * Init drops the bomblet at a random spot around the blast with its collider off, OnUpdate
 * explodes it when the fuse runs out, and the collider then hurts monsters until the linger time
 * ends and the bomblet is recycled. One clock, m_CurTime, serves both waits, and the inherited
 * m_IsInDelayDestroy tells which is running.
 */
namespace Grimlet.Game;

/// <summary>A pooled bomblet that lands beside a rocket's blast and goes off a moment later.</summary>
public sealed class RpgExplodeNew_Split : Blast
{
    private float m_CurDelayTime;

    protected override Node Root => Node;

    private bool HasExploded => m_IsInDelayDestroy;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        // This comes first because it turns the collider on, which the next line must undo, and
        // clears the exploded state of an earlier use.
        InitImp();
        m_Collider2D?.Enabled = false;
        m_Damage = damage;
        m_CurDelayTime = Rng.Range(WeaponRpgGunSkillCfg.SplitExplodeMinTime, WeaponRpgGunSkillCfg.SplitExplodeMaxTime);
        var direction = Maths.Direction(Rng.Range(0f, 360f)).WithZ();
        Node.Position = firePoint.Position + direction * Rng.Range(WeaponRpgGunSkillCfg.SplitMinRadio, WeaponRpgGunSkillCfg.SplitMaxRadio);
    }

    protected override void OnUpdate()
    {
        if (!AgeTo(HasExploded ? LingerTime : m_CurDelayTime))
            return;

        if (HasExploded)
            Recycle();
        else
            AddExplodeEffectImp();
    }

    protected override void PlaceEffect(Node effect)
    {
        base.PlaceEffect(effect);
        effect.LocalScale = Node.LocalScale;
    }

    protected override void OnExploded()
    {
        // The base method is not called, as it would destroy a node that the pool reuses. The
        // clock restarts so that the linger is counted from the explosion.
        m_CurTime = 0f;
        m_Collider2D?.Enabled = true;
    }

    protected override void Hurt(Monster monster)
    {
        // Only the direct hit is scaled by the multiple; the burning is worked out from the full
        // damage.
        monster.OnHit_Pos(GetDamage(monster) * WeaponRpgGunSkillCfg.SplitBulleDamageMultiple, Node, ingnoreEffect: true);
        double tickDamage = m_Damage * WeaponRpgGunSkillCfg.SplitFireBuffDamageParam;
        monster.AddBuff(AiBuffType.FireBuff, (float)Param1, tickDamage, WeaponRpgGunSkillCfg.FireBuffDamageDtTime);
    }
}
