namespace Grimlet.Game;

/// <summary>A mine that lures the walking monsters within its collider, and explodes when its time is up.</summary>
public sealed class CharmMineBullet : BaseMine
{
    protected override Vector3 Heading => Vector3.Zero;

    protected override void OnLifeOver() => OnHitted();

    protected override void OnMonster(Monster monster)
    {
        if (!IsFlying(monster))
            monster.SetCharmMinePauseGo(Node);
    }
}
