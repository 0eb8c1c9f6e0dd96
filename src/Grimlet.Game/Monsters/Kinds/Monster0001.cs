/*
 * Sets off down the road anew in each Init and leaves the movement itself to RunnerMonster. Init
 * also puts back what an earlier life changed: the hidden node, the layer and the particles. Die
 * shows the effect first, then runs the base death, and last sets how long the body stays, so that
 * what hangs on it can finish.
 */
namespace Grimlet.Game;

/// <summary>The Stampeder and the Kegback, which run at the hero's vehicle.</summary>
public sealed class Monster0001 : RunnerMonster
{
    private const float DyingSpeedShare = 0.8f;
    private const int CachedDeathEffects = 5;

    /// <summary>Hidden at its death.</summary>
    [Tunable] public Node? m_DeadHideNode;

    /// <summary>A projectile that it lets off at its death.</summary>
    [Tunable] public Template? m_DeadBullet;

    /// <summary>Seconds by which that makes its body stay longer.</summary>
    [Tunable] public float m_AppendDeadTime;

    /// <summary>Plays while it is on the field.</summary>
    [Tunable] public Particles? CtlParticle;

    public override void InitForCache(Node player, Wave? wave, MonsterItem monsterItem)
    {
        base.InitForCache(player, wave, monsterItem);
        CacheDeadthEffect(CachedDeathEffects);
    }

    public override void Init(Node player, Wave wave, MonsterItem monsterItem)
    {
        base.Init(player, wave, monsterItem);
        m_DeadHideNode?.Active = true;
        Node.Layer = GameConstVal.MonsterLayer;
        // On a normal handle pass the body stops where it dies; otherwise it slides on at four
        // fifths of its speed, so 5 becomes 4.
        RunDownTheRoad(m_MonsterSpeed, Global.gApp.CurScene.IsNormalHandlePass() ? 0f : DyingSpeedShare * m_MonsterSpeed);
        CtlParticle?.Play();
    }

    public override void OnBecameVisible()
    {
        base.OnBecameVisible();
        SetIsTrigger(true);
    }

    public override void RecycleSelf()
    {
        base.RecycleSelf();
        CtlParticle?.Stop(clear: true);
    }

    protected override void CheckLayerChanged()
    {
    }

    protected override void Die(bool ingnoreEffect, bool hitByCarrier)
    {
        var effect = ingnoreEffect ? null : ShowDeathEffect(hitByCarrier);
        // The effect was shown or skipped above, where its node could be kept for use below, so
        // the base is told to show none.
        base.Die(ingnoreEffect: true, hitByCarrier);
        m_DeadHideNode?.Active = false;
        if (effect is not null && HasOwnDeathEffect)
        {
            effect.Node.SetParent(Node, keepWorldPose: true);
            // The effect is now a child of the body, which must last at least as long: 2 seconds
            // of effect against an m_DeadTime of 1 give 2.
            m_CurDeadTime = Math.Max(effect.GetLiveTime(), m_DeadTime);
        }

        if (m_DeadBullet is null)
            return;

        var bullet = Arena.Spawn(m_DeadBullet, Node.Position);
        bullet.SetParent(Node, keepWorldPose: true);
        m_CurDeadTime = m_DeadTime + m_AppendDeadTime;
        bullet.Require<BaseBullet>().SetLiveTime(m_CurDeadTime);
    }
}
