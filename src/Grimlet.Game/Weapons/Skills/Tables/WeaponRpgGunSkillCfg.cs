namespace Grimlet.Game;

/// <summary>The skills of the rocket launcher: blasts that burn, and bomblets at the top step.</summary>
public static class WeaponRpgGunSkillCfg
{
    public static readonly IReadOnlyList<float> FireBuffTime = [0f, 1.2f, 1.4f, 2f, 3f, 3f];

    /// <summary>The share of the blast that one tick of burning deals.</summary>
    public const float FireBuffDamageParam = 0.15f;

    public const float FireBuffDamageDtTime = 0.1f;
    public const double SplitBulleDamageMultiple = 0.3f;
    public const float SplitFireBuffDamageParam = 0.3f;
    public const int BulletSplitCount = 3;
    public const float SplitExplodeMinTime = 0.2f;
    public const float SplitExplodeMaxTime = 0.3f;
    public const float SplitMinRadio = 2f;
    public const float SplitMaxRadio = 3f;
}
