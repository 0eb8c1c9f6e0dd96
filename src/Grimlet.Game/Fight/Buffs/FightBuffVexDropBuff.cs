namespace Grimlet.Game;

/// <summary>Drops bags of the premium currency.</summary>
public sealed class FightBuffVexDropBuff : BagDropBuff
{
    protected override string BagName => nameof(GameProp.VexBagProp);
}
