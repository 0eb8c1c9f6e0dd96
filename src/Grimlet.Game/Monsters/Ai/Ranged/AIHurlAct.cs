namespace Grimlet.Game;

/// <summary>Hurls a ball that knocks the hero back.</summary>
public sealed class AIHurlAct() : AimedAct(delayTime: 0.8f, animTime: 0.2f)
{
    /// <summary>The ball.</summary>
    [Tunable] public Template RugbyBall = null!;

    /// <summary>Where it leaves the hand.</summary>
    [Tunable] public Node FirePoint = null!;

    protected override float CooldownStep => GetDtTime();

    protected override string Anim => MonsterAnim.Skill02;

    protected override void Fire() => HurlFan(RugbyBall, FirePoint);
}
