namespace Grimlet.Game;

/// <summary>A pooled coin. It is credited when it drops, bounces for a moment and then flies to the hero, also through a pause.</summary>
public sealed class GoldProp : BaseProp
{
    private const float MinDelay = 0.4f;
    private const float MaxDelay = 0.8f;
    private const float FlightTime = 1;
    private const float ArrivalSqr = 1;

    /// <summary>How far the picture of the coin is thrown from its node, at most.</summary>
    [Tunable] private float m_Scatter = 1.5f;

    /// <summary>The height of its first hop.</summary>
    [Tunable] private float m_Hop = 1.6f;

    /// <summary>The height at which it rests.</summary>
    [Tunable] private float m_Hover = 0.45f;

    /// <summary>Degrees a second.</summary>
    [Tunable] private float m_Spin = 420;

    [Bind] private Node m_Coin = null!;

    private Vector2 m_Throw;
    private float m_StartDelay;
    private float m_CurTime;

    public void Init()
    {
        Hero.GetPlayerData().AddGold(1);
        m_StartDelay = Rng.Range(MinDelay, MaxDelay);
        m_CurTime = 0;
        m_Throw = Maths.Direction(Rng.Cosmetic.Range(0, 360)) * Rng.Cosmetic.Range(0.35f, 1) * m_Scatter;
        m_Coin.LocalAngle = Rng.Cosmetic.Range(0, 360);
        m_Coin.Active = true;
        Enabled = true;
        Bounce();
    }

    public void Stop()
    {
        Enabled = false;
        m_Coin.Active = false;
    }

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        m_Coin.LocalAngle += m_Spin * Time.Delta;
        if (m_CurTime <= m_StartDelay)
            Bounce();
        else
            Fly((m_CurTime - m_StartDelay) / FlightTime);
    }

    private void Bounce()
    {
        float left = 1 - Maths.Clamp01(m_CurTime / MinDelay);
        float hop = MathF.Sin(left * MathF.PI) * m_Hop;
        Show(m_Throw * (1 - left * left), m_Hover + hop);
    }

    private void Fly(float progress)
    {
        var place = Node.Position.XY();
        var hero = Global.gApp.CurScene.GetMainPlayer()?.Position.XY();
        if (hero == null || progress >= 1 || Vector2.DistanceSquared(place, hero.Value) <= ArrivalSqr)
        {
            (Global.gApp.CurScene as FightScene)?.GetPropMgr().RemoveGoldProp(this);
            return;
        }
        Node.Position = Maths.Lerp(place, hero.Value, progress).WithZ();
        m_Throw *= 1 - progress;
        Show(m_Throw, m_Hover + progress * m_Hop);
    }

    private void Show(Vector2 offset, float height) => m_Coin.Position = (Node.Position.XY() + offset).WithZ(-height);
}
