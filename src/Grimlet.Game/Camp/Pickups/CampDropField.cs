namespace Grimlet.Game;

/// <summary>
/// The layer of the camp page in which drops lie. The fuller the ground, the farther a new drop rolls to join one of its kind, so that
/// hours' worth make some heaps and not a carpet.
/// </summary>
public sealed class CampDropField : Widget
{
    /// <summary>The turn between two points of a spiral that covers the ground evenly.</summary>
    private const float GoldenAngle = 137.5f;

    private const int SpiralPoints = 80;

    /// <summary>The mark of a survivor who has something for the player and waits for him. The others walk on.</summary>
    private const string GiftMark = "RewardStateBg";

    /// <summary>Between two looks for drops that have come to lie behind something.</summary>
    private const float LookSeconds = 0.5f;

    /// <summary>Beyond these, hearts that rain come down together.</summary>
    private const int MostRaining = 30;

    /// <summary>The ground that an icon covers: deeper than wide, as it is seen at a slant.</summary>
    [Tunable] private Vector2 m_Footprint = new(2.8f, 3f);

    /// <summary>How much farther a drop rolls for each icon that lies about.</summary>
    [Tunable] private float m_ReachPerIcon = 4f;

    /// <summary>The corners of the ground on which an icon is clear of the screen's edges and of the buttons.</summary>
    [Tunable] private Vector2 m_SouthWest, m_NorthEast;

    /// <summary>Holds the buttons that are pinned over the camp.</summary>
    [Tunable] private Node m_Pins = null!;

    /// <summary>Holds the marks over the survivors.</summary>
    [Tunable] private Node m_Marks = null!;

    /// <summary>How far the middle of an icon keeps from a button, from the word above it and from a survivor.</summary>
    [Tunable] private float m_PinClearance = 44f;

    private readonly List<CampDropRes> m_Icons = [];
    private Node m_Ground = null!;
    private IReadOnlyList<NpcBehavior> m_Residents = [];
    private float m_ToNextLook;

    /// <param name="ground">The part of the scene that takes the models of chips.</param>
    /// <param name="residents">The survivors, on whom no drop should lie.</param>
    public void Init(Node ground, IReadOnlyList<NpcBehavior> residents) => (m_Ground, m_Residents) = (ground, residents);

    /// <summary>Lays a drop near a point of the camp; if it gets an icon of its own, that appears after the delay.</summary>
    public void Lay(int itemId, Vector3 worldPos, float delay, object owner, Action picked)
    {
        m_Icons.RemoveAll(static icon => icon.Count == 0);
        (HeapNear(itemId, worldPos) ?? NewIcon(itemId, FreePlaceNear(worldPos.XY(), Taken(m_Residents)).WithZ(), delay)).Add(owner, picked);
    }

    /// <summary>Lets hearts fall from the sky all over the ground. They lie where they come down.</summary>
    public void Rain(IReadOnlyCollection<(object Owner, Action Picked)> hearts)
    {
        m_Icons.RemoveAll(static icon => icon.Count == 0);
        var taken = Taken(m_Residents);
        var icons = hearts.Take(MostRaining)
            .Select(_ => NewIcon(SpecialItemIdConstVal.RED_HEART, FreePlaceNear(AnyPoint(), taken).WithZ(), delay: 0f))
            .ToList();
        foreach (var (index, heart) in hearts.Index())
            icons[index % icons.Count].Add(heart.Owner, heart.Picked);

        icons.ForEach(icon => icon.Fall());
    }

    /// <summary>Lets the hearts that lie about come down again, as a shower.</summary>
    public void RainAgain() =>
        Rain([.. m_Icons.FindAll(icon => icon.Count > 0 && icon.ItemId == SpecialItemIdConstVal.RED_HEART).SelectMany(icon => icon.TakeUp())]);

    /// <summary>Takes an owner's drops off the ground unpicked.</summary>
    public void Withdraw(object owner) => m_Icons.ForEach(icon => icon.Withdraw(owner));

    /// <summary>Picks the camp's materials that lie about. Hearts and chips are left for the player to sweep.</summary>
    public void GatherMaterials() =>
        m_Icons.FindAll(icon => icon.Count > 0 && Tables.ItemData[icon.ItemId].showtype == ItemTypeConstVal.NPC_AWARD).ForEach(icon => icon.Pick());

    // After the marks have stepped aside. A close view hides the buttons, and lays the ground out otherwise.
    protected override void OnLateUpdate()
    {
        m_ToNextLook -= Time.Delta;
        if (m_ToNextLook > 0f || !m_Pins.Active)
            return;

        m_ToNextLook = LookSeconds;
        var taken = Taken(m_Residents.Where(static resident => resident.IsSettled));
        foreach (var icon in m_Icons.FindAll(icon => icon.Count > 0 && taken.Exists(box => Covers(box, icon.WorldPos.XY()))))
            icon.RollTo(FreePlaceNear(icon.WorldPos.XY(), taken).WithZ());
    }

    private CampDropRes? HeapNear(int itemId, Vector3 place)
    {
        float reach = m_Icons.Count * m_ReachPerIcon;
        return m_Icons.Where(icon => icon.ItemId == itemId && DistanceTo(icon) < reach).MinBy(DistanceTo);

        float DistanceTo(CampDropRes icon) => Vector3.Distance(icon.WorldPos, place);
    }

    private Vector2 AnyPoint() => new(Rng.Range(m_SouthWest.X, m_NorthEast.X), Rng.Range(m_SouthWest.Y, m_NorthEast.Y));

    /// <summary>What a drop must not lie behind, or on. An eye or a repair that is not on offer now may be later.</summary>
    private List<ScreenRect> Taken(IEnumerable<NpcBehavior> residents) =>
    [
        .. m_Pins.GetAllInChildren<FollowNode>(includeInactive: true).Select(CampSigns.BoxOf),
        .. m_Marks.GetAllInChildren<Button>().Where(mark => mark.Node.Name == GiftMark).Select(mark => CampSigns.BoxOf(mark.Node)),
        .. residents.Where(static resident => resident.Node.ActiveInTree).Select(CampSigns.BoxOf),
    ];

    private Vector2 FreePlaceNear(Vector2 point, List<ScreenRect> taken)
    {
        var places = Enumerable.Range(0, SpiralPoints)
            .Select(step => point + Maths.Direction(step * GoldenAngle) * m_Footprint * MathF.Sqrt(step) / 2)
            .Select(place => Vector2.Clamp(place, m_SouthWest, m_NorthEast));
        return places.FirstOrDefault(place => IsFree(place) && !taken.Exists(box => Covers(box, place)), places.First());
    }

    private bool Covers(ScreenRect box, Vector2 place)
    {
        var middle = CampSigns.SpotOf(UiTools.WorldToUiWorld(place.WithZ()));
        return Vector2.Distance(middle, Vector2.Clamp(middle, box.Min, box.Max)) < m_PinClearance;
    }

    private bool IsFree(Vector2 place) => m_Icons.TrueForAll(icon => ((icon.WorldPos.XY() - place) / m_Footprint).Length() >= 1f);

    private CampDropRes NewIcon(int itemId, Vector3 place, float delay)
    {
        var icon = Global.gApp.gResMgr.Instantiate<CampDropRes>(Wndid.CampDropRes, Node);
        icon.SetInfo(Tables.ItemData[itemId], m_Ground);
        icon.SetPos(place, delay);
        m_Icons.Add(icon);
        return icon;
    }
}
