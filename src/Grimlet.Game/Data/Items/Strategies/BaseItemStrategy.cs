namespace Grimlet.Game;

/// <summary>Knows where the player's amount of one kind of item lives and how it changes.</summary>
public abstract class BaseItemStrategy
{
    public abstract double GetItem(int itemId);

    /// <summary>Adds the record's amount, which is negative when it comes from <see cref="ReduceItem"/>.</summary>
    public abstract bool AddItem(ItemDTO itemDTO);

    public virtual bool ReduceItem(ItemDTO itemDTO)
    {
        if (!CanReduce(itemDTO))
            return false;

        itemDTO.num = -itemDTO.num;
        return AddItem(itemDTO);
    }

    public bool CanReduce(ItemDTO itemDTO) => itemDTO.num >= 0 && GetItem(itemDTO.itemId) >= itemDTO.num;
}
