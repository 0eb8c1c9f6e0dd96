namespace Grimlet.Game;

/// <summary>A piercing bolt that slows, and leaves no mark on walls.</summary>
public class IceCrossBowBullet : StraightBullet
{
    /// <summary>Seconds of the slow.</summary>
    [Tunable] public float EffectTime = 1f;

    /// <summary>Added to a hit monster's speed factor.</summary>
    [Tunable] public float ReduceSpeed = -0.5f;

    protected override void OnWall()
    {
        PlayHitClip();
        Recycle();
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Vec(GetDamage(monster), Node);
        AddBuff(monster);
        AddHittedEnemyEffect(monster);
    }

    protected virtual void AddBuff(Monster monster) => monster.AddBuff(AiBuffType.MoveSpeed, EffectTime, ReduceSpeed);
}
