namespace Grimlet.Game;

/// <summary>Energy. Grants may pass the cap; the refill counts from the moment it drops under the cap.</summary>
public sealed class EnergyItemStrategy(BaseAttrMgr attributes) : BaseItemStrategy
{
    public override double GetItem(int itemId) => attributes.GetEnergy();

    public override bool AddItem(ItemDTO itemDTO)
    {
        double before = attributes.GetEnergy();
        double after = before + itemDTO.num;
        attributes.SetEnergy(after);
        if (Math.Max(before, after) >= BaseAttrMgr.EnergyLimit)
            attributes.SetLastEnergyTime(NowMills);
        attributes.SaveData();
        Events.Broadcast(MsgIds.EnergyChanged, after);
        return true;
    }
}
