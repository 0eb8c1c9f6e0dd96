namespace Grimlet.Game;

/// <summary>A run that ends itself on arrival, and then tells whoever asked for it.</summary>
public abstract class ErrandBehavior : FightNpcBaseBehavior
{
    private Action? m_PursueExtraCallBack;
    private bool m_ReachedPlaceTag;

    public void SetPursueCallBack(Action? action) => m_PursueExtraCallBack = action;

    public override void StartBehavior() => m_ReachedPlaceTag = false;

    public override void EndBehavior()
    {
        base.EndBehavior();
        m_ReachedPlaceTag = true;
        Halt();
    }

    protected void OnReach(bool arrived)
    {
        if (!arrived || m_ReachedPlaceTag)
            return;

        // Ended first, so that an animation or a behaviour that the listener starts is not undone.
        m_FightNpcPlayer.EndCurBehavior();
        m_PursueExtraCallBack?.Invoke();
    }
}
