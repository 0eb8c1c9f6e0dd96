namespace Grimlet.Game;

/// <summary>
/// Chain lightning: it leaps at once across monsters near a struck one, which it spares. From <c>Param2</c> monsters in all,
/// every link deals the share <c>Param3</c> more.
/// </summary>
public sealed class ElecPopBullet : BaseBullet
{
    /// <summary>Seconds of the slow.</summary>
    [Tunable] public float SpeedBuffTime = 1f;

    /// <summary>Added to each linked monster's speed factor.</summary>
    [Tunable] public float SpeedBuffVal = -0.5f;

    /// <summary>The most monsters that it links.</summary>
    [Tunable] public int LinkTimes = 1;

    /// <summary>How far from the struck monster they may stand.</summary>
    [Tunable] public float LinkRange = 4f;

    /// <summary>The factor on the damage before each link.</summary>
    [Tunable] public float Damping = 1f;

    /// <summary>The arc between two monsters.</summary>
    [Tunable] public Template LinkEffect = null!;

    public void SetLinkTimes(int linkTimes) => LinkTimes = linkTimes;

    public void Init(Monster hitMonster, double damage)
    {
        // They are chosen first because a hit may take a monster out of its wave.
        var linked = new List<Monster>(LinkTimes + 1) { hitMonster };
        NearbyMonsters.AddAround(hitMonster.Node.Position, LinkRange, LinkTimes, linked);
        double overload = Param2 > 0 && linked.Count >= Param2 ? 1 + Param3 : 1;

        m_Damage = damage;
        for (int i = 1; i < linked.Count; i++)
        {
            m_Damage *= Damping;
            if (m_Damage > ElecBullet.HarmlessDamage)
                Link(linked[i - 1], linked[i], overload);
        }

        Node.Destroy();
    }

    private void Link(Monster previous, Monster monster, double overload)
    {
        Attach(GetHittedEnemyEffect(), monster.GetBodyNode());
        monster.OnHit_Vec(GetDamage(monster) * overload, Node);
        monster.AddBuff(AiBuffType.MoveSpeed, SpeedBuffTime, SpeedBuffVal);
        Projectile.Make<LinkTools>(LinkEffect).Init(previous, monster);
    }
}
