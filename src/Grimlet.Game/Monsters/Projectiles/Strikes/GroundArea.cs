namespace Grimlet.Game;

/// <summary>A puddle or a blast that lies on the ground for its life, showing a pooled effect.</summary>
public abstract class GroundArea : HostileBullet
{
    private EffectNode? m_EffectNode;

    protected abstract string EffectName { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_EffectNode = Arena.HoldPooled(EffectName, Node);
    }

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        if (dt <= 0f)
        {
            m_EffectNode?.Pause();
            return;
        }

        m_EffectNode?.Resume();
        m_CurTime += dt;
        if (m_CurTime < m_LiveTime)
            return;

        m_EffectNode?.Stop();
        Vanish();
    }
}
