namespace Grimlet.Game;

/// <summary>The tornado gun's raised twin, with a damage column of its own.</summary>
public sealed class TornadoGunSuper : TornadoGun
{
    protected override string WeaponName => GameConstVal.WTornadoGunSuper;
}
