namespace Grimlet.Game;

/// <summary>Drops gold bags. Each one dropped adds the third value's share to the gold of the result.</summary>
public sealed class FightBuffGoldDropBuff : BagDropBuff
{
    protected override string BagName => nameof(GameProp.GoldBagProp);

    protected override void OnCountChanged() => FightResultManager.instance.GoldDropBuffAddition = DropCount() * m_Val3;
}
