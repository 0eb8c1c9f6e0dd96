namespace Grimlet.Game;

/// <summary>Keeps the camera shaking for a stretch of fight time, unless the player has switched that off.</summary>
public sealed class ShakecameraControl : Component
{
    [Bind(".")] private ShakeCamera m_ShakeCamera = null!;

    private float m_DelayTime;
    private float m_ShakeTime;
    private float m_CurTime;
    private bool m_Ended = true;

    public void StartShakeTime(float delayTime, float shakeTime, float shakeAmp)
    {
        if (Global.gApp.gAudioSource.vibe == 0)
            return;

        m_DelayTime = delayTime;
        m_ShakeTime = delayTime + shakeTime;
        m_CurTime = 0f;
        m_Ended = false;
        m_ShakeCamera.m_Shakeamp = shakeAmp;
    }

    /// <summary>The light shake that a volley or a kill asks for. It is not played: with a horde on screen it would never stop.</summary>
    public void StartShake(float delayTime = 0f, float shakeTime = 0f, float shakeAmp = 0f)
    {
    }

    protected override void OnUpdate()
    {
        if (m_Ended)
            return;

        m_CurTime += BaseScene.GetDtTime();
        m_ShakeCamera.m_IsShakeCamera |= m_CurTime >= m_DelayTime;
        m_Ended = m_CurTime >= m_ShakeTime;
    }
}
