namespace Grimlet.Game;

/// <summary>The hook of an <see cref="AIThrowHookAct"/>, on a trigger below it.</summary>
public sealed class AIHook : Component, ITriggerEnter
{
    /// <summary>The point of the model that carries it.</summary>
    [Tunable] public Node? m_TargetTsf;

    private AIThrowHookAct? m_ThrowHookAct;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Node.Tag == GameConstVal.MapTag)
            m_ThrowHookAct?.StartBackAct(hookPlayer: false);
        else if (other.Node.Tag == GameConstVal.DamageRangeTag && other.Node.GetInParents<Player>()?.OnHitted(1) == true)
            m_ThrowHookAct?.StartBackAct(hookPlayer: true);
    }

    protected override void OnCreate() => m_ThrowHookAct = Node.GetInParents<AIThrowHookAct>();

    // It would otherwise reappear where the last cast left it.
    protected override void OnEnable() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (m_TargetTsf is not null)
            Node.Position = m_TargetTsf.Position;
    }
}
