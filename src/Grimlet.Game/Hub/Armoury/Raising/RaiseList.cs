namespace Grimlet.Game;

/// <summary>The owned weapons of a kind that can be raised to a super form, those that still wait for it first.</summary>
public abstract class RaiseList : Widget
{
    [Bind] private RaiseRow m_Sample = null!;
    [Bind] private Node m_Empty = null!;

    private RowPool<RaiseRow> m_Pool = null!;
    private List<ItemItem> m_SortWeaponList = [];

    protected abstract IEnumerable<ItemItem> Candidates { get; }

    /// <summary>Settles which weapons are listed, and in which order, for as long as the screen stays open.</summary>
    public void Init(Subscriptions listeners)
    {
        m_Pool = new RowPool<RaiseRow>(m_Sample);
        var owned = Candidates.Where(weapon => Weapons.IsOwned(weapon.name));
        m_SortWeaponList = [.. owned.OrderBy(Progress).ThenBy(weapon => weapon.showorder)];
        m_Empty.Active = m_SortWeaponList.Count == 0;
        listeners.Add(MsgIds.UIFresh, UIFresh);
    }

    public void ShowItems()
    {
        Node.Active = true;
        m_Pool.Fill(m_SortWeaponList, (row, weapon) => row.Init(weapon));
    }

    public void DisableItems()
    {
        Node.Active = false;
        m_Pool.Clear();
    }

    public void UIFresh()
    {
        foreach (var row in m_Pool.Rows)
            row.UIFresh(fromRaiseUpSucess: false);
    }

    protected abstract int Progress(ItemItem weapon);
}

/// <summary>The guns that have a super state.</summary>
public sealed class WeaponRaiseNode : RaiseList
{
    protected override IEnumerable<ItemItem> Candidates => Tables.ItemTypeMapData[ItemTypeConstVal.BASE_MAIN_WEAPON]
        .Where(gun => gun.supercondition.Length > 1 && !WeaponLook.IsWithheld(gun));

    protected override int Progress(ItemItem weapon) => Weapons.GetQualityLv(weapon);
}

/// <summary>The second weapons, all of which have one.</summary>
public sealed class WeaponSecRaiseNode : RaiseList
{
    protected override IEnumerable<ItemItem> Candidates => Tables.ItemTypeMapData[ItemTypeConstVal.SUB_WEAPON];

    protected override int Progress(ItemItem weapon) => Weapons.GetWeaponStep(weapon);
}
