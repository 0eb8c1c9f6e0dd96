namespace Grimlet.Game;

/// <summary>
/// A fist on the end of a stretching arm. It stays a child of its fire point, and its life waits while its monster is frozen.
/// </summary>
public class StretchHandBullet : HostileFlyer
{
    /// <summary>The arm, which reaches back to the fire point.</summary>
    [Bind("Arm")] private Beam? m_Arm;

    private AiBase? m_AiBase;
    private Action? m_TriggerMapAct;

    protected override float LifeStep => m_AiBase?.GetDtTime() ?? base.LifeStep;

    public void SetBulletSpeed(float speed) => m_Speed = speed;

    public void SetAiBase(AiBase aiBase) => m_AiBase = aiBase;

    /// <summary>What to tell when it meets a wall.</summary>
    public void SetCollisionMapAct(Action action) => m_TriggerMapAct = action;

    public override void Init(double damage, Node firePoint, float dtAngleZ, float offset, float atkRange)
    {
        InitImp();
        Node.Position = firePoint.Position;
        Node.Rotation = firePoint.Rotation;
        m_Arm?.Target = firePoint;
    }

    protected override void OnUpdate()
    {
        if (m_AiBase is { HasLiveMonster: false })
            Vanish();
        base.OnUpdate();
    }

    protected override void TouchWall()
    {
        PlayHitClip();
        m_TriggerMapAct?.Invoke();
        Vanish();
    }

    protected override void OnHeroHurt(Player hero, Node damageRange)
    {
        hero.StartBackActOnPos(Node);
        Burst(damageRange.Position);
    }
}

/// <summary>The last boss's fist.</summary>
public sealed class StretchHand4001Bullet : StretchHandBullet;
