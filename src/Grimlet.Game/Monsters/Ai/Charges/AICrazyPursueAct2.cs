/*
 * Runs ChargeAct's charge with its own animation and rush effect, making the monster unstoppable
 * in Begin and calling ResetStaticByRigidProp when the act is restored.
 */
namespace Grimlet.Game;

/// <summary>One long charge that nothing can push aside.</summary>
public sealed class AICrazyPursueAct2() : ChargeAct(skillTime: 1.4f, distance: 7f)
{
    protected override string Anim => MonsterAnim.Skill02;

    protected override string RushEffect => "Prefabs/Effect/enemy/3009_skill02";

    protected override void Begin()
    {
        base.Begin();
        m_Monster.SetUnstoppable();
    }

    protected override void Restore() => m_Monster.ResetStaticByRigidProp();
}
