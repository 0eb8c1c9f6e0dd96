namespace Grimlet.Game;

public partial class BaseBullet
{
    /// <summary>The pooled effect of a hit on a monster.</summary>
    [Tunable] public string HittedEffectName = "";

    /// <summary>The pooled effect of a hit on a wall.</summary>
    [Tunable] public string HittedWallEffectName = "";

    /// <summary>What is seen of it in flight; made once, as its child.</summary>
    [Tunable] public Template? BulletEffect;

    /// <summary>The hit effect where no pooled one is named; it must remove itself.</summary>
    [Tunable] public Template? HittedEnemyEffect;

    /// <summary>The sound of a hit.</summary>
    [Tunable] public Sound? HittedEnemyClip;

    protected Node? m_BulletEffect;
    protected Particles? m_BulletEffectParticleSystem;

    private Trail? m_Trail;

    protected static EffectCacheMgr EffectCache => Global.gApp.gGameCtrl.EffectCache;

    /// <summary>Where it is seen, which may be above where it is on the ground.</summary>
    protected Vector3 SeenAt => (m_BulletEffect.OrNull() ?? Node).Position;

    /// <summary>Shows the flight effect: at the fire point's height when it floats, else on the ground.</summary>
    public void InitBulletEffect(Node firePoint, bool theFloat)
    {
        if (BulletEffect is null)
            return;

        if (!m_BulletEffect.IsAlive())
        {
            m_BulletEffect = BulletEffect.Instantiate(Node);
            m_BulletEffectParticleSystem = m_BulletEffect.Search(GameConstVal.ParticleName)?.Get<Particles>();
            m_Trail = m_BulletEffect.GetInChildren<Trail>();
        }

        m_BulletEffect.Position = Node.Position.WithZ(theFloat ? firePoint.Position.Z : 0f);
        m_BulletEffect.Active = true;
        m_BulletEffectParticleSystem?.Play();
        m_Trail?.Clear();
    }

    public void AddHittedWallEffect() => OnHittedWall(SeenAt);

    /// <summary>Shows the wall effect at a point, unless too many of it are showing.</summary>
    public void OnHittedWall(Vector3 point) => GetHittedWallEnemyEffect(EffectConfig.HittedEffectLimitCount, true)?.Position = point;

    public void AddHittedEffect(Monster? monster, bool forceToEmeny = false, bool forceToBullet = false)
    {
        if (!forceToBullet && monster?.CheckCanAddHittedEffect() == false && !ForceAddHitEffect)
            return;

        bool atBullet = forceToBullet || m_BulletEffect.IsAlive() && !forceToEmeny;
        GetHittedEnemyEffect()?.Position = atBullet ? SeenAt : (monster?.GetBodyNode() ?? Node).Position;
    }

    public virtual Node? GetHittedEnemyEffect() => EffectConfig.EffectPath.ContainsKey(HittedEffectName)
        ? EffectCache.GetEffect(HittedEffectName)?.Node
        : HittedEnemyEffect?.Instantiate(BulletNode);

    public virtual Node? GetHittedWallEnemyEffect(int limitCount, bool limtReturnNull) =>
        EffectConfig.EffectPath.ContainsKey(HittedWallEffectName)
            ? EffectCache.GetEffect(HittedWallEffectName, limitCount, limtReturnNull)?.Node
            : HittedEnemyEffect?.Instantiate(BulletNode);

    /// <summary>Lets an effect, if there is one, ride on a node at its own size.</summary>
    protected static void Attach(Node? effect, Node carrier)
    {
        effect?.SetParent(carrier, keepWorldPose: true);
        effect?.Position = carrier.Position;
    }

    protected void PlayHitClip() => Global.gApp.gAudioSource.PlayOneShot(HittedEnemyClip);

    /// <summary>Puts the hit effect on a monster's body, unless it has just shown one.</summary>
    protected void AddHittedEnemyEffect(Monster monster)
    {
        if (monster.CheckCanAddHittedEffect())
            Attach(GetHittedEnemyEffect(), monster.GetBodyNode());
    }

    /// <summary>Puts the hit effect at a monster's feet, unless it has just shown one or is alight already.</summary>
    protected void AttachFlameEffect(Monster monster)
    {
        if (monster.CheckCanAddHittedEffect() && !monster.CheckHasFireBuff())
            Attach(GetHittedEnemyEffect(), monster.Node);
    }

    protected void SparkOn(Collider shield) => shield.Node.GetInParents<AIShieldEvent>()?.AddHittedEffect(Node.Position);

    /// <summary>The common hit: its sound, damage with a push along its heading, and the hit effect.</summary>
    protected void Strike(Monster monster, bool effectOnBody = false)
    {
        PlayHitClip();
        monster.OnHit_Vec(GetDamage(monster), Node);
        AddHittedEffect(monster, effectOnBody);
    }
}
