namespace Grimlet.Game;

/// <summary>A boulder that is tossed out of sight and drops on its goal. Its body is off until it lands.</summary>
public sealed class StoneBullet : HostileBullet
{
    private const float TossHeight = 50f;
    private const float ImpactTime = 0.1f;
    private const float CraterTime = 2.1f;

    /// <summary>Seconds of the way up.</summary>
    [Tunable] public float m_UpFlyTime = 0.8f;

    /// <summary>Seconds of the way down.</summary>
    [Tunable] public float m_DropFlyTime = 0.2f;

    [Bind("stone")] private Node m_Stone = null!;

    private Vector3 m_StartPos;
    private Vector3 m_DestPos;
    private bool m_StartRun;

    /// <summary>Throws it from where it is held.</summary>
    public void Run(Vector3 destination)
    {
        Node.SetParent(Global.gApp.gBulletNode, keepWorldPose: true);
        Node.Rotation = Quaternion.Identity;
        m_StartPos = Node.Position;
        m_DestPos = destination;
        m_CurTime = 0f;
        m_StartRun = true;
    }

    protected override void OnUpdate()
    {
        if (!m_StartRun)
            return;

        m_CurTime += BaseScene.GetDtTime();
        float falling = m_CurTime - m_UpFlyTime;
        Node.Position = falling < 0f
            ? Maths.Lerp(m_StartPos, m_StartPos + Maths.Up * TossHeight, m_CurTime / m_UpFlyTime)
            : Maths.Lerp(m_DestPos + Maths.Up * TossHeight, m_DestPos, falling / m_DropFlyTime);
        if (falling >= m_DropFlyTime)
            Land();
    }

    protected override void OnHeroHurt(Player hero, Node damageRange) => hero.StartBackActOnPos(Node);

    private void Land()
    {
        m_StartRun = false;
        m_Stone.Active = false;
        InitImp();
        PlayHitClip();
        Node.Add<DelayDestroy>().SetLiveTime(ImpactTime);
        if (BulletEffect is not null)
            Arena.Spawn(BulletEffect, Node.Position).GetOrAdd<DelayDestroy>().SetLiveTime(CraterTime);
    }
}
