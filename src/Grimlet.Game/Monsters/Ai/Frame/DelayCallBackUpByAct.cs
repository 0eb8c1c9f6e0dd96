namespace Grimlet.Game;

/// <summary>A delay on an act's AI clock, so that it waits while the monster is frozen. Without the act it counts scene time.</summary>
public sealed class DelayCallBackUpByAct : RepeatingDelay
{
    private AiBase? m_AiBase;

    protected override float DtTime => m_AiBase.IsAlive() ? m_AiBase.GetDtTime() : BaseScene.GetDtTime();

    public void SetAction(Action? action, float time, AiBase aiBase)
    {
        m_AiBase = aiBase;
        Arm(action, time);
    }
}
