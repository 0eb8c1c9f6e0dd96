namespace Grimlet.Game;

/// <summary>The maniac swings at whoever is nearest, and leaps from anywhere onto whoever troubles the hero.</summary>
public sealed class ManiacLockState : MeleeLockState
{
    private const float LeapStop = 3f;
    private const float LeapReach = 1000f;

    /// <summary>The hero's own target is preferred for the leap when it is nearer to the hero than this.</summary>
    [Tunable] public float FoceLockMonsterDis = 2f;

    protected override (float Stop, float Attack) Gaps => IsSwingDue ? base.Gaps : (LeapStop, LeapReach);

    private bool IsSwingDue => DueSkill == PetAtkState.TriggerSkillType.First;

    protected override Monster? SearchLockMonster()
    {
        if (IsSwingDue)
            return SearchNearestMonster();
        if (m_Pet.GetPlayer().GetFight().GetLockEnemyTsf().OrNull()?.Get<Monster>() is not { } herosTarget)
            return m_Pet.InCameraView ? SerachRandomMonster() : SearchNearestPlayerMonster();

        bool threatensHero = Vector3.Distance(herosTarget.Node.Position, m_PlayerGo.Position) < FoceLockMonsterDis;
        return threatensHero || !m_Pet.InCameraView ? SetLockMonster(herosTarget) : SerachRandomMonster();
    }
}
