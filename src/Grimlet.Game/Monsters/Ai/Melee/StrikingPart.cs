namespace Grimlet.Game;

/// <summary>On a part of a monster that hurts whoever touches it: it does no harm while the monster is frozen, stunned or dying.</summary>
public sealed class StrikingPart : Component
{
    [Bind(".")] private Collider m_Collider = null!;

    private Monster m_Monster = null!;

    protected override void OnCreate() => m_Monster = Node.GetInParents<Monster>()!;

    protected override void OnEnable() => OnUpdate();

    protected override void OnUpdate() => m_Collider.Enabled = !m_Monster.InDeath && !m_Monster.HasSkillBrokenBuff();
}
