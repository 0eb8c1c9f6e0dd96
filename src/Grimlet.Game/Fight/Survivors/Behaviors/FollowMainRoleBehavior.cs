namespace Grimlet.Game;

/// <summary>Keeps up with the hero, and rests when close.</summary>
public sealed class FollowMainRoleBehavior : FightNpcBaseBehavior
{
    /// <summary>It sets off again when the hero is farther than this.</summary>
    [Tunable] private float m_HoldFollowDist;

    /// <summary>It stops this far from the hero.</summary>
    [Tunable] private float m_PathDist;

    private bool m_IsFollow;

    public override FightNpcPlayer.NpcBehaviorType Type => FightNpcPlayer.NpcBehaviorType.FollowRole;

    public override void StartBehavior()
    {
        m_FightNpcPlayer.SetCollisionType(BodyType.Dynamic);
        Follow();
    }

    protected override void OnUpdate()
    {
        if (!m_IsFollow && ToHero.Length() > m_HoldFollowDist)
            Follow();
    }

    private void Follow()
    {
        m_FightNpcPlayer.GetAutoPathComp().SetAutoPathEnable(true, m_PathDist, WalkSpeed, m_FightNpcPlayer.PlayerGo, OnReach);
        m_IsFollow = true;
        m_FightNpcPlayer.PlayAnim(GameConstVal.Run);
    }

    private void OnReach(bool arrived)
    {
        // The path would carry the figure on as soon as the hero moves, while it seems to stand.
        if (!arrived)
            return;

        m_IsFollow = false;
        Halt();
    }
}
