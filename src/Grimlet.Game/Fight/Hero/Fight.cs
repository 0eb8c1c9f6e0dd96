/*
 * Keeps a monster locked, turns the hero's figure to it and lets the main gun fire only while the
 * lock holds. On foot, Update calls FaceToEnemy each frame, which renews the lock, then turns the
 * figure and switches the gun, and last reports to the player whether anything is locked. In a
 * vehicle the carrier is updated instead and that path is skipped. Walking turns the same node
 * through CalcAngles, but only when nothing is locked.
 */
namespace Grimlet.Game;

/// <summary>The hero's combat state: the locked monster, the facing, and with them whether the main gun is on.</summary>
public sealed partial class Fight
{
    private const string LockMarkerPath = "Prefabs/Effect/common/chooseenemy";
    private const float CheckDtTime = 0.3f;
    private const float BaseRadius = 5;
    private const float LargestShownRadius = 22;
    private const float PointBlankSqr = 0.8f;
    private const float TurnRate = 10;

    /// <summary>Figures face +y and projectiles fly along +x.</summary>
    private const float FirePointAngle = 90;

    private readonly Player m_Player;
    private readonly FightWeaponMgr m_WeaponMgr;
    private readonly CarrieMgr m_Carrier;
    private readonly Animator m_Anim;
    private readonly Node m_FootEffectNode;
    private readonly Node m_GndNode;
    private readonly Node m_FirePoint;
    private readonly FollowEnemy m_LockEnemyEffect;

    private Node m_RotateRoleNode;
    private Monster? m_LockGameEnemy;
    private FaceToEnemyType m_faceToEnemyType;
    private float m_CurTime;
    private float m_Radius = BaseRadius;
    private float m_RadiusScale = 1;
    private float m_SpecialCheckDtTime = CheckDtTime;
    private Vector3 m_FaceToPos;
    private Vector3 m_OriFirePointPos;

    /// <summary>
    /// The player must already have its weapon manager and carrier. PlayAnim comes after the fields
    /// because it uses the animator and asks the weapon manager about the second weapon.
    /// </summary>
    public Fight(Player player)
    {
        m_Player = player;
        m_WeaponMgr = player.GetWeaponMgr();
        m_Carrier = player.GetCarrier();
        m_RotateRoleNode = player.RoleNode;
        m_Anim = player.Figure.Require<Animator>();
        m_FirePoint = player.Figure.Child(GameConstVal.FirePoint);
        m_FootEffectNode = player.Node.Child("ModelNode/FootEffect");
        m_GndNode = player.Node.Child("GndNode");
        m_LockEnemyEffect = Global.gApp.gResMgr.InstantiateObj(LockMarkerPath, Global.gApp.gRoleNode).GetOrAdd<FollowEnemy>();
        PlayAnim(GameConstVal.Idle, GameConstVal.Idle);
        AdaptFireAngle();
    }

    /// <summary>How near a monster has to be for the hero to aim at it.</summary>
    public float LockRadius => m_Radius * m_RadiusScale;

    public void Update()
    {
        // The marks of the gun's reach mean nothing to a driver.
        m_FootEffectNode.Active = !HasCarrier();
        m_GndNode.Active = !HasCarrier();
        if (!HasCarrier())
        {
            FaceToEnemy();
            return;
        }
        m_Carrier.Update(BaseScene.GetDtTime());
        m_Player.SetSafe(true, true);
        // Drops a gun's hold on the facing, so that the first frame back on foot searches for a
        // target again.
        m_SpecialCheckDtTime = CheckDtTime;
    }

    /// <summary>
    /// Both limits are squares, as FindNearest compares squared distances: a radius of 5 goes in as
    /// 25, and 0.8 stands for about 0.89 units.
    /// </summary>
    public void FindLockEnemy() =>
        Lock(Aiming.FindNearest(m_Player.GetWaveMgr(), m_Player.Node.Position, LockRadius * LockRadius, PointBlankSqr));

    public void SetLockEnemy(Node? lockEnemy) => Lock(lockEnemy?.Get<Monster>());

    public Monster? GetLockMonster() => m_LockGameEnemy.OrNull();

    public Node? GetLockEnemy() => GetLockMonster()?.Node;

    public Node? GetLockEnemyTsf() => GetLockEnemy();

