namespace Grimlet.Game;

/// <summary>The height of a thrown thing: a fall, then ever lower rebounds, then a call to its owner.</summary>
public sealed class BounceTools : Component
{
    /// <summary>Gravity.</summary>
    [Tunable] public float G = 9.8f;

    /// <summary>The most arcs, the first fall included.</summary>
    [Tunable] public int MaxBounceTimes = 8;

    private float m_ThreadHold;
    private float m_Damp;
    private float m_StartZ;
    private float m_UpwardSpeed;
    private float m_LandingSpeed;
    private float m_CurTime;
    private float m_BounceTime;
    private Action? m_EndCall;

    /// <summary>
    /// Starts the fall. Each rebound keeps the share <paramref name="damp"/> of the speed, until that is below the threshold.
    /// </summary>
    public void SetBounceInfo(float startSpeed, float damp, float threadHold, float startZ, Action endCall)
    {
        m_ThreadHold = threadHold;
        m_Damp = damp;
        m_EndCall = endCall;
        m_StartZ = MathF.Abs(startZ);
        m_UpwardSpeed = -startSpeed;
        m_LandingSpeed = MathF.Sqrt(startSpeed * startSpeed + 2f * G * m_StartZ);
        m_BounceTime = (m_LandingSpeed - startSpeed) / G;
        MaxBounceTimes--;
    }

    protected override void OnUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        float t = MathF.Min(m_CurTime, m_BounceTime);
        Node.LocalPosition = Node.LocalPosition.WithZ(-MathF.Abs(m_StartZ + m_UpwardSpeed * t - G * t * t / 2f));
        if (m_CurTime <= m_BounceTime)
            return;

        m_CurTime -= m_BounceTime;
        CalcNextSpeed();
    }

    private void CalcNextSpeed()
    {
        m_StartZ = 0f;
        m_UpwardSpeed = m_LandingSpeed *= m_Damp;
        m_BounceTime = 2f * m_UpwardSpeed / G;
        if (MaxBounceTimes-- > 0 && m_UpwardSpeed >= m_ThreadHold)
            return;

        Enabled = false;
        m_EndCall?.Invoke();
    }
}
