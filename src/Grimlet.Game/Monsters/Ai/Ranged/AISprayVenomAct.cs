namespace Grimlet.Game;

/// <summary>Spits a fan of venom.</summary>
public sealed class AISprayVenomAct : SprayAct
{
    /// <summary>The spray at the mouth, which removes itself.</summary>
    [Tunable] public Template? FireEffect;

    protected override void Fire()
    {
        FireFan(BulletPrefab, FirePoint);
        if (FireEffect is not null)
            Arena.Spawn(FireEffect, FirePoint.Position).Rotation = FirePoint.Rotation;
    }
}
