namespace Grimlet.Game;

/// <summary>A bubble that takes the next hit.</summary>
public sealed class ShieldBuff : BaseBuff
{
    public override void Init(Player player, BuffMgr buffMgr, float duration, int buffId, float val = 0, float val2 = 0, float val3 = 0)
    {
        base.Init(player, buffMgr, duration, buffId);
        CreateParticle(Global.gApp.gResMgr.LoadPrefab(EffectConfig.ShieldBuffEffect));
    }

    public override void Destroy()
    {
        base.Destroy();

        // A hit may end it long before the time that the HUD counts down.
        Events.Broadcast(MsgIds.AddFightUICountItem, nameof(GameProp.ShieldProp), nameof(GameProp.ShieldProp), 0f);
    }
}
