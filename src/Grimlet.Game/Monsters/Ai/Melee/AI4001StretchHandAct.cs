namespace Grimlet.Game;

/// <summary>The last boss's flying fist, which keeps the speed of its template.</summary>
public sealed class AI4001StretchHandAct : AIStretchHandAct
{
    public AI4001StretchHandAct() => m_EndTime = 1.8f;

    protected override string Anim => MonsterAnim.Skill02;

    protected override void SetSpeedOf(StretchHandBullet hand)
    {
    }
}
