/*
 * Replaces the base update with FireArc, and plays the shot only when that returns true.
 */
namespace Grimlet.Game;

/// <summary>A soldier's lightning gun.</summary>
public sealed class CampSoldierElecgunGun() : CampSoldierGun(GameConstVal.WS_Soldier06)
{
    protected override void OnUpdate()
    {
        if (FireArc())
            Audio.PlayOneShot(FireClip);
    }
}
