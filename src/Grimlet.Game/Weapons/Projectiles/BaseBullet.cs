namespace Grimlet.Game;

/// <summary>
/// Every projectile, explosion and damage area: its damage, whose it is, and how its contacts reach the kind's own rules.
/// </summary>
public partial class BaseBullet : Component, ITriggerEnter
{
    public const int MainBulletStartIndex = 1;
    public const int MainBulletEndIndex = 1000;
    public const int SecondWpnBulletStartIndex = 1001;
    public const int SecondWpnBulletEndIndex = 1900;
    public const int PetBulletStartIndex = 2001;
    public const int PetBulletEndIndex = 2900;
    public const int RescueBulletStartIndex = 6001;
    public const int RescueBulletEndIndex = 7000;

    /// <summary>The speed at which a hit monster starts to fall back.</summary>
    [Tunable] public float BackStartSpeed = 1f;

    /// <summary>Its speed at the end of the knock-back.</summary>
    [Tunable] public float BackEndSpeed = 0.5f;

    /// <summary>Seconds that the knock-back lasts.</summary>
    [Tunable] public float BackTime = 0.2f;

    /// <summary>The factor on the damage of traps and areas that ask for it.</summary>
    [Tunable] public float DamageCoefficient = 1f;

    /// <summary>Whose hit it is, unless the gun says otherwise.</summary>
    [Tunable] protected WeaponBulletId m_BulletId;

    /// <summary>Seconds of fight time that it lives.</summary>
    [Tunable] protected float m_LiveTime = 1f;

    /// <summary>Seconds for which a flash or beam does damage.</summary>
    [Tunable] protected float m_EffectTime = 0.08f;

    /// <summary>Seconds for which a flash or beam is seen.</summary>
    [Tunable] protected float m_ShowTime = 0.2f;

    /// <summary>The reach of a beam.</summary>
    [Tunable] protected float m_Length = 10f;

    /// <summary>Units a second.</summary>
    [Tunable] protected float m_Speed;

    protected double m_MaxMonsterHpParam;
    protected double m_ExternDamageParam;
    protected double m_Damage;
    protected float m_CurTime;

    /// <summary>It has finished: it neither moves nor hits any more.</summary>
    protected bool m_IsInDelayDestroy;

    protected bool m_HaseWpnSkillBuff;
    protected Collider? m_Collider2D;
    protected Body? m_Rigidbody2D;

    private readonly List<RayHit> m_NearMuzzle = [];
    private string m_Name = "";

    // What a gun's skill tells one shot; each kind gives them its own meaning.
    public double Param1 { get; set; }

    public double Param2 { get; set; }

    public double Param3 { get; set; }

    public double Param4 { get; set; }

    public double Param5 { get; set; }

    /// <summary>Shows the hit effect even on a monster that has just shown one.</summary>
    public bool ForceAddHitEffect { get; set; }

    public double BulletDamage { get => m_Damage; set => m_Damage = value; }

    protected static Node BulletNode => Global.gApp.gBulletNode;

    /// <summary>The top of its template, which is what is moved and removed.</summary>
    protected virtual Node Root => Node;

    protected virtual bool IgnoresContacts => m_IsInDelayDestroy;

    /// <summary>The node that holds a projectile of several parts; its own where the template has no such holder.</summary>
    protected Node Holder => Node.Parent is { } parent && parent != BulletNode ? parent : Node;

