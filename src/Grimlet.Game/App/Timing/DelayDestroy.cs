namespace Grimlet.Game;

/// <summary>Destroys its node after a time.</summary>
public class DelayDestroy : Component
{
    /// <summary>Seconds that the node lives.</summary>
    [Tunable] public float LiveTime = 1f;

    /// <summary>Counts real time, through pauses, instead of scene time.</summary>
    [Tunable] private bool m_IgnoreSceneTimeScale;

    private float m_CurTime;

    protected virtual float DtTime => m_IgnoreSceneTimeScale ? Time.Delta : BaseScene.GetDtTime();

    public void SetLiveTime(float time) => LiveTime = time;

    public void AddLiveTime(float time) => LiveTime += time;

    public void ResetTime() => m_CurTime = 0f;

    public void SetIgnoreSceneTimeScale(bool ignore) => m_IgnoreSceneTimeScale = ignore;

    public float GetLiveTime() => LiveTime;

    protected override void OnUpdate()
    {
        m_CurTime += DtTime;
        if (m_CurTime >= LiveTime)
            Node.Destroy();
    }
}
