namespace Grimlet.Game;

/// <summary>Destroys its node after a time on an act's AI clock.</summary>
public sealed class DelayDestroyUpByAct : DelayDestroy
{
    private AiBase? m_AiBase;

    protected override float DtTime => m_AiBase?.GetDtTime() ?? 0f;

    /// <summary>Gives a node this lifetime, in place of any that its template gave it.</summary>
    public static void On(Node node, float time, AiBase aiBase)
    {
        node.Get<DelayDestroy>()?.Enabled = false;
        node.Add<DelayDestroyUpByAct>().SetLiveTime(time, aiBase);
    }

    public void SetLiveTime(float time, AiBase aiBase)
    {
        m_AiBase = aiBase;
        LiveTime = time;
    }
}