    /// <summary>
    /// When a gun controls the facing, a value above 0.3 skips the search and reuses the stored aim
    /// point. Otherwise it searches every frame, not at intervals, and keeps the old point if
    /// nothing is found.
    /// </summary>
    public void FaceToEnemy()
    {
        if (m_faceToEnemyType == FaceToEnemyType.FaceToEnemy)
        {
            KeepLock();
            FaceToEnemyImp();
        }
        else if (m_SpecialCheckDtTime > CheckDtTime)
        {
            FaceToEnemyImp(m_FaceToPos);
        }
        else
        {
            FindLockEnemy();
            m_FaceToPos = GetLockEnemy()?.Position ?? m_FaceToPos;
            FaceToEnemyImp();
        }
        m_Player.SetSafe(GetLockEnemy() == null, false);
    }

    /// <summary>
    /// The default position is never turned to, because the overload turns only while a monster is
    /// locked.
    /// </summary>
    public void FaceToEnemyImp() => FaceToEnemyImp(GetLockEnemy()?.Position ?? default);

    /// <summary>Turns towards a point and switches the main gun on, both only while a monster is locked.</summary>
    public void FaceToEnemyImp(Vector3 pos)
    {
        bool isLocked = GetLockEnemy() != null;
        if (isLocked)
            CalcAngles(Aiming.AngleOf(pos - m_RotateRoleNode.Position), false);
        m_WeaponMgr.SetCurMainWeaponEnabled(isLocked);
    }

    public void ForceFaceToEnemy()
    {
        if (GetLockEnemy() is { } enemy)
            CalcAngles(Aiming.AngleOf(enemy.Position - m_RotateRoleNode.Position), true);
    }

    /// <summary>
    /// Without force, each frame covers ten times its length of the remaining angle: from 0 to 90
    /// in a frame of 0.02 s gives 18. A frame of 0.1 s or more arrives at once.
    /// </summary>
    public void CalcAngles(float angleZ, bool foceFace) =>
        m_RotateRoleNode.LocalAngle = foceFace ? angleZ : Aiming.Approach(m_RotateRoleNode.LocalAngle, angleZ, TurnRate);

    public void SetFaceToEnemyType(FaceToEnemyType faceToEnemyType) => m_faceToEnemyType = faceToEnemyType;

    /// <summary>While a gun controls the facing, more than 0.3 keeps the hero turned to the last aim point.</summary>
    public void SetSpecialCheckDtTime(float checkDtTime) => m_SpecialCheckDtTime = checkDtTime;

    /// <summary>Sets how far the hero locks, and draws the ring on the ground that far out.</summary>
    public void SetRadius(float radius)
    {
        m_Radius = radius;
        // A reach of 10 gives scale 2; from 22 on the scale is 0, which hides the ring.
        var scale = new Vector3(LockRadius < LargestShownRadius ? GetRadiusLocalScale() : 0);
        m_FootEffectNode.LocalScale = scale;
        m_GndNode.LocalScale = scale;
    }

    /// <summary>
    /// m_Radius stays unscaled, so scales replace each other: 1.5 and then 2 on a radius of 5 give
    /// 10, not 15.
    /// </summary>
    public void SetRadiusScaleAndSynRadius(float radiusScale)
    {
        m_RadiusScale = radiusScale;
        SetRadius(m_Radius);
    }

    public float GetRadiusLocalScale() => LockRadius / BaseRadius;

    /// <summary>
    /// Also records where the fire point is now as the place ResetFirepointPos returns it to, so
    /// call it before anything moves that point.
    /// </summary>
    public void AdaptFireAngle()
    {
        m_FirePoint.LocalAngle = FirePointAngle;
        m_OriFirePointPos = m_FirePoint.LocalPosition;
    }

    public void ResetFirepointPos() => m_FirePoint.LocalPosition = m_OriFirePointPos;

    public void SetRotateNode(Node rotateNode) => m_RotateRoleNode = rotateNode;

    public bool HasCarrier() => m_Carrier.HasCarrier();

    public FightWeaponMgr GetFightWeaponMgr() => m_WeaponMgr;

    public void Destroy()
    {
        m_Carrier.Destroy();
        m_LockEnemyEffect.Node.Destroy();
    }

    private void KeepLock()
    {
        // With no live target the search runs every frame; a live one is compared with the others
        // only every 0.3 s.
        if (!Aiming.IsLive(m_LockGameEnemy))
        {
            FindLockEnemy();
            m_CurTime = 0;
            return;
        }
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime < CheckDtTime)
            return;

        // Subtracting keeps the overshoot, so 0.31 leaves 0.01 and the searches hold their average
        // pace.
        m_CurTime -= CheckDtTime;
        FindLockEnemy();
    }

    /// <summary>
    /// Every change of the lock goes through here, so that the marker follows the same monster as
    /// the field.
    /// </summary>
    private void Lock(Monster? monster)
    {
        m_LockGameEnemy = monster;
        m_LockEnemyEffect.SetTargetTsf(monster?.Node);
    }
}
