namespace Grimlet.Game;

/// <summary>Drops bags of the premium currency.</summary>
public sealed class FightBuffVexDropBuff : BagDropBuff
{
    /// <summary>How many of them have paid.</summary>
    public int TakenCount { get; set; }

    protected override string BagName => nameof(GameProp.VexBagProp);
}
