namespace Grimlet.Game;

/// <summary>Stamina, in the passes that use it: running drains it and standing refills it. It never expires.</summary>
public sealed class PlayerEnergy : BaseBuff
{
    private const string HudKey = nameof(GameProp.PlayerEnergyProp);
    private const float Full = 100;
    private const float RefillRate = 20;
    private const float DrainRate = 14;

    public override void Init(Player player, BuffMgr buffMgr, float duration, int buffId, float val = 0, float val2 = 0, float val3 = 0) =>
        base.Init(player, buffMgr, duration, buffId, Full);

    public override void Update(float dt)
    {
        m_Val = Math.Clamp(m_Val + (m_Player.Idle ? RefillRate : -DrainRate) * dt, 0, Full);
        Events.Broadcast(MsgIds.UpdatePlayerEnergy, HudKey, HudKey, m_Val / Full);
    }
}
