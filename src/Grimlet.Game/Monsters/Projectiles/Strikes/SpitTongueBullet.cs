namespace Grimlet.Game;

/// <summary>The tip of a tongue. It strikes once each time that its act arms it.</summary>
public sealed class SpitTongueBullet : HostileBullet
{
    private Action? m_TriggerMapAct;

    public override void Init(double damage, Node firePoint, float dtAngleZ, float offset, float atkRange) => m_IsInDelayDestroy = false;

    /// <summary>What to tell when it meets a wall.</summary>
    public void SetCollisionMapAct(Action action) => m_TriggerMapAct = action;

    protected override void TouchWall()
    {
        PlayHitClip();
        m_TriggerMapAct?.Invoke();
        OnHitted();
    }

    protected override void OnHeroHurt(Player hero, Node damageRange)
    {
        hero.StartBackActOnVec(Node);
        OnHitted();
    }

    private void OnHitted()
    {
        m_IsInDelayDestroy = true;
        ShowBurst(Node.Position);
    }
}
