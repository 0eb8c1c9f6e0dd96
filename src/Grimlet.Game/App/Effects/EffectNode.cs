/*
 * Carries one pooled effect through its plays. EffectCacheMgr names it on creation and calls Init
 * when handing it out; OnUpdate then adds up fight time until LiveTime is passed, and Stop leads
 * through ForceStop back to the pool's free list.
 */
namespace Grimlet.Game;

/// <summary>The root of a pooled effect: plays it, counts its life on the fight clock and returns it to the pool.</summary>
public class EffectNode : Component
{
    private const string AnimationState = "Effect";

    /// <summary>Seconds of fight time that one play lasts.</summary>
    [Tunable] public float LiveTime = 1f;

    private List<Particles> m_Particles = [];
    private Animator? m_Animator;
    private float m_CurTime;
    private string m_Name = "";
    private Vector3 m_OriScale;
    private bool m_Pause;

    /// <summary>Starts a play.</summary>
    public void Init()
    {
        // Must precede Resume, which is ignored while disabled; an effect recycled while paused
        // would otherwise replay with its particles at speed 0.
        Enabled = true;
        m_CurTime = 0f;
        Resume();
        foreach (var particles in m_Particles)
            particles.Play();
        if (m_Animator?.HasState(AnimationState) == true)
            m_Animator.Play(AnimationState, 0, 0f);
    }

    public void ResetEffect() => Init();

    /// <summary>
    /// Moves only the life count, not the visuals: 0.75 with a LiveTime of 1 leaves about 0.25
    /// seconds.
    /// </summary>
    public void SetCurTime(float time) => m_CurTime = time;

    public float GetLiveTime() => LiveTime;

    public void SetName(string name) => m_Name = name;

    /// <summary>
    /// Running out of time ends here, so an override can change that ending, while ForceStop still
    /// recycles directly.
    /// </summary>
    public virtual void Stop() => ForceStop();

    public void ForceStop()
    {
        if (!this.IsAlive())
            return;

        Enabled = false;
        foreach (var particles in m_Particles)
            particles.Stop();
        // The name must be the one the pool lent it under, or it stays in that name's used list.
        Global.gApp.gGameCtrl.EffectCache.Recycle(m_Name, this);
        Node.LocalScale = m_OriScale;
    }

    /// <summary>Freezes the particles.</summary>
    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    protected override void OnCreate()
    {
        m_Particles = Node.GetAllInChildren<Particles>(includeInactive: true);
        m_Animator = Node.GetInChildren<Animator>();
        m_OriScale = Node.LocalScale;
        Enabled = false;
    }

    protected override void OnUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        // A frame without fight time adds nothing, so the effect outlasts a pause.
        if (m_CurTime > LiveTime)
            Stop();
    }

    private void SetPaused(bool paused)
    {
        if (m_Pause == paused || !Enabled)
            return;

        m_Pause = paused;
        foreach (var particles in m_Particles)
            particles.Speed = paused ? 0f : 1f;
    }
}
