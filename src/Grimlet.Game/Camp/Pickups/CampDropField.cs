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

    /// <summary>The ground that an icon covers: deeper than wide, as it is seen at a slant.</summary>
    [Tunable] private Vector2 m_Footprint = new(2.8f, 3f);

    /// <summary>How much farther a drop rolls for each icon that lies about.</summary>
    [Tunable] private float m_ReachPerIcon = 4f;

    /// <summary>The corners of the ground on which an icon is clear of the screen's edges and of the buttons.</summary>
    [Tunable] private Vector2 m_SouthWest, m_NorthEast;

    /// <summary>Holds the buttons that are pinned over the camp.</summary>
    [Tunable] private Node m_Pins = null!;

    /// <summary>How far the middle of an icon keeps from a button and from the word above it.</summary>
    [Tunable] private float m_PinClearance = 44f;

    private readonly List<CampDropRes> m_Icons = [];
    private Node m_Ground = null!;

    /// <param name="ground">The part of the scene that takes the models of chips.</param>
    public void Init(Node ground) => m_Ground = ground;

    /// <summary>Lays a drop near a point of the camp; if it gets an icon of its own, that appears after the delay.</summary>
    public void Lay(int itemId, Vector3 worldPos, float delay, object owner, Action picked)
    {
        m_Icons.RemoveAll(static icon => icon.Count == 0);
        (HeapNear(itemId, worldPos) ?? NewIcon(itemId, FreePlaceNear(worldPos.XY()).WithZ(), delay)).Add(owner, picked);
    }

    /// <summary>Takes an owner's drops off the ground unpicked.</summary>
    public void Withdraw(object owner) => m_Icons.ForEach(icon => icon.Withdraw(owner));

    /// <summary>Picks the camp's materials that lie about. Hearts and chips are left for the player to sweep.</summary>
    public void GatherMaterials() =>
        m_Icons.FindAll(icon => icon.Count > 0 && Tables.ItemData[icon.ItemId].showtype == ItemTypeConstVal.NPC_AWARD).ForEach(icon => icon.Pick());

    private CampDropRes? HeapNear(int itemId, Vector3 place)
    {
        float reach = m_Icons.Count * m_ReachPerIcon;
        return m_Icons.Where(icon => icon.ItemId == itemId && DistanceTo(icon) < reach).MinBy(DistanceTo);

        float DistanceTo(CampDropRes icon) => Vector3.Distance(icon.WorldPos, place);
    }

    private Vector2 FreePlaceNear(Vector2 point)
    {
        // An eye or a repair that is not on offer now may be later.
        var pins = m_Pins.GetAllInChildren<FollowNode>(includeInactive: true).ConvertAll(CampSigns.BoxOf);
        var places = Enumerable.Range(0, SpiralPoints)
            .Select(step => point + Maths.Direction(step * GoldenAngle) * m_Footprint * MathF.Sqrt(step) / 2)
            .Select(place => Vector2.Clamp(place, m_SouthWest, m_NorthEast));
        return places.FirstOrDefault(place => IsFree(place) && !pins.Exists(pin => Covers(pin, place)), places.First());
    }

    private bool Covers(ScreenRect pin, Vector2 place)
    {
        var middle = CampSigns.SpotOf(UiTools.WorldToUiWorld(place.WithZ()));
        return Vector2.Distance(middle, Vector2.Clamp(middle, pin.Min, pin.Max)) < m_PinClearance;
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
