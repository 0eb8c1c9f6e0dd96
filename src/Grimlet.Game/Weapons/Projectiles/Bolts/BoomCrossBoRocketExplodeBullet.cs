namespace Grimlet.Game;

/// <summary>The burning blast of an explosive bolt.</summary>
public sealed class BoomCrossBoRocketExplodeBullet : Blast
{
    protected override void Hurt(Monster monster) => BoomBurn.Hit(monster, this);
}
