namespace Grimlet.Game;

/// <summary>A bag that a fight buff drops. It lies until the fight ends, and is taken quietly.</summary>
public abstract class BagProp : TouchProp
{
    protected abstract BuffType DroppedBy { get; }

    protected override bool CanTake(Player hero) => hero.GetBuffMgr().GetBuff(DroppedBy) is BagDropBuff;

    protected override void Announce() => ShowName(false);
}
