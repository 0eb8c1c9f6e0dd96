namespace Grimlet.Game;

/// <summary>A burst of snow that freezes every monster entering it.</summary>
public sealed class SnowBallExplodeBullet : AreaBullet
{
    /// <summary>Seconds of the freeze.</summary>
    [Tunable] public float BuffTime = 1f;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f) =>
        base.Init(damage * DamageCoefficient, firePoint, dtAngleZ, offset, atkRange);

    protected override void OnMonster(Monster monster)
    {
        Strike(monster);
        monster.AddBuff(AiBuffType.FrozenA, BuffTime, -1);
    }
}
