namespace Grimlet.Game;

/// <summary>Throws balls of ice that slow the hero.</summary>
public sealed class AIIceBallAct() : AimedAct(delayTime: 0.8f, animTime: 0.2f)
{
    /// <summary>The ball.</summary>
    [Tunable] public Template IceBall = null!;

    /// <summary>Where it leaves the hand.</summary>
    [Tunable] public Node FirePoint = null!;

    protected override float CooldownStep => GetDtTime();

    protected override string Anim => MonsterAnim.Skill02;

    protected override void Fire() => FireFan(IceBall, FirePoint);
}
