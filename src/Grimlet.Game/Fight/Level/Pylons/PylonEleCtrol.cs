namespace Grimlet.Game;

/// <summary>A chain of two or more pylons, along which one wall of lightning travels to the end and back.</summary>
public sealed class PylonEleCtrol : Component
{
    private const float StartDelay = 0.1f;
    private const float WallLength = 6.45f;
    private const float FirstRingHeight = -0.54f;
    private const float RingSpacing = -0.16f;

    private readonly Dictionary<string, Node> m_Effects = [];
    private readonly List<Node> m_StepEffect = [];
    private List<PylonEle> m_PylonEles = [];
    private int m_Symbol = 1;

    public void ActiveWall(PylonEle pylon)
    {
        pylon.SetPylonState(PylonState.Active);
        var wall = Show(EffectConfig.PylonWallEffect, true, pylon);
        wall.LocalScale = new Vector3(Span(wall, pylon) / WallLength, 1f, 1f);
    }

    public void DestroyWall(PylonEle pylon)
    {
        pylon.SetPylonState(PylonState.Frozen);
        NeighbourOf(pylon).SetPylonState(PylonState.CountDown);
        Show(EffectConfig.PylonWallEffect, false, pylon);
    }

    public void SetChargingVisible(bool visible, PylonEle at) => Show(EffectConfig.PylonChargingEffect, visible, at);

    public void SetChargFullVisible(bool visible, PylonEle at) => Show(EffectConfig.PylonChargFullEffect, visible, at);

    /// <summary>Shows on the ground where the next wall will stand.</summary>
    public void AddArrowEffect(bool visible, PylonEle from)
    {
        var arrow = Show(EffectConfig.Eletower_02_zhiyin, visible, from);
        if (visible)
            arrow.Require<RepreatEffect>().SetLength(Span(arrow, from));
    }

    /// <summary>Lights this many rings on a pylon, from the bottom up.</summary>
    public void ShowRings(PylonEle pylon, int count)
    {
        while (m_StepEffect.Count < count)
            m_StepEffect.Add(Global.gApp.gResMgr.InstantiateObj(EffectConfig.Eletower_02_quan, Node));

        for (int i = 0; i < m_StepEffect.Count; i++)
        {
            m_StepEffect[i].Active = i < count;
            m_StepEffect[i].Position = pylon.Node.ToWorldPoint(new Vector3(0f, 0f, FirstRingHeight + i * RingSpacing));
        }
    }

    protected override void OnCreate()
    {
        m_PylonEles = Node.GetAllInChildren<PylonEle>();
        for (int i = 0; i < m_PylonEles.Count; i++)
            m_PylonEles[i].Init(this, i);
        DelayCallBack.On(Node, StartDelay, PowerUp);
    }

    private void PowerUp()
    {
        m_PylonEles.ForEach(pylon => pylon.DelayInit());
        if (m_PylonEles is [var first, _, ..])
            first.SetPylonState(PylonState.CountDown);
    }

    private PylonEle NeighbourOf(PylonEle pylon)
    {
        if (pylon == m_PylonEles[^1])
            m_Symbol = -1;
        else if (pylon == m_PylonEles[0])
            m_Symbol = 1;
        return m_PylonEles[pylon.GetIndex() + m_Symbol];
    }

    /// <summary>The chain has one of each effect, made on first use, which moves to the pylon that needs it.</summary>
    private Node Show(string path, bool visible, PylonEle at)
    {
        if (!m_Effects.TryGetValue(path, out var effect))
            m_Effects[path] = effect = Global.gApp.gResMgr.InstantiateObj(path, Node);
        effect.Position = at.Node.Position;
        effect.Active = visible;
        return effect;
    }

    /// <summary>Lays an effect's x axis from a pylon to its neighbour, and returns the distance.</summary>
    private float Span(Node effect, PylonEle from)
    {
        var way = NeighbourOf(from).Node.Position - from.Node.Position;
        effect.Position = from.Node.Position + way / 2;
        effect.Angle = way.XY().Angle();
        return way.Length();
    }
}
