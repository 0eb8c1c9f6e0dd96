/*
 * Samples the boxes once, in the constructor, into cells that are free or blocked; boxes that move
 * later do not change them. GeneratePursueRoad turns two world positions into cells and has
 * AStartPathFind search the same lists. GemerateMapCell goes from cell to world and CellAt goes
 * back, so the two must change together.
 */
namespace Grimlet.Game;

/// <summary>A coarse grid over a map of boxes, centred on the origin with row 0 at the top, that finds routes to the hero.</summary>
public sealed class Map
{
    private const string MapPath = "Prefabs/Map0001";
    private const string MarkerPath = "Prefabs/PinkCell";
    private const float MarkerHeight = -0.1f;

    private readonly List<List<MapCell>> m_MapData = [];
    private readonly AStartPathFind m_AStartTools;
    private readonly Node m_MainPlayer;
    private readonly int m_MapWidth;
    private readonly int m_MapHeight;

    public Map(int width, int height, Node mainPlayer)
    {
        m_MapWidth = width;
        m_MapHeight = height;
        m_MainPlayer = mainPlayer;
        var boxes = Global.gApp.gResMgr.InstantiateObj(MapPath, Global.gApp.gMapNode).GetAllInChildren<BoxCollider>();
        for (int row = 0; row < height; row++)
            m_MapData.Add([.. Enumerable.Range(0, width).Select(column => GemerateMapCell(row, column, boxes))]);
        m_AStartTools = new AStartPathFind(m_MapData, width, height);
    }

    public List<List<MapCell>> GetMapData() => m_MapData;

    public MapCell GetMapCell(int row, int column) => m_MapData[row][column];

    /// <summary>The route from a monster's cell to the hero's.</summary>
    public Location GeneratePursueRoad(Node monster)
    {
        var (from, to) = (CellAt(monster.Position), CellAt(m_MainPlayer.Position));
        // The result is the monster's own cell, whose parents lead to the hero. Without a route it
        // is some other cell, so a caller has to compare.
        return m_AStartTools.FindPath(from.Row, from.Column, to.Row, to.Column);
    }

    /// <summary>Marks every blocked cell on the ground.</summary>
    public void CheckMapData()
    {
        foreach (var cell in m_MapData.SelectMany(row => row).Where(cell => !cell.CanEnter))
        {
            Global.gApp.gResMgr.InstantiateObj(MarkerPath, Global.gApp.gKeepNode).Position =
                new Vector3(cell.PosX, cell.PosY, MarkerHeight);
        }
    }

    private static bool Touches(BoxCollider box, Vector2 centre)
    {
        // DeltaAngle makes 359.5 into -0.5, and a turn of up to one degree counts as none. Beyond
        // that, the centre is turned into the box's own frame.
        float angle = Maths.DeltaAngle(0f, box.Node.Angle);
        var offset = (centre - box.Node.Position.XY()).Rotated(Math.Abs(angle) > 1f ? -angle : 0f);
        var half = box.Size * box.Node.Scale.XY() / 2;
        // The clamp finds the nearest point of the box. For a 2 by 2 box at the origin, (1.2, 0)
        // is 0.2 away and touches, while (1.5, 0) is 0.5 away and does not.
        return Vector2.DistanceSquared(offset, Vector2.Clamp(offset, -half, half)) < MapCell.CellRadius * MapCell.CellRadius;
    }

    private MapCell GemerateMapCell(int row, int column, List<BoxCollider> boxes)
    {
        var centre = new Vector2(-m_MapWidth * 0.5f + 0.5f + column * MapCell.CellSize, m_MapHeight * 0.5f - 0.5f - row);
        return new MapCell(row, column, centre.X, centre.Y, !boxes.Exists(box => Touches(box, centre)));
    }

    /// <summary>
    /// In a 10 by 10 map, (-4.5, 4.5) gives row 10 - 10 = 0 and column 0. Nothing is clamped, so a
    /// point off the map gives indices off the grid.
    /// </summary>
    private (int Row, int Column) CellAt(Vector3 point) =>
        (m_MapHeight - (int)MathF.Ceiling(point.Y + m_MapHeight / 2 * MapCell.CellSize),
        (int)MathF.Floor(point.X + m_MapWidth / 2 * MapCell.CellSize));
}
