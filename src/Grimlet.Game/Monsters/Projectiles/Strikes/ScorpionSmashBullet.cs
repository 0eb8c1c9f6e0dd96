namespace Grimlet.Game;

/// <summary>The claws at the end of a lunge, which throw the hero along their x axis.</summary>
public sealed class ScorpionSmashBullet : HostileBullet
{
    protected override void OnHeroHurt(Player hero, Node damageRange)
    {
        PlayHitClip();
        hero.StartBackActOnVec(Node);
    }
}
