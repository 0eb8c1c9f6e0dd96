/*
 * Fires through FireLasting instead of the normal bullet of its base class.
 */
namespace Grimlet.Game;

/// <summary>A soldier's flamethrower.</summary>
public sealed class CampSoldierFireGun() : CampSoldierGun(GameConstVal.WS_Soldier03)
{
    protected override void FireVolley() => FireLasting(takesShotsSize: false);
}
