namespace Grimlet.Game;

/// <summary>An explosion: it sounds and shows once, and hits every monster that its collider covers until it is removed.</summary>
public abstract class Blast : BaseBullet
{
    protected const float LingerTime = 0.5f;

    private const float UntimedEffectLife = 1f;

    /// <summary>The pooled effect of the explosion.</summary>
    [Tunable] public string ExplodeHitEffect = "";

    /// <summary>The explosion's effect where no pooled one is named.</summary>
    [Tunable] public Template? ExplodeHitGo;

    protected override Node Root => Holder;

    protected override bool IgnoresContacts => false;

    public void SetDamage(double damage) => m_Damage = damage;

    /// <summary>Sets the damage and explodes.</summary>
    public void AddExplodeEffect(double damage)
    {
        SetDamage(damage);
        AddExplodeEffectImp();
    }

    /// <summary>Explodes, unless it has already.</summary>
    public void AddExplodeEffectImp()
    {
        if (m_IsInDelayDestroy)
            return;

        m_IsInDelayDestroy = true;
        PlayHitClip();
        if (GetExplodHitEffect() is { } effect)
            PlaceEffect(effect);
        OnExploded();
    }

    protected virtual void PlaceEffect(Node effect) => effect.Position = Node.Position;

    protected virtual void OnExploded() => Root.Destroy(LingerTime);

    protected override void OnWall() => AddExplodeEffectImp();

    protected override void OnMonster(Monster monster)
    {
        Hurt(monster);
        AddHittedEnemyEffect(monster);
        AddExplodeEffectImp();
    }

    protected virtual void Hurt(Monster monster) => monster.OnHit_Pos(GetDamage(monster), Node, ingnoreEffect: true);

    protected virtual Node? GetExplodHitEffect()
    {
        if (EffectConfig.EffectPath.ContainsKey(ExplodeHitEffect))
            return EffectCache.GetEffect(ExplodeHitEffect)?.Node;

        var effect = ExplodeHitGo?.Instantiate(BulletNode);
        if (effect?.Get<DelayDestroy>() is null)
            effect?.Destroy(UntimedEffectLife);
        return effect;
    }
}
