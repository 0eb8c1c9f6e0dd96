/*
 * Answers the hero's touch with the hit clip and a burst at damageRange.
 */
namespace Grimlet.Game;

/// <summary>Snapping jaws, tagged "MonsterBullet".</summary>
public sealed class WormBiteBullet : HostileBullet
{
    protected override void TouchHero(Player hero, Node damageRange)
    {
        PlayHitClip();
        ShowBurst(damageRange.Position);
    }
}
