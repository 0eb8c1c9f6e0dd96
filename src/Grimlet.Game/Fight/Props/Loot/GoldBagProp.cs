namespace Grimlet.Game;

/// <summary>A bag of gold, only for show: the result's bonus grew when it dropped.</summary>
public sealed class GoldBagProp : BagProp
{
    private const int TipName = 10966;

    protected override BuffType DroppedBy => BuffType.fightBuff_goldDrop;

    protected override void OnCreate() => AdapterName(TipName);
}
