/*
 * Gives the behaviours their shared movement on the figure's path component. RunToHero starts a
 * pursuit that reports through onReach, and Halt cancels it and stands the figure still.
 * StartBehavior does not set Enabled, while EndBehavior clears it, so an override of EndBehavior
 * must call the base to stop its updates.
 */
namespace Grimlet.Game;

/// <summary>One thing that a survivor's figure can do. Only the current behaviour is enabled.</summary>
public abstract class FightNpcBaseBehavior : Component
{
    protected const float WalkSpeed = 6;
    protected const float FleeSpeed = 10;

    private const float TalkDistance = 7;
    private const float HurryScale = 1.12f;
    private const float RestDistance = 0.5f;

    [Bind(".")] protected FightNpcPlayer m_FightNpcPlayer = null!;

    public abstract FightNpcPlayer.NpcBehaviorType Type { get; }

    protected Vector3 ToHero => m_FightNpcPlayer.PlayerGo.Position - Node.Position;

    public virtual void StartBehavior()
    {
    }

    public virtual void EndBehavior() => Enabled = false;

    /// <summary>Hurries to within talking distance of the hero.</summary>
    protected void RunToHero(Action<bool> onReach)
    {
        var path = m_FightNpcPlayer.GetAutoPathComp();
        path.SetAutoPathEnable(true, TalkDistance, WalkSpeed, m_FightNpcPlayer.PlayerGo, onReach);
        path.SetSpeedScale(HurryScale);
        m_FightNpcPlayer.PlayAnim(GameConstVal.Run);
    }

    protected void Halt()
    {
        // Pathing goes off, with no target or handler, before Stand zeroes the speed.
        m_FightNpcPlayer.GetAutoPathComp().SetAutoPathEnable(false, RestDistance, WalkSpeed, null, null);
        Stand();
    }

    protected void Stand()
    {
        m_FightNpcPlayer.PlayAnim(GameConstVal.Idle);
        m_FightNpcPlayer.SetSpeed(0, 0);
    }
}
