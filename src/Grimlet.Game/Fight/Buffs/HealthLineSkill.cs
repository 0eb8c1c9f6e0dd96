namespace Grimlet.Game;

/// <summary>A component of the hero that reacts when the health comes to a line.</summary>
public abstract class HealthLineSkill : Component
{
    private const float Tolerance = 0.2f;

    /// <summary>The health at which it acts.</summary>
    [Tunable] public float HpLine = 1;

    /// <summary>How many more times it acts.</summary>
    [Tunable] public int TriggerTimes = 1;

    private readonly Subscriptions m_Listeners = new();

    protected BuffMgr Buffs => Node.Require<Player>().GetBuffMgr();

    protected abstract void OnLineReached();

    protected virtual void OnAwayFromLine()
    {
    }

    protected override void OnStart() => m_Listeners.Add(MsgIds.MainRoleHpChange, OnHpChange);

    protected override void OnDestroy() => m_Listeners.Clear();

    private void OnHpChange(float hp, float maxHp)
    {
        if (MathF.Abs(hp - HpLine) >= Tolerance)
        {
            OnAwayFromLine();
        }
        else if (TriggerTimes > 0)
        {
            TriggerTimes--;
            OnLineReached();
        }
    }
}
