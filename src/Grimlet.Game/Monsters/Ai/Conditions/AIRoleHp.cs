namespace Grimlet.Game;

/// <summary>The hero's health is within a range.</summary>
public sealed class AIRoleHp : AIBaseCondition
{
    /// <summary>The least health.</summary>
    [Tunable] public float MinHp;

    /// <summary>The most health.</summary>
    [Tunable] public float MaxHp;

    public override bool CheckOK() => m_Player?.GetPlayerData().GetHp() is { } hp && hp >= MinHp && hp <= MaxHp;
}
