namespace Grimlet.Game;

/// <summary>Throws the stone in its hand, which may break into a fan.</summary>
public sealed class AIThrowStone2Act() : AimedAct(delayTime: 0.9f, animTime: 0.2f)
{
    /// <summary>The flying stone.</summary>
    [Tunable] public Template RugbyBall = null!;

    /// <summary>The stone in the hand, which is hidden from the throw to the end of the act.</summary>
    [Tunable] public Node m_HandStone = null!;

    protected override string Anim => MonsterAnim.Skill02;

    protected override bool IsRooted => false;

    protected override void Fire()
    {
        HurlFan(RugbyBall, m_HandStone);
        m_HandStone.Active = false;
    }

    protected override void Restore() => m_HandStone.Active = true;
}
