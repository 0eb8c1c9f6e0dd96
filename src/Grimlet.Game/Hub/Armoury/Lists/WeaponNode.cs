/*
 * Scrolls the gun list to a wanted row and passes equip and level-up events on to the managers.
 * Init adds the list's handlers to the subscriptions it is given. When the list appears, OnShown
 * looks up the start and end guns of an inheritance and plays it between their rows; without both
 * rows it goes to the current gun. Row positions are plain multiples of a fixed pitch.
 */
namespace Grimlet.Game;

/// <summary>The list of main guns.</summary>
public sealed class WeaponNode : WeaponList
{
    private const float RowPitch = 255f;
    private const int RowsAboveTarget = 3;
    private const int RowsInView = 5;
    private const string AnyNewWeapon = "*";

    [Bind] private Button m_ShowMaxGunBtn = null!;
    [Bind(".")] private InheritanceShow m_InheritanceShow = null!;

    public override int ItemType => ItemTypeConstVal.BASE_MAIN_WEAPON;

    public override void Init(Subscriptions listeners)
    {
        base.Init(listeners);
        m_ShowMaxGunBtn.OnClick(OpenSuperWpnUi);
        listeners.Add(MsgIds.ChangeScrollView4Guide, ChangeScrollView4Guide);
        listeners.Add(MsgIds.MainWpnLvUp, WpnLvUp);
    }

    public override void Equip(string name)
    {
        Weapons.SetCurMainWeapon(name);
        Events.Broadcast(MsgIds.UIFresh);
    }

    /// <summary>Scrolls to a gun's row and returns its index, or -1 when it has none.</summary>
    public int Change2WeaponPos(string? name)
    {
        var rows = Rows;
        int index = rows.FindIndex(row => row.GetWeaponName() == name);
        if (index < 0)
            return index;

        // Keeps three rows above the target, but near the end stops where the last five rows fill
        // the view. With 10 rows, index 6 gives row 3 (765), while index 8 exceeds 7 and gives row
        // 5 (1275).
        Scroll.Offset = RowPitch * (index > rows.Count - RowsAboveTarget ? rows.Count - RowsInView : Math.Max(0, index - RowsAboveTarget));
        Scroll.Reveal(rows[index].Node);
        return index;
    }

    public void ChangeScrollView4Guide()
    {
        if (Tables.NewbieGuideData.Get(Managers.GetNewbieGuideMgr().GetCurGuideId()) is not { } step)
            return;

        // The first row that fits either test wins, so a new gun higher up comes before the named
        // one. With "*" the name is ignored and newness alone decides.
        int index = Rows.FindIndex(row => (step.param != AnyNewWeapon && row.GetWeaponName() == step.param) || row.IsNew);
        // When no row fits, -1 becomes 0 and the list goes to its top.
        Scroll.Offset = RowPitch * Math.Max(0, index);
    }

    protected override void OnShown()
    {
        int start = Change2WeaponPos(Weapons.StartWeapon);
        // Both lookups also scroll, so looking up the end gun second leaves the list at that gun.
        int end = Change2WeaponPos(Weapons.EndWeapon);
        if (start >= 0 && end >= 0)
            m_InheritanceShow.Play((WeaponUI_WeaponItemUI)Rows[start], (WeaponUI_WeaponItemUI)Rows[end], end - start);
        else
            Change2WeaponPos(Weapons.GetCurMainWeapon());
    }

    private static void OpenSuperWpnUi() => Panels.OpenPanel(Wndid.WeaponGunQulityListUI);

    private static void WpnLvUp(string name) => Managers.GetWpnGiftBagMgr().CheckOpenGiftUi(name);
}
