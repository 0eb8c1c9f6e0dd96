namespace Grimlet.Game;

/// <summary>A saw that runs up and down its slot and cuts each monster that it meets.</summary>
public sealed class AlSawPitfallBullet : MovingPitfall
{
    protected override string ItemName => GameConstVal.WOfficeSaw;

    protected override WeaponBulletId? LastingId => WeaponBulletId.Office_saw;
}
