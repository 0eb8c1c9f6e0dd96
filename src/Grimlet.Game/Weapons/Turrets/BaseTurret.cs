namespace Grimlet.Game;

/// <summary>Turns to the nearest monster in range, and keeps its gun switched on while it has one.</summary>
public abstract class BaseTurret : Component, IVisibilityListener
{
    private const float CheckDtTime = 0.5f;
    private const float TurnRate = 10f;

    /// <summary>The radius that the range circle shows at scale 1.</summary>
    private const float BaseRadius = 3.571f;

    /// <summary>With a monster within the square root of this, the rest of its wave is not looked at.</summary>
    private const float CloseEnoughSqr = 3.2f;

    /// <summary>The animator of the turret's body.</summary>
    [Tunable] private Animator m_AnimTurret = null!;

    [Bind] protected Node m_AtkRange = null!;
    [Bind(GameConstVal.RotNode)] private Node m_RotateRoleNode = null!;

    protected string m_TurretAnim = "";
    private Gun? m_Gun;
    private Monster? m_LockEnemy;
    private float m_CurTime;
    private float m_RadiusSqr = 25f;

    public bool InCameraView { get; private set; }

    protected Gun Gun => m_Gun ??= Node.GetInChildren<Gun>(includeInactive: true)
        ?? throw new InvalidOperationException($"{Node.Path} has no gun.");

    /// <summary>Whether the turret looks for targets.</summary>
    protected abstract bool IsArmed { get; }

    /// <summary>The clip of an armed turret without a target.</summary>
    protected abstract string RestAnim { get; }

    public virtual void SetAtkRange(float atkRange)
    {
        m_RadiusSqr = atkRange * atkRange;
        m_AtkRange.LocalScale = new Vector3(atkRange / BaseRadius, atkRange / BaseRadius, 1f);
    }

    public virtual void PlayTurretAnim(string anim, bool forcePlay = false) => PlayBodyAnim(anim, forcePlay);

    public void SetLockEnemy(Monster? target) => m_LockEnemy = target;

    public void OnBecameVisible() => InCameraView = true;

    public void OnBecameInvisible() => InCameraView = false;

    protected void PlayBodyAnim(string anim, bool forcePlay = false)
    {
        if (anim.Length == 0 || anim == m_TurretAnim && !forcePlay)
            return;

        m_TurretAnim = anim;
        m_AnimTurret.Play(anim);
    }

    protected override void OnStart() => Gun.Enabled = false;

    protected override void OnUpdate()
    {
        if (!IsArmed)
            return;

        m_CurTime += BaseScene.GetDtTime();
        if (!Aiming.IsLive(m_LockEnemy))
        {
            m_CurTime = 0f;
            FindLockEnemy();
        }
        else if (m_CurTime >= CheckDtTime)
        {
            m_CurTime -= CheckDtTime;
            FindLockEnemy();
        }
        FaceToEnemyImp();
    }

    private void FindLockEnemy() =>
        m_LockEnemy = Aiming.FindNearest(FightScene.Current.GetWaveMgr(), Node.Position, m_RadiusSqr, CloseEnoughSqr);

    private void FaceToEnemyImp()
    {
        Gun.Enabled = m_LockEnemy is not null;
        if (m_LockEnemy is null)
        {
            PlayBodyAnim(RestAnim);
            return;
        }

        float wanted = Aiming.AngleOf(m_LockEnemy.Node.Position - m_RotateRoleNode.Position);
        m_RotateRoleNode.Angle = Aiming.Approach(m_RotateRoleNode.Angle, wanted, TurnRate);
    }
}
