namespace Grimlet.Game;

/// <summary>The monster's share of its health is within a range.</summary>
public sealed class AIMonsterHpRate : AIBaseCondition
{
    /// <summary>The least share.</summary>
    [Tunable] public float MinHpRate;

    /// <summary>The greatest share.</summary>
    [Tunable] public float MaxHpRate = 1f;

    public override bool CheckOK() => m_Monster.GetHpRate() >= MinHpRate && m_Monster.GetHpRate() <= MaxHpRate;
}
