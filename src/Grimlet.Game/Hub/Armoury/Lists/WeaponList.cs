namespace Grimlet.Game;

/// <summary>One tab of the weapon screen: a row for each released item of a kind.</summary>
public abstract class WeaponList : Widget
{
    [Bind] private WeaponRow m_Sample = null!;

    public abstract int ItemType { get; }

    [Bind] protected ScrollView Scroll { get; private set; } = null!;

    protected List<WeaponRow> Rows => [.. Pool.Rows];

    private RowPool<WeaponRow> Pool => field ??= new RowPool<WeaponRow>(m_Sample);

    private List<ItemItem> Items => Tables.ItemTypeMapData.GetValueOrDefault(ItemType, []);

    /// <summary>Makes the rows ahead of time, which is most of the work of showing them.</summary>
    public void ReserveRows() => Pool.Reserve(Items.Count);

    /// <param name="listeners">The screen's, so that the list stops listening when the screen goes.</param>
    public virtual void Init(Subscriptions listeners) => listeners.Add(MsgIds.UIFresh, UIFresh);

    public void ShowItems()
    {
        ClearShowList();
        Node.Active = true;
        Pool.Fill(Items.Where(IsReleased), (row, item) => row.Init(item, this));
        OnShown();
    }

    public void DisableItems()
    {
        MarkSeen();
        Node.Active = false;
        ClearShowList();
    }

    /// <summary>Whoever leaves the list has seen what was new on it.</summary>
    public void MarkSeen()
    {
        if (Node.Active)
            Weapons.LookAtAll(ItemType);
    }

    public virtual void UIFresh() => Rows.ForEach(row => row.UIFresh());

    public bool IsHave() => Weapons.OwnedWeapons(ItemType).Any();

    public abstract void Equip(string name);

    /// <summary>The rows have been built: the list may scroll to where the player wants to be.</summary>
    protected virtual void OnShown()
    {
    }

    private static bool IsReleased(ItemItem item) =>
        (item.opencondition is not [FilterTypeConstVal.CAMP, ..] && !Tables.NoShowWeaponSet.Contains(item.id))
        || Weapons.GetWeaponOpenState(item);

    private void ClearShowList()
    {
        Rows.ForEach(row => row.Recycle());
        Pool.Clear();
    }
}
