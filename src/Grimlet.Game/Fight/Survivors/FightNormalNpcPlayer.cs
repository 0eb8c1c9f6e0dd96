/*
 * Turns the behaviour type chosen through SetBehavior into one current component, which
 * InitBehavior finds among the behaviours on its node. It ends the old behaviour, enables only
 * matching components and starts the one it kept. FreshProgress makes the rescue bar on demand and
 * lets go of it once progress reaches 1.
 */
namespace Grimlet.Game;

/// <summary>The figure of every survivor: one component for each behaviour, and a rescue bar on the HUD.</summary>
public sealed class FightNormalNpcPlayer : FightNpcPlayer
{
    [Bind(".")] private FightFoolAppearBehavior m_FoolAppearBehavior = null!;

    private FightNpcProgress? m_FightNpcProgress;

    public CloseToMainRoleBehavior? FightCloseToRoleBehavior => Node.Get<CloseToMainRoleBehavior>();

    public FarFromMainRoleBehavior? FightFarAwayRoleBehavior => Node.Get<FarFromMainRoleBehavior>();

    public void SetFoolAppearActPlotId(int plotId) => m_FoolAppearBehavior.SetCurPlotId(plotId);

    public override void FreshProgress(float progress)
    {
        if (!m_FightNpcProgress.IsAlive())
        {
            if (Panels.GetPanelCompent<FightUI>(Wndid.FightPanel) is not { } hud)
                return;

            m_FightNpcProgress = Global.gApp.gResMgr.Instantiate<FightNpcProgress>(Wndid.FightNpcProgress, hud.NpcProgress);
            m_FightNpcProgress.Follow(GetTaskUINode());
        }
        m_FightNpcProgress.Show(progress);
        if (progress < 1)
            return;

        m_FightNpcProgress.Finish();
        m_FightNpcProgress = null;
    }

    protected override void InitBehavior()
    {
        // Also clears m_CurBehavior, so a type that no component has leaves nothing for the
        // StartBehavior call below.
        EndCurBehavior();
        foreach (var behavior in Node.GetAll<FightNpcBaseBehavior>())
        {
            behavior.Enabled = behavior.Type == m_BehaviorType;
            if (behavior.Enabled)
                m_CurBehavior = behavior;
        }
        m_CurBehavior?.StartBehavior();
    }

    protected override void OnCreate() => InitBehavior();

    /// <summary>
    /// The bar hangs under the HUD, not under this node, so it would outlive the figure.
    /// </summary>
    protected override void OnDestroy() => m_FightNpcProgress?.Node.Destroy();
}
