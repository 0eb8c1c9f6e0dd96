namespace Grimlet.Game;

/// <summary>The explosion of a monster that died primed. It deals nothing itself, but primes the monsters around.</summary>
public sealed class BoomCrossBowExplodeByBuff : Blast
{
    protected override Node Root => Node;

    protected override void OnCreate() => Node.Require<CircleCollider>().Radius = WeaponBoomcrossbowGunSkillCfg.FireBuffExplodeBulletRadio;

    protected override void OnMonster(Monster monster) => BoomBurn.Prime(monster, m_Damage);
}
