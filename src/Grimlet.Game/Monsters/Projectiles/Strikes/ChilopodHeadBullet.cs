namespace Grimlet.Game;

/// <summary>A part of a monster that hurts by its tag "MonsterBullet" alone.</summary>
public sealed class ChilopodHeadBullet : HostileBullet
{
    protected override void TouchHero(Player hero, Node damageRange)
    {
    }
}
