namespace Grimlet.Game;

/// <summary>A homing flight: out of the barrel at a slant, then ever more sharply towards the monster that the hero has locked.</summary>
public class PatriotRocketFly : Component
{
    private const float ArrivalDistance = 1f;

    /// <summary>The share of the flight time spent turning onto the target.</summary>
    [Tunable] public float FaceToEnemyTimeRate = 0.85f;

    /// <summary>The share flown straight before that, at most what the turn leaves.</summary>
    [Tunable] public float UnLockTimeRate = 0.85f;

    protected Monster? m_LockMonster;

    /// <summary>The place it flies to when it no longer follows a monster.</summary>
    protected Vector3? m_LockPos;

    private float m_UnLockTime;
    private float m_FaceToTargetTime;
    private float m_CurTime;
    private float m_Speed;
    private Action? m_ReachCall;

    public void Init(Node firePoint, float angle, float radio, float liveTime, float speed, Action reachCallBack)
    {
        m_ReachCall = reachCallBack;
        m_Speed = speed;
        m_FaceToTargetTime = FaceToEnemyTimeRate * liveTime;
        m_UnLockTime = MathF.Min(UnLockTimeRate * Rng.Range(0.5f, 1.2f), 1f - FaceToEnemyTimeRate) * liveTime;

        var aim = firePoint.AxisX;
        var roll = Quaternion.CreateFromAxisAngle(aim, (angle + Rng.Range(-10, 10)) * Maths.ToRadians);
        var outward = Vector3.Transform(firePoint.AxisY, roll);
        float slant = Rng.Range(0.5f, 0.75f) * (Rng.Chance(0.5f) ? 1f : -1f);
        Node.Position = firePoint.Position + outward * radio;
        Node.Rotation = Projectile.Pointing(outward * slant + aim * Rng.Range(0.5f, 1f));
        GenerateLockMonster();
    }

    protected virtual void GenerateLockMonster() =>
        m_LockMonster ??= Global.gApp.CurScene.GetMainPlayerComp()?.GetFight().GetLockEnemy()?.Get<Monster>();

    protected override void OnUpdate()
    {
        GenerateLockMonster();
        float dt = BaseScene.GetDtTime();
        if (m_LockMonster is null || dt <= 0f)
            return;

        if (m_LockMonster.InDeath)
            m_LockPos ??= m_LockMonster.Node.Position;
        m_CurTime += dt;
        if (m_CurTime >= m_UnLockTime)
        {
            var way = (m_LockPos ?? m_LockMonster.Node.Position) - Node.Position;
            if (m_LockPos is not null && way.Length() <= ArrivalDistance)
            {
                m_ReachCall?.Invoke();
                return;
            }

            Node.Rotation = Projectile.Pointing(Maths.Lerp(Node.AxisX, way.Normalized(), (m_CurTime - m_UnLockTime) / m_FaceToTargetTime));
        }

        // One that dives skims the ground instead of vanishing below it.
        var next = Node.Position + Node.AxisX * (m_Speed * dt);
        Node.Position = next.WithZ(MathF.Min(next.Z, 0f));
    }
}
