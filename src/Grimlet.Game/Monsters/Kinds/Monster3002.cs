namespace Grimlet.Game;

/// <summary>Rubble, the boss that carries a boulder to throw.</summary>
public sealed class Monster3002 : SkillMonster
{
    /// <summary>The boulder.</summary>
    [Tunable] public Template StoneBullet = null!;

    /// <summary>Where it is held.</summary>
    [Tunable] public Node m_BulletPoint = null!;

    private StoneBullet? m_StoneBullet;

    public override void Init(Node player, Wave wave, MonsterItem monsterItem)
    {
        base.Init(player, wave, monsterItem);
        if (Node.Get<AIBossShow3001>() is { } show)
            show.SetShowCall(InstanceStoneBullet);
        else
            InstanceStoneBullet();
    }

    public void InstanceStoneBullet() => m_StoneBullet ??= StoneBullet.Instantiate(m_BulletPoint).Require<StoneBullet>();

    /// <summary>Throws the boulder, if it holds one.</summary>
    public void ThrowStoneBullet(Vector3 lockPos)
    {
        m_StoneBullet?.Run(lockPos);
        m_StoneBullet = null;
    }

    public override void EndSpAct(AITriggerSkill aiTriggerSkill)
    {
        InstanceStoneBullet();
        EndNormalAct(aiTriggerSkill);
    }
}
