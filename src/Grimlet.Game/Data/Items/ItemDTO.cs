namespace Grimlet.Game;

/// <summary>An amount of one item: a grant, a cost, or a count kept in a save record.</summary>
public class ItemDTO
{
    public int itemId;

    /// <summary>Positive for grants and for costs alike; a capped grant sets it to 0.</summary>
    public double num;

    /// <summary>The reason, from <see cref="BehaviorTypeConstVal"/>.</summary>
    public int type;

    /// <summary>Whether the grant or payment went through.</summary>
    public bool result = true;

    // For the caller's own later use.
    public double param1;
    public double param2;
    public double param3;

    // Context for the reports.
    public string? paramStr1;
    public string? paramStr2;
    public string? paramStr3;

    /// <summary>The amount held after the change.</summary>
    public double after;

    public ItemDTO()
    {
    }

    public ItemDTO(int itemId, double num, int type)
    {
        this.itemId = itemId;
        this.num = num;
        this.type = type;
    }
}
