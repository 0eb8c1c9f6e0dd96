namespace Grimlet.Game;

/// <summary>A snowball that slows the monster it hits.</summary>
public sealed class SnowBallBullet : StraightBullet
{
    /// <summary>Seconds of the slow.</summary>
    [Tunable] public float BuffTime = 1f;

    /// <summary>Added to the monster's speed factor.</summary>
    [Tunable] public float BuffVal = -0.3f;

    protected override void OnMonster(Monster monster)
    {
        Strike(monster);
        monster.AddBuff(AiBuffType.MoveSpeed, BuffTime, BuffVal);
        Recycle();
    }
}
