namespace Grimlet.Game;

/// <summary>A turret's body: it turns to the nearest monster in range, and keeps its gun on only while it has one.</summary>
public abstract class BaseTurret : Component, IVisibilityListener
{
    private const float CloseEnoughSqr = 3.2f;
    private const float TurnRate = 10f;

    /// <summary>The circle that shows its range.</summary>
    [Tunable] protected Node? m_AtkRange;

    /// <summary>The radius of that circle at scale 1.</summary>
    [Tunable] protected float m_BaseRadius = 3.571f;

    /// <summary>Seconds between searches for a nearer monster.</summary>
    [Tunable] protected float m_CheckDtTime = 0.5f;

    [Bind("RotNode")] protected Node m_RotateRoleNode = null!;

    protected Gun m_Gun = null!;

    private float m_Radius = 5f;
    private float m_CurTime;
    private Monster? m_LockGameEnemy;

    public bool InCameraView { get; private set; }

    public virtual void SetAtkRange(float atkRange)
    {
        m_Radius = atkRange;
        m_AtkRange?.LocalScale = new Vector3(atkRange / m_BaseRadius, atkRange / m_BaseRadius, 1f);
    }

    public abstract void PlayTurretAnim(string anim, bool forcePlay);

    public void OnBecameVisible() => InCameraView = true;

    public void OnBecameInvisible() => InCameraView = false;

    protected override void OnCreate() => m_Gun = Node.GetInChildren<Gun>(includeInactive: true)!;

    /// <summary>Shows that it has nothing to shoot at.</summary>
    protected abstract void PlayIdle();

    /// <summary>One frame of searching and turning.</summary>
    protected void Aim()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_LockGameEnemy.OrNull()?.InDeath != false)
        {
            m_CurTime = 0f;
            FindLockEnemy();
        }
        else if (m_CurTime >= m_CheckDtTime)
        {
            m_CurTime -= m_CheckDtTime;
            FindLockEnemy();
        }

        m_Gun.Enabled = m_LockGameEnemy is not null;
        if (m_LockGameEnemy is null)
        {
            PlayIdle();
            return;
        }

        float wanted = (m_LockGameEnemy.Node.Position - m_RotateRoleNode.Position).XY().Angle() - 90f;
        m_RotateRoleNode.Angle += Maths.DeltaAngle(m_RotateRoleNode.Angle, wanted) * BaseScene.GetDtTime() * TurnRate;
    }

    private void FindLockEnemy()
    {
        m_LockGameEnemy = null;
        if (Global.gApp.CurScene is not FightScene scene)
            return;

        float best = float.PositiveInfinity;
        foreach (var (_, wave) in scene.GetWaveMgr().GetWaves())
        {
            foreach (var monster in wave.GetMonsters())
            {
                float distanceSqr = Vector3.DistanceSquared(monster.Node.Position, Node.Position);
                if (distanceSqr > m_Radius * m_Radius || distanceSqr >= best)
                    continue;

                best = distanceSqr;
                m_LockGameEnemy = monster;
                if (best <= CloseEnoughSqr)
                    break;
            }
        }
    }
}
