/*
 * Marks the spot with a short effect and leaves the rest to FleeingBehavior, whose wait of 0.3
 * starts at once because IsLeaving stays true.
 */
namespace Grimlet.Game;

/// <summary>Has been freed, and runs for the camp.</summary>
public sealed class FightRescuedBehavior : FleeingBehavior
{
    private const float EffectTime = 1.5f;

    public override FightNpcPlayer.NpcBehaviorType Type => FightNpcPlayer.NpcBehaviorType.Rescued;

    protected override float WaitTime => 0.3f;

    public override void StartBehavior()
    {
        base.StartBehavior();
        m_FightNpcPlayer.PlayAnim(GameConstVal.Run);
        var effect = Global.gApp.gResMgr.InstantiateObj(EffectConfig.Npc_xiaoshiEffect);
        effect.Position = Node.Position;
        effect.GetOrAdd<DelayDestroy>().SetLiveTime(EffectTime);
    }
}
