/*
 * Burns a fuse while it lives and spawns a blast shortly after its death. Die hides the model at
 * once but keeps the node for BodyTime, while a random delay runs. Init shows the model again for
 * the next life.
 */
namespace Grimlet.Game;

/// <summary>The Boomer, which bursts a moment after it is killed.</summary>
public sealed class Monster2014 : SkillMonster
{
    private const float LongestFuse = 0.3f;
    private const float BodyTime = 1f;

    /// <summary>The blast.</summary>
    [Tunable] public Template m_ExplodeBullet = null!;

    /// <summary>Its burning fuse.</summary>
    [Tunable] public Particles? CtlParticle;

    [Bind("Enemy2014")] private Node m_RoleNode = null!;

    public override void Init(Node player, Wave wave, MonsterItem monsterItem)
    {
        m_RoleNode.Active = true;
        base.Init(player, wave, monsterItem);
        CtlParticle?.Play();
    }

    public override void RecycleSelf()
    {
        base.RecycleSelf();
        CtlParticle?.Stop(clear: true);
    }

    protected override void Die(bool ingnoreEffect, bool hitByCarrier)
    {
        base.Die(ingnoreEffect, hitByCarrier);
        m_CurDeadTime = BodyTime;
        m_RoleNode.Active = false;
        // The delay is at most 0.3 seconds and the body stays for 1, so the node is still there to
        // give its position when the blast spawns.
        DelayCallBack.On(Node, Rng.Range(0f, LongestFuse), () => Arena.Spawn(m_ExplodeBullet, Node.Position));
    }
}
