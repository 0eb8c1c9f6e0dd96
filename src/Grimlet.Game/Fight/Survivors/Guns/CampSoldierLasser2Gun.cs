namespace Grimlet.Game;

/// <summary>A soldier's laser, whose drawn beam takes the length of each shot.</summary>
public sealed class CampSoldierLasser2Gun() : CampSoldierGun(GameConstVal.WS_Soldier03)
{
    protected override void FireVolley() => FireLasting(takesShotsSize: true);
}
