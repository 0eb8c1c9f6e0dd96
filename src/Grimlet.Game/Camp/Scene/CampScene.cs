/*
 * Gives other code direct references to the camp's nodes and switches what stands there. Bound
 * nodes serve as places, such as AdDropNode, where a drop is laid when no activity offers an
 * anchor for it. The show methods remember nothing: the caller passes the level or state, and each
 * call sets its whole group of nodes, so they can be repeated and come in any order. Buildings and
 * colliders are switched apart, so a new level has to be given to both ShowBuildings and
 * ShowColliders.
 */
namespace Grimlet.Game;

/// <summary>The 3D camp: its buildings, and the places that the camp panel needs to know.</summary>
public sealed class CampScene : Component
{
    public const string Path = "Prefabs/Campsite/binansuo_03";

    [Bind] public Node FightNode = null!, NpcNode = null!, BornNode = null!, SecondWpnUpNode = null!, CarNode = null!, BadgeNode = null!;
    [Bind] public Node BoyBornNode = null!, OldWomanBornNode = null!, DrStrangeBornNode = null!, RecycleBornNode = null!;
    [Bind] public Node WorkerBornNode = null!, CookBornNode = null!;
    [Bind("NPCBornNode/Dynamic")] public Node NoTaskNpcBornNode = null!;
    [Bind("NPCBornNode/Static")] public Node TaskNpcBronNode = null!;
    [Bind("BillboardNode")] public Node BillboardNode = null!;
    [Bind("HeartNode/AdNode")] public Node AdDropNode = null!;
    [Bind("RepairNode/BonFireNode")] public Node RepairBonFireNode = null!;
    [Bind("RepairNode/MovieNode")] public Node RepairMovieNode = null!;
    [Bind("RepairNode/SliderNode")] public Node RepairSliderNode = null!;
    [Bind("RepairNode/CookNode")] public Node RepairCookNode = null!;
    [Bind("MainRole")] public CampsitePerformer Guard = null!;
    [Bind("BhvNode")] public NPCBhvrCtroller Activities = null!;
    [Bind("Camera")] public Camera Camera = null!;
    [Bind("SlidePlot")] public CampPlot Slide = null!;
    [Bind("CinemaPlot")] public CampPlot Cinema = null!;
    [Bind("KitchenPlot")] public CampPlot Kitchen = null!;
    [Bind("bns_jixiebi02")] public Node RobotArm = null!;
    [Bind("HeartSigns")] public Node HeartSigns = null!;

    /// <summary>
    /// Ordered by level: element 0 is level 1, because ShowOnly compares index + 1 with the level.
    /// </summary>
    [Bind("Lv")] private Node[] m_Intact = [];
    [Bind("Posun_Lv")] private Node[] m_Broken = [];
    [Bind("Collider")] private Node[] m_Colliders = [];
    [Bind] private Node m_Bivouac = null!;
    [Bind("jianzhu_fuxu")] private Node m_RuinedWall = null!;
    [Bind("jianzhu_wanzheng")] private Node m_RepairedWall = null!;

    /// <summary>A random point of a spawn area, which is a node scaled to its size.</summary>
    public static Vector3 PointIn(Node area) =>
        (area.Position.XY() + area.LocalScale.XY() * new Vector2(Rng.Range(-0.5f, 0.5f), Rng.Range(-0.5f, 0.5f))).WithZ();

    /// <summary>Shows the buildings of a camp level; at 0 there are only tents.</summary>
    public void ShowBuildings(int level, bool intact)
    {
        m_Bivouac.Active = level == 0;
        // The unwanted set is given level 0, which matches no element and so hides all of it. At
        // level 2 and intact, only m_Intact[1] is active; at level 0 both sets are hidden and only
        // the bivouac is left.
        CampLevelLook.ShowOnly(m_Intact, intact ? level : 0);
        CampLevelLook.ShowOnly(m_Broken, intact ? 0 : level);
    }

    public void ShowColliders(int level) => CampLevelLook.ShowOnly(m_Colliders, level);

    public void ShowWall(bool repaired)
    {
        m_RepairedWall.Active = repaired;
        m_RuinedWall.Active = !repaired;
    }
}
