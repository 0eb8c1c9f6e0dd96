namespace Grimlet.Game;

/// <summary>Burning that makes the monster explode if it dies with it.</summary>
public sealed class AiFireBuffC : AiFireBuffA
{
    public void Explode()
    {
        var node = Arena.Spawn(WeaponBoomcrossbowGunSkillCfg.FireBuffExplodeBullet, m_Monster.Node.Position);
        if (node.GetInChildren<BoomCrossBowExplodeByBuff>(includeInactive: true) is not { } explosion)
            return;

        explosion.SetBulletId(WeaponBulletId.weapon_boomcrossbow_s);
        explosion.Init(m_Val, m_Monster.Node, 0f, 0f, 0f);
        explosion.AddExplodeEffect(m_Val);
    }
}
