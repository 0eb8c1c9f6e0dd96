namespace Grimlet.Game;

/// <summary>A puddle of venom, tagged "MonsterBullet".</summary>
public sealed class VenomBullet : GroundArea
{
    /// <summary>Shown on a hero who steps in; it removes itself.</summary>
    [Tunable] public Template? m_DamageEffect;

    protected override string EffectName => EffectConfig.Death2001;

    protected override void TouchHero(Player hero, Node damageRange) => m_DamageEffect?.Instantiate(damageRange);
}
