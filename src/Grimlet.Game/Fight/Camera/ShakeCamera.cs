namespace Grimlet.Game;

/// <summary>Jolts its node about for a tenth of a second.</summary>
public sealed class ShakeCamera : Component
{
    private const float BurstSeconds = 0.1f;
    private const float JoltInterval = 0.033f;
    private const float HeadStart = 0.01f;

    /// <summary>The farthest that a jolt goes, in metres.</summary>
    [Tunable] public float m_Shakeamp = 0.005f;

    /// <summary>Starts a burst, and clears itself at its end.</summary>
    [Tunable] public bool m_IsShakeCamera;

    private float m_ShakeTime = BurstSeconds;
    private float m_CurTime = HeadStart;

    protected override void OnUpdate()
    {
        if (!m_IsShakeCamera)
            return;

        m_ShakeTime -= BaseScene.GetDtTime();
        m_CurTime += BaseScene.GetDtTime();
        if (m_ShakeTime <= 0f)
        {
            Node.LocalPosition = Vector3.Zero;
            m_IsShakeCamera = false;
            m_ShakeTime = BurstSeconds;
            m_CurTime = HeadStart;
        }
        else if (m_CurTime >= JoltInterval)
        {
            m_CurTime = 0f;
            Node.LocalPosition = new Vector3(Rng.Cosmetic.Range(-1f, 1f), Rng.Cosmetic.Range(-1f, 1f), 0f) * m_Shakeamp;
        }
    }
}
