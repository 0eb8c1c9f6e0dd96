namespace Grimlet.Game;

/// <summary>A shotgun pellet. It pierces, and with <c>Param1</c> above 0 hits harder close to the hero.</summary>
public sealed class NewShotBullet : StraightBullet
{
    private bool IsCloseToHero => Global.gApp.CurScene.GetMainPlayer() is { } hero
        && Vector2.DistanceSquared(hero.Position.XY(), Node.Position.XY()) < WeaponShotGunSkillCfg.IncDamageSqrDis;

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Vec(CalcDamage(monster), Node);
        AddHittedEffect(monster);
    }

    private double CalcDamage(Monster monster) =>
        GetDamage(monster) * (Param1 > 0 && IsCloseToHero ? 1 + WeaponShotGunSkillCfg.InCreaseDamageParam : 1);
}
