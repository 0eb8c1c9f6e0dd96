namespace Grimlet.Game;

/// <summary>A monster that splits when it is killed.</summary>
public abstract class FissionMonster : SkillMonster
{
    /// <summary>Children stand a little apart, so that the physics knows which way to part them.</summary>
    private const float Spread = 0.35f;

    /// <summary>The kind of its children.</summary>
    [Tunable] public int m_FissionMonsterId;

    /// <summary>How many there are.</summary>
    [Tunable] public int m_FissionCount;

    public override void InitForCache(Node player, Wave? wave, MonsterItem monsterItem)
    {
        base.InitForCache(player, wave, monsterItem);
        CacheDeadthEffect(1);
    }

    protected override void Die(bool ingnoreEffect, bool hitByCarrier)
    {
        // The children join the wave before their parent leaves it, or it would end in between.
        for (int i = 0; i < m_FissionCount; i++)
        {
            var offset = Maths.Direction(360f * i / m_FissionCount) * Spread;
            m_Wave?.CreateFassionMonster(m_FissionMonsterId, (Node.Position.XY() + offset).WithZ());
        }

        base.Die(ingnoreEffect, hitByCarrier);
    }
}
