namespace Grimlet.Game;

/// <summary>The ninja's blade, which flies the way that figures face and which only a shield stops.</summary>
public sealed class NinJaBoomerangeBullet : StraightBullet
{
    protected override Vector3 Heading => Node.AxisY;

    protected override bool StopsAtWalls => false;

    protected override void OnWall()
    {
        PlayHitClip();
        AddHittedWallEffect();
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Pos(GetDamage(monster), Node);
        AddHittedEffect(monster);
    }
}
