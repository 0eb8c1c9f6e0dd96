namespace Grimlet.Game;

/// <summary>The cut of a blink strike.</summary>
public sealed class SalvationSkill1Bullet : AreaBullet
{
    protected override void OnMonster(Monster monster)
    {
        monster.OnHit_Pos(GetDamage(monster), Node);
        AddHittedEnemyEffect(monster);
    }
}
