namespace Grimlet.Game;

/// <summary>Stands oil drums on some of its children, one a frame.</summary>
public sealed class RandomShowOil : Component
{
    /// <summary>How many times a spot is drawn. One that comes up twice still gets one drum.</summary>
    [Tunable] public int ShowCount = 10;

    /// <summary>A factor on the drums' damage.</summary>
    [Tunable] public double DamageCoefficient = 1;

    private readonly Stack<Node> m_ShowOil = [];

    protected override void OnCreate() => Global.gApp.gResMgr.LoadPrefab(EffectConfig.OilPath);

    protected override void OnStart()
    {
        for (int i = 0; i < ShowCount && Node.Children.Count > 0; i++)
        {
            var spot = Rng.Pick(Node.Children);
            if (!m_ShowOil.Contains(spot))
                m_ShowOil.Push(spot);
        }
    }

    protected override void OnUpdate()
    {
        if (m_ShowOil.TryPop(out var spot))
            Global.gApp.gResMgr.Instantiate<OilDrum>(EffectConfig.OilPath, spot).SetDamageCoefficient(DamageCoefficient);
    }
}
