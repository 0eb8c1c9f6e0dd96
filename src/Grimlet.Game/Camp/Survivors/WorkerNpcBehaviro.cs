/*
 * Keeps a spark effect in step with the animation: the first "work" animation creates it, and
 * later changes only switch it on or off.
 */
namespace Grimlet.Game;

/// <summary>A worker, whose hammering throws sparks.</summary>
public sealed class WorkerNpcBehaviro : NpcBehavior
{
    private const string WorkAnimName = "work";

    private Node? m_EffectGo;

    public override void PlayAnim(int index)
    {
        base.PlayAnim(index);
        bool works = m_CurAnimName == WorkAnimName;
        if (works)
            m_EffectGo ??= Global.gApp.gResMgr.InstantiateObj(EffectConfig.Npc_worker_work, Node);
        m_EffectGo?.Active = works;
    }
}
