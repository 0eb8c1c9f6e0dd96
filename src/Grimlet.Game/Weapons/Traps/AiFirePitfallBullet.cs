namespace Grimlet.Game;

/// <summary>A fire pit that always burns.</summary>
public sealed class AiFirePitfallBullet() : PulsingPitfall(EffectConfig.JiGuan_huoyan_1)
{
    protected override string ItemName => GameConstVal.WOfficeBonfire;

    protected override WeaponBulletId? LastingId => WeaponBulletId.Office_bonfire;
}
