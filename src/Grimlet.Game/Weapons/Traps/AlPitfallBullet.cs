namespace Grimlet.Game;

/// <summary>A plain hazard, such as a coil of barbed wire: a fixed scratch and a push for every monster, flying or not.</summary>
public sealed class AlPitfallBullet : BaseBullet
{
    /// <summary>The damage of one touch.</summary>
    [Tunable] private float m_MonsterDamage = 1f;

    protected override void OnUpdate()
    {
        if (AgeTo(m_LiveTime))
            Node.Destroy();
    }

    protected override void OnMonster(Monster monster) => monster.OnHit_Pos(m_MonsterDamage, Node);
}
