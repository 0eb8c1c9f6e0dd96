/*
 * BulletCacheMgr uses these names as keys. CreateBullet looks a name up in BulletPath, makes the
 * projectile from the path found and hands it the name, and the pool keeps one queue for each
 * name. A new pooled projectile therefore needs both a constant and a BulletPath entry, since the
 * indexer throws on a missing key.
 */
namespace Grimlet.Game;

/// <summary>The names of the pooled projectiles and the template of each, and three templates that are made afresh.</summary>
public static class BulletConfig
{
    /// <summary>
    /// Each pooled name is also the last part of its template path: this one becomes
    /// Prefabs/Bullet/RoleBullet/bullet_camp_explode. Changing the text changes the path too, so
    /// the template must be renamed with it.
    /// </summary>
    public const string BulletCampExplode = "bullet_camp_explode";
    public const string Bullet_Extern = "bullet_extern";
    /// <summary>
    /// The dictionary compares keys by exact case, so the capitals in this value matter.
    /// </summary>
    public const string Bullet_RobotSkill02 = "bullet_RobotSkill02";
    /// <summary>
    /// The one pooled name whose template lies under AlBullets; the other entries of BulletPath use
    /// RoleBullets.
    /// </summary>
    public const string Bullet_FlameThrower = "bullet_flamethrower";
    public const string Bullet_Firegun_s_vestigital = "bullet_firegun_s_vestigital";
    public const string Bullet_FireCrossbow_s_vestigital = "bullet_firecrossbow_s_vestigital";
    /// <summary>
    /// BubbleEffectNode asks the pool for this one when a burst leaves a puddle.
    /// </summary>
    public const string Bubble_Explode_Water = "bubble_explode_water";
    public const string Bullet_UWA = "bullet_uwa";
    public const string Bullet_Ak47 = "bullet_ak47";
    public const string Bullet_Ak47_S = "bullet_ak47_s";
    public const string Bullet_Mg = "bullet_mg";
    public const string Bullet_Mg_S = "bullet_mg_s";
    public const string Bullet_Scatter = "bullet_scatter";
    public const string Bullet_Scatter_S = "bullet_scatter_s";
    public const string Bullet_Tornado = "bullet_tornado";
    public const string Bullet_Tornado_S = "bullet_tornado_s";
    public const string Bullet_Dog = "bullet_dog";
    /// <summary>
    /// The value reads bullet_bubble, unlike the constant's own spelling, and the value is what
    /// forms the key and the path.
    /// </summary>
    public const string Bullet_Dubble = "bullet_bubble";
    public const string Bullet_BattleFortress02 = "bullet_BattleFortress02";
    public const string Bullet_Rpg_Split = "bullet_rpg_split";
    public const string Bullet_Awp_Normal_Super = "bullet_awp_normal_super";
    public const string Bullet_Awp_Superl_Super = "bullet_awp_superl_super";
    public const string Bullet_Ak47_Super = "bullet_ak47_super";
    public const string Bullet_Ak47_s_Super = "bullet_ak47_s_super";
    public const string Bullet_Snowball = "bullet_snowball";
    public const string Bullet_Thunderload_Normal = "bullet_thunderload_normal";

    /// <summary>
    /// From here on the constants hold whole paths, not pool names. They have no BulletPath entry,
    /// so passing one to GetBullet fails with KeyNotFoundException as soon as no parked projectile
    /// is found.
    /// </summary>
    public const string Bullet_OilDrum = AlBullets + "bullet_oilDrum";
    public const string NinJaSkill3Bullet = RoleBullets + "NinJa_boomerange";
    public const string LasserXExplode = RoleBullets + "LasserXExplode";

    /// <summary>
    /// Being compile-time constants, the two prefixes can be used above their declaration and in
    /// BulletPath without any concern for initialisation order.
    /// </summary>
    private const string RoleBullets = "Prefabs/Bullet/RoleBullet/";
    private const string AlBullets = "Prefabs/Bullet/AlBullet/";

    /// <summary>The template path of each pooled name.</summary>
    public static readonly IReadOnlyDictionary<string, string> BulletPath = new Dictionary<string, string>
    {
        [BulletCampExplode] = RoleBullets + BulletCampExplode,
        [Bullet_Extern] = RoleBullets + Bullet_Extern,
        [Bullet_RobotSkill02] = RoleBullets + Bullet_RobotSkill02,
        [Bullet_FlameThrower] = AlBullets + Bullet_FlameThrower,
        [Bullet_Firegun_s_vestigital] = RoleBullets + Bullet_Firegun_s_vestigital,
        [Bullet_FireCrossbow_s_vestigital] = RoleBullets + Bullet_FireCrossbow_s_vestigital,
        [Bubble_Explode_Water] = RoleBullets + Bubble_Explode_Water,
        [Bullet_UWA] = RoleBullets + Bullet_UWA,
        [Bullet_Ak47] = RoleBullets + Bullet_Ak47,
        [Bullet_Ak47_S] = RoleBullets + Bullet_Ak47_S,
        [Bullet_Mg] = RoleBullets + Bullet_Mg,
        [Bullet_Mg_S] = RoleBullets + Bullet_Mg_S,
        [Bullet_Scatter] = RoleBullets + Bullet_Scatter,
        [Bullet_Scatter_S] = RoleBullets + Bullet_Scatter_S,
        [Bullet_Tornado] = RoleBullets + Bullet_Tornado,
        [Bullet_Tornado_S] = RoleBullets + Bullet_Tornado_S,
        [Bullet_Dog] = RoleBullets + Bullet_Dog,
        [Bullet_Dubble] = RoleBullets + Bullet_Dubble,
        [Bullet_BattleFortress02] = RoleBullets + Bullet_BattleFortress02,
        [Bullet_Rpg_Split] = RoleBullets + Bullet_Rpg_Split,
        [Bullet_Awp_Normal_Super] = RoleBullets + Bullet_Awp_Normal_Super,
        [Bullet_Awp_Superl_Super] = RoleBullets + Bullet_Awp_Superl_Super,
        [Bullet_Ak47_Super] = RoleBullets + Bullet_Ak47_Super,
        [Bullet_Ak47_s_Super] = RoleBullets + Bullet_Ak47_s_Super,
        [Bullet_Snowball] = RoleBullets + Bullet_Snowball,
        [Bullet_Thunderload_Normal] = RoleBullets + Bullet_Thunderload_Normal,
    };
}
