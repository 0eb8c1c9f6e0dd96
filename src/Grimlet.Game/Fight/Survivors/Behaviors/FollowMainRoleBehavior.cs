namespace Grimlet.Game;

/// <summary>Keeps up with the hero, and rests when close. Several of them form a line, so that nobody stands inside another.</summary>
public sealed class FollowMainRoleBehavior : FightNpcBaseBehavior
{
    /// <summary>It sets off again when the hero is farther than this.</summary>
    [Tunable] private float m_HoldFollowDist;

    /// <summary>It stops this far from the hero.</summary>
    [Tunable] private float m_PathDist;

    private float m_PlaceInLine;
    private bool m_IsFollow;

    public override FightNpcPlayer.NpcBehaviorType Type => FightNpcPlayer.NpcBehaviorType.FollowRole;

    public override void StartBehavior()
    {
        m_FightNpcPlayer.SetCollisionType(BodyType.Dynamic);
        int ahead = Node.Parent?.GetAllInChildren<FollowMainRoleBehavior>().Count(other => other != this && other.Enabled) ?? 0;
        m_PlaceInLine = ahead * (m_HoldFollowDist - m_PathDist);
        Follow();
    }

    protected override void OnUpdate()
    {
        if (!m_IsFollow && ToHero.Length() > m_HoldFollowDist + m_PlaceInLine)
            Follow();
    }

    private void Follow()
    {
        m_FightNpcPlayer.GetAutoPathComp().SetAutoPathEnable(true, m_PathDist + m_PlaceInLine, WalkSpeed, m_FightNpcPlayer.PlayerGo, OnReach);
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
