namespace Grimlet.Game;

/// <summary>The skills of the explosive crossbow: longer burning, which makes the dying explode at the top step.</summary>
public static class WeaponBoomcrossbowGunSkillCfg
{
    public static readonly IReadOnlyList<float> FireBuffTime = [1.5f, 1.5f, 2f, 2.5f, 3f, 3f];
    public const int NormalFireBuff = 1;
    public const int SuperFireBuff = 2;
    public const float NormalFireBuffDamageParam = 0.5f;
    public const float NormalFireBuffDamageDtTime = 0.1f;
    public const float SuperFireBuffDamageParam = 0.5f;
    public const float SuperFireBuffDamageDtTime = 0.1f;
    public const string ExplodeBullet = "Prefabs/Bullet/RoleBullet/BoomCrossBowExplodeBulle";
    public const string FireBuffExplodeBullet = "Prefabs/Bullet/RoleBullet/BoomCrossBowExplodeByFireBuff";
    public const float FireBuffExplodeBulletRadio = 3f;
}
