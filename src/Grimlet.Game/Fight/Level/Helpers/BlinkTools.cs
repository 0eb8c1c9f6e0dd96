namespace Grimlet.Game;

/// <summary>Makes something borrowed blink when its time is nearly up.</summary>
public sealed class BlinkTools : Component
{
    private const float BlinkSpeed = 20f;

    private List<MeshRenderer> m_AllRenders = [];
    private float m_StartTime = 1f;
    private float m_CurTime;
    private bool m_StartBlink;

    /// <summary>Stops the blinking, and has it start this many seconds of fight time from now.</summary>
    public void SetStartTime(float startTime)
    {
        m_StartTime = startTime;
        m_StartBlink = false;
        m_CurTime = 0f;
        Blink(0f);
    }

    public void AddBinkEffectImp(float speed)
    {
        if (m_StartBlink)
            return;
        m_StartBlink = true;
        Blink(speed);
    }

    public void Blink(float speed)
    {
        foreach (var renderer in m_AllRenders)
            renderer.BlinkSpeed = speed;
    }

    protected override void OnCreate() => m_AllRenders = Node.GetAllInChildren<MeshRenderer>(includeInactive: true);

    protected override void OnUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime > m_StartTime)
            AddBinkEffectImp(BlinkSpeed);
    }
}
