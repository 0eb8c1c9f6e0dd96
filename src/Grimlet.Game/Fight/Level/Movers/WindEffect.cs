namespace Grimlet.Game;

/// <summary>Sends gusts of one to three whirls past the hero.</summary>
public sealed class WindEffect : Component
{
    private const int MaxWhirls = 3;
    private const int SecondWindPercent = 70;

    /// <summary>The rarer and the commoner whirl. They remove themselves.</summary>
    [Tunable] private Template? m_Wind01, m_Wind02;

    /// <summary>The range of seconds between two gusts.</summary>
    [Tunable] private float m_MinTime = 8f, m_MaxTime = 16f;

    /// <summary>The range of seconds between the whirls of a gust.</summary>
    [Tunable] private float m_MinTime2 = 0.5f, m_MaxTime2 = 3f;

    /// <summary>The range of distances from the hero.</summary>
    [Tunable] private float m_MinRadio = 4f, m_MaxRadio = 8f;

    private int m_CurCount;

    protected override void OnStart() => AwaitGust();

    private void AwaitGust()
    {
        m_CurCount = Rng.Range(1, MaxWhirls + 1);
        DelayCallBack.On(Node, Rng.Range(m_MinTime, m_MaxTime), GenerateWind);
    }

    private void GenerateWind()
    {
        if (Global.gApp.CurScene.GetMainPlayer().OrNull() is not { } hero)
            return;

        var template = Rng.Range(0, 101) < SecondWindPercent ? m_Wind02 : m_Wind01;
        if (template?.Instantiate(Global.gApp.gBulletNode) is { } whirl)
        {
            whirl.Position = hero.Position + (Maths.Direction(Rng.Range(0, 360)) * Rng.Range(m_MinRadio, m_MaxRadio)).WithZ();
            whirl.Angle = Rng.Range(0, 360);
        }

        if (--m_CurCount > 0)
            DelayCallBack.On(Node, Rng.Range(m_MinTime2, m_MaxTime2), GenerateWind);
        else
            AwaitGust();
    }
}
