namespace Grimlet.Game;

/// <summary>A bag of the premium currency, granted once: when it is taken, or at the win.</summary>
public sealed class VexBagProp : BagProp
{
    private const int TipName = 10967;
    private const int Amount = 2;

    private bool m_IsGranted;

    protected override BuffType DroppedBy => BuffType.fightBuff_vexDrop;

    public override void AddRes(Player hero)
    {
        if (m_IsGranted)
            return;

        m_IsGranted = true;
        Inventory.AddItem(new ItemDTO(SpecialItemIdConstVal.VEX, Amount, BehaviorTypeConstVal.VEXBAGPROP));
        if (hero.GetBuffMgr().GetBuff(DroppedBy) is FightBuffVexDropBuff buff)
            buff.TakenCount++;
    }

    protected override void OnCreate() => AdapterName(TipName);
}
