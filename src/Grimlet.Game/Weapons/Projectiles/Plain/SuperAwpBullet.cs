namespace Grimlet.Game;

/// <summary>The sniper rifle's heavy shot; <c>Param1</c> is its chance in percent to kill a common monster outright.</summary>
public sealed class SuperAwpBullet : NormalBullet
{
    private const double Overkill = 1.2;

    protected override void Hit(Monster monster)
    {
        PlayHitClip();
        bool executes = Param1 > 0 && monster.GetIsNormalMonster() && Param1 > Rng.Range(0, 101);
        if (executes)
            monster.AddZhanShaEffect();
        monster.OnHit_Vec(executes ? monster.GetMaxHp() * Overkill : GetDamage(monster), Node);
        AddHittedEffect(monster);
    }
}
