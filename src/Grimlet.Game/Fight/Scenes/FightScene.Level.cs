namespace Grimlet.Game;

// The level's nodes: its objectives and elements, the border, the start point and the ring of spawn points.
public partial class FightScene
{
    protected const string CameraFolder = "Prefabs/MapData/Camera/";

    private const string SpawnRingPath = "Prefabs/MapData/BornNode";
    private const float HintRetrySeconds = 2f;

    private static readonly IReadOnlyList<string> s_rainyScenes = ["city_02", "lianyouchang_04"];

    protected Node m_MapBornNode = null!;

    private Node m_MapGo = null!;
    private Node? m_BornNode;
    private BornNode[] m_InCameraBornNodes = [];
    private BornNode[] m_OutCameraBornNodes = [];
    private Vector2 m_MinBorder;
    private Vector2 m_MaxBorder;

    /// <summary>The template with the named spawn points that all passes in a scene share.</summary>
    public static string SpawnSetPath(string scene) => $"Prefabs/MapData/{scene}_BornNode";

    /// <summary>The template whose position and scale are the rectangle of a scene's ground.</summary>
    public static string BorderPath(string scene) => $"Prefabs/MapData/MapBorder/{scene}_border";

    public BornNode[] GetInCameraBornNodes() => m_InCameraBornNodes;

    public BornNode[] GetOutCameraBornNodes() => m_OutCameraBornNodes;

    public bool IsInsideBorder(Vector3 point) =>
        point.X >= m_MinBorder.X && point.X <= m_MaxBorder.X && point.Y >= m_MinBorder.Y && point.Y <= m_MaxBorder.Y;

    /// <summary>The nearest place inside the border on which a walker can stand.</summary>
    public Vector3 NearestFreeGround(Vector3 point) =>
        World.Current.Get<NavigationSystem>().NearestWalkable(Vector2.Clamp(point.XY(), m_MinBorder, m_MaxBorder)).WithZ();

    /// <summary>The nearest place inside the border to which the hero can walk.</summary>
    public Vector3 NearestWithinReach(Vector3 point) => World.Current.Get<NavigationSystem>()
        .NearestReachable(Vector2.Clamp(point.XY(), m_MinBorder, m_MaxBorder), GetMainPlayerComp().Node.Position.XY()).WithZ();

    /// <summary>The level's start point or one of its children, drawn afresh at each call.</summary>
    public Vector3 GetPlayerBornPos()
    {
        if (m_MapGo.Find("BornPos") is not { } start)
            return Vector3.Zero;

        var others = start.Children;
        int drawn = others.Count == 0 ? 0 : Rng.Range(0, others.Count + 1);
        return (drawn < others.Count ? others[drawn] : start).Position.WithZ(0f);
    }

    /// <summary>In the passes that have a hint, sends the boy in with it after this many seconds.</summary>
    public void AddTipNpc(float checkTime)
    {
        int index = Array.IndexOf(GeneralSetting.Ints(GeneralConfigConstVal.NPC_BOY_APPEAR_PASS), m_PassData.id);
        int plotId = GeneralSetting.Ints(GeneralConfigConstVal.NPC_BOY_APPEAR_WORD).ElementAtOrDefault(index);
        if (plotId > 0)
            m_TimerMgr.After(checkTime, () => ShowTipNpc(plotId));
    }

    /// <summary>Mounts a camera on the rig, and lays the spawn ring around what that camera sees.</summary>
    protected void MountCamera(string path)
    {
        App.gCameraActs.Reset();
        InitCamera(path);
        InitBornNodeInfo();
    }

    private void InitBornNodeInfo()
    {
        m_BornNode = App.gResMgr.InstantiateObj(SpawnRingPath, App.gRoleNode);
        m_BornNode.Get<LockRotation>()?.SetLockTsf(m_MainPlayer);
        GetCameraObj()?.Get<FightCamera>()?.FitToView(m_BornNode);
        m_InCameraBornNodes = [.. m_BornNode.Find("InCamera")?.GetAllInChildren<BornNode>() ?? []];
        m_OutCameraBornNodes = [.. m_BornNode.Find("OutCamera")?.GetAllInChildren<BornNode>() ?? []];
    }

    private void LoadLevel()
    {
        m_MapGo = App.gResMgr.InstantiateObj(m_PassData.collider, App.gKeepNode);
        m_MapBornNode = App.gResMgr.InstantiateObj(SpawnSetPath(m_PassData.scene), m_MapGo);

        var border = App.gResMgr.InstantiateObj(BorderPath(m_PassData.scene), App.gBulletNode);
        var half = border.LocalScale.XY() / 2;
        if (m_MapGo.Get<PlaceTurn>() is { } turn)
            half = Vector2.Abs(half.Rotated(turn.Degrees));
        m_MinBorder = border.Position.XY() - half;
        m_MaxBorder = border.Position.XY() + half;
    }

    private void ShowTipNpc(int plotId)
    {
        if (Ended)
            return;

        if (BornNode.FirstUsable(m_InCameraBornNodes) is not { } spot)
        {
            AddTipNpc(HintRetrySeconds);
            return;
        }

        var boy = BoyPlotMode.CreateBoy(spot.Node.Position);
        boy.Init(m_MainPlayer);
        boy.SetFoolAppearActPlotId(plotId);
        boy.SetBehavior(FightNpcPlayer.NpcBehaviorType.FoolAppear);
    }
}
