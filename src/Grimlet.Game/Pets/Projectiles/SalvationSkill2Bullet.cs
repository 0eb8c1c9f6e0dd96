namespace Grimlet.Game;

/// <summary>A crescent that nothing stops, and that slows every monster on its way.</summary>
public sealed class SalvationSkill2Bullet : StraightBullet
{
    /// <summary>Seconds that a monster is slowed.</summary>
    [Tunable] public float SubSpeedBuffTime = 0.5f;

    /// <summary>The change of its speed, as a share.</summary>
    [Tunable] public float SubSpeedBuffValue = -0.5f;

    public override void OnTriggerEnter(Collider other)
    {
        if (IgnoresContacts || MonsterOf(other) is not { } monster)
            return;

        monster.OnHit_Pos(GetDamage(monster), Node);
        monster.AddBuff(AiBuffType.MoveSpeed, SubSpeedBuffTime, SubSpeedBuffValue);
        AddHittedEnemyEffect(monster);
    }
}