    /// <summary>Starts a shot from a fire point, turned by an angle and moved sideways by an offset.</summary>
    public virtual void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f) => InitImp();

    public void InitImp()
    {
        m_IsInDelayDestroy = false;
        m_CurTime = 0f;
        SetSimulated(true);
    }

    public virtual void InitBulletPose(double damage, Node firePoint, float dtAngleZ, float offset)
    {
        m_Damage = damage;
        Node.Rotation = Maths.AboutZ(firePoint.AxisX.XY().Angle() + dtAngleZ);
        Node.Position = (firePoint.Position + Node.AxisY * offset).WithZ(0f);
    }

    public void SetBulletId(WeaponBulletId id) => m_BulletId = id;

    public WeaponBulletId GetBulletId() => m_BulletId;

    public void SetLiveTime(float liveTime) => m_LiveTime = liveTime;

    public void SetHasSkillBuff() => m_HaseWpnSkillBuff = true;

    public void SetName(string name) => m_Name = name;

    public float GetBackStartSpeed() => BackStartSpeed;

    public float GetBackEndSpeed() => BackEndSpeed;

    public float GetBackTime() => BackTime;

    public void ResetParam()
    {
        Param1 = Param2 = Param3 = Param4 = Param5 = 0;
        ForceAddHitEffect = false;
    }

    /// <summary>
    /// Adds a multiple of the damage to each hit, capped at a share of the monster's full health when that share is above 0.
    /// </summary>
    public void SetExternDamageInfo(double maxMonsterHpParam, double maxDamageParam)
    {
        m_MaxMonsterHpParam = maxMonsterHpParam;
        m_ExternDamageParam = maxDamageParam;
    }

    public double GetDamage() => m_Damage;

    public double GetDamage(Monster monster)
    {
        if (m_ExternDamageParam <= 0)
            return m_Damage;

        double extra = m_Damage * m_ExternDamageParam;
        return m_Damage + (m_MaxMonsterHpParam > 0 ? Math.Min(extra, monster.GetMaxHp() * m_MaxMonsterHpParam) : extra);
    }

    /// <summary>Ends it: one from the pool goes back there, any other is destroyed.</summary>
    public virtual void Recycle()
    {
        m_IsInDelayDestroy = true;
        SetSimulated(false);
        if (m_Name.Length == 0)
        {
            Root.Destroy();
            return;
        }

        m_BulletEffect.OrNull()?.Active = false;
        m_HaseWpnSkillBuff = false;
        SetExternDamageInfo(0, 0);
        Global.gApp.gGameCtrl.BulletCache.Recycle(m_Name, this);
    }

    public virtual void InitForCache() => SetSimulated(false);

    public virtual void OnTriggerEnter(Collider other)
    {
        if (IgnoresContacts)
            return;

        switch (other.Node.Tag)
        {
            case GameConstVal.MapTag:
                OnWall();
                break;
            case GameConstVal.ShieldTag:
                OnShield(other);
                break;
            case GameConstVal.MonsterTag when MonsterOf(other) is { } monster:
                OnMonster(monster);
                break;
        }
    }

    /// <summary>The monster whose body a collider is, if it is one.</summary>
    protected static Monster? MonsterOf(Collider other) =>
        other.IsAlive() && other.Node.Tag == GameConstVal.MonsterTag ? other.Node.GetInParents<Monster>() : null;

    protected static bool IsFlying(Monster monster) => monster.Node.Layer == GameConstVal.FlyMonsterLayer;

    protected virtual void OnWall()
    {
    }

    protected virtual void OnMonster(Monster monster)
    {
    }

    protected virtual void OnShield(Collider shield)
    {
    }

    /// <summary>The usual start: live, among the fight's bullets, posed at the fire point and showing its flight effect.</summary>
    protected void Launch(double damage, Node firePoint, float dtAngleZ, float offset)
    {
        InitImp();
        JoinBullets();
        InitBulletPose(damage, firePoint, dtAngleZ, offset);
        InitBulletEffect(firePoint, true);
    }

    /// <summary>
    /// The first monster or wall between a gun's owner and its muzzle. A shot that only starts at the muzzle would be past it already.
    /// </summary>
    protected bool FindBeforeMuzzle(Node firePoint, out RayHit first)
    {
        first = default;
        if (firePoint.Name != GameConstVal.FirePoint || firePoint.Parent is not { } owner)
            return false;

        var from = owner.Position.XY();
        var way = Node.Position.XY() - from;
        Physics.RaycastAll(from, way, way.Length(), GameConstVal.LasserMask, m_NearMuzzle);

        // A shield does not cover its bearer from a gun that reaches behind it.
        first = m_NearMuzzle.Find(static hit => hit.Collider.Node.Tag != GameConstVal.ShieldTag);
        return first.Collider is not null;
    }

    protected void JoinBullets()
    {
        if (Root.Parent != BulletNode)
            Root.SetParent(BulletNode);
    }

    /// <summary>Stops it moving and hitting, but leaves it to be seen.</summary>
    protected void Finish()
    {
        m_IsInDelayDestroy = true;
        Node.Get<Collider>()?.Enabled = false;
    }

    /// <summary>Adds this frame's fight time to its age, and tells whether that has reached a limit.</summary>
    protected bool AgeTo(float limit)
    {
        m_CurTime += BaseScene.GetDtTime();
        return m_CurTime >= limit;
    }

    /// <summary>Hands its source and skill values to a part or an offspring.</summary>
    protected void PassOn(BaseBullet heir)
    {
        heir.m_BulletId = m_BulletId;
        heir.Param1 = Param1;
        heir.Param2 = Param2;
    }

    private void SetSimulated(bool on)
    {
        Enabled = on;
        m_Collider2D ??= Node.Get<Collider>();
        m_Rigidbody2D ??= Node.Get<Body>();
        m_Collider2D?.Enabled = on;
        m_Rigidbody2D?.Enabled = on;
    }
}
