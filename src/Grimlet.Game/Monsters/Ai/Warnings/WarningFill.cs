namespace Grimlet.Game;

/// <summary>Fills the ground warning on or below its node on an act's clock, and hides it when the danger has passed.</summary>
public sealed class WarningFill : Component
{
    /// <summary>Seconds until the blow, when the warning is full.</summary>
    [Tunable] public float Seconds = 1f;

    /// <summary>Seconds for which it stays after that.</summary>
    [Tunable] public float Linger = 0.1f;

    [Bind(".")] private GroundWarning m_Warning = null!;

    private AiBase? m_AiBase;
    private float m_CurTime;

    /// <summary>Times a warning that does not lie below its act. Without an act it runs on the fight clock.</summary>
    public static WarningFill On(Node node, float seconds, AiBase? aiBase)
    {
        var fill = node.GetOrAdd<WarningFill>();
        fill.Seconds = seconds;
        fill.m_AiBase = aiBase;
        return fill;
    }

    protected override void OnEnable()
    {
        m_AiBase ??= Node.GetInParents<AITriggerSkill>();
        m_CurTime = 0f;
        m_Warning.Progress = 0f;
        m_Warning.Enabled = true;
    }

    protected override void OnUpdate()
    {
        m_CurTime += m_AiBase?.GetDtTime() ?? BaseScene.GetDtTime();
        m_Warning.Progress = m_CurTime / Seconds;
        m_Warning.Enabled &= m_CurTime < Seconds + Linger && m_AiBase?.HasLiveMonster != false;
    }
}
