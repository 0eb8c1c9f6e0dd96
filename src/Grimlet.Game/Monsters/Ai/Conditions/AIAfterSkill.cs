namespace Grimlet.Game;

/// <summary>A certain skill was the last to end, which makes a combination.</summary>
public sealed class AIAfterSkill : AIBaseCondition
{
    /// <summary>That skill's index.</summary>
    [Tunable] public int LastSkillId = -1;

    public override bool CheckOK() => m_Monster.GetLastSkillId() == LastSkillId;
}
