/*
 * Aims and fires a turret that needs no weapon manager. Init finds the fire point and player, then
 * sets the damage, which subclasses supply through CalcDamage, and the first shot's timing. Each
 * frame FaceToEnemy refreshes the target and turns the node before the gun's own update may run.
 * InitNormalBullet passes the same target on to a PatriotBullet.
 */
namespace Grimlet.Game;

/// <summary>A turret on wheels or tracks. It picks its own target, turns to it, and fires only while it has one.</summary>
public abstract class VehicleTurretGun : Gun
{
    private const float HeadStart = 0.8f;
    private const float CheckDtTime = 1.3f;
    private const float CloseEnoughSqr = 25;
    private const float AimRate = 8;
    private const float RestRate = 5;

    /// <summary>The node that turns.</summary>
    [Tunable] private Node m_RoateNode = null!;

    /// <summary>Plays the recoil.</summary>
    [Tunable] private Animator? m_Animator;

    private Monster? m_LockGameEnemy;
    private float m_CurCheckTime;

    public override void Init(FightWeaponMgr? mgr)
    {
        FirePoint = Node.Search(GameConstVal.FirePoint);
        m_Player = Node.GetInParents<Player>();
        MountFireEffect();
        InitDamage();
        // Comes after InitDamage, which sets m_DtTime; for an interval of 2 seconds the clock
        // starts at 1.6.
        m_CurTime = HeadStart * GetDtTime();
    }

    public void SetLockEnemy(Monster? lockEnemy) => m_LockGameEnemy = lockEnemy;

    /// <summary>
    /// The distances are passed squared: a range of 10 becomes 100, and 25 stands for 5.
    /// </summary>
    public void FindLockEnemy() =>
        SetLockEnemy(Aiming.FindNearest(FightScene.Current.GetWaveMgr(), Node.Position, AtkRange * AtkRange, CloseEnoughSqr));

    public void FaceToEnemy()
    {
        m_CurCheckTime += BaseScene.GetDtTime();
        if (!Aiming.IsLive(m_LockGameEnemy) || m_CurCheckTime >= CheckDtTime)
        {
            m_CurCheckTime = 0;
            FindLockEnemy();
        }
        // Rest is angle 0 relative to the parent, so an idle turret turns with its vehicle. Aiming
        // uses the world angle, because the direction to the monster is taken from world
        // positions.
        if (m_LockGameEnemy == null)
            m_RoateNode.LocalAngle = Aiming.Approach(m_RoateNode.LocalAngle, 0, RestRate);
        else
            m_RoateNode.Angle = Aiming.Approach(m_RoateNode.Angle, Aiming.AngleOf(m_LockGameEnemy.Node.Position - Node.Position), AimRate);
    }

    protected abstract double CalcDamage();

    protected override void InitDamage()
    {
        m_DtTime = Tables.GetItemDataByName(GameConstVal.WTank_turret)!.dtime;
        m_Damage = CalcDamage();
    }

    protected override void Fire()
    {
        m_Animator?.Play(GameConstVal.Attack);
        InstanceNormalBullet();
        Audio.PlayOneShot(FireClip);
    }

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Init(damage, firePoint, dtAngleZ, offset);
        if (bullet is PatriotBullet missile && m_LockGameEnemy is { } target)
            missile.SetLockMonster(target);
    }

    protected override void OnUpdate()
    {
        FaceToEnemy();
        // Without a target the base update is skipped, so whatever it counts stands still
        // meanwhile.
        if (m_LockGameEnemy != null)
            base.OnUpdate();
    }
}
