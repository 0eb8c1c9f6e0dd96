namespace Grimlet.Game;

/// <summary>The root of every monster: its record, health and speeds, and its life from the pool to the field and back.</summary>
public partial class Monster : Component
{
    /// <summary>A body shrinks away over the last of its time.</summary>
    private const float VanishTime = 0.2f;

    /// <summary>Divides the speed of a knock-back.</summary>
    [Tunable] public float Weight = 1f;

    /// <summary>The hero's speed at the start of the knock-back that this monster gives him.</summary>
    [Tunable] public float BackStartSpeed;

    /// <summary>His speed at its end.</summary>
    [Tunable] public float BackEndSpeed;

    /// <summary>Its length in seconds.</summary>
    [Tunable] public float BackTime;

    /// <summary>The tip that names a boss at its entrance; the next tip is its byword.</summary>
    [Tunable] public int NameTip;

    protected Wave? m_Wave;
    protected MonsterItem m_MonsterItem = null!;
    protected float m_MonsterSpeed = 1f;
    protected float m_CurDeadTime;
    protected float m_DeadTime;

    [Bind("BodyNode")] private Node m_BodyNode = null!;
    [Bind("HpNode")] private Node m_HpNode = null!;

    private Node? m_PlayerGo;
    private Player m_Player = null!;
    private AiBuffMgr? m_AiBuffMgr;
    private int m_Guid;
    private bool m_InDeath;

    /// <summary>The values of <see cref="MonsterItem.type"/>.</summary>
    public enum MonsterType
    {
        Normal = 1,
        Elites = 2,
        Boss = 3,
    }

    /// <summary>Whether it is dying or parked. Setting it starts the dying.</summary>
    public bool InDeath
    {
        get => m_InDeath;
        set
        {
            if (value)
                StartDying();
            else
                m_InDeath = false;
        }
    }

    /// <summary>Whether a camera sees the model.</summary>
    public bool InCameraView { get; set; }

    /// <summary>Makes it immune while it is set.</summary>
    public bool NoDamage { get; set; }

    /// <summary>Whether nothing hurts it now. The fight pauses for a boss's entrance, and he may come up on a mine.</summary>
    public bool IsImmune => NoDamage || IsInEntrance;

    /// <summary>The wave that spawned it; none while it has only been made in advance.</summary>
    public Wave? Wave => m_Wave;

    public bool IsBoss => m_MonsterItem.type == (int)MonsterType.Boss;

    private bool IsInEntrance => IsBoss && BaseScene.TimeScale == 0f;

    public int GetGuid() => m_Guid;

    public void SetGuid(int guid) => m_Guid = guid;

    public int GetMonsterId() => m_MonsterItem.tag;

    public MonsterItem GetMonsterItem() => m_MonsterItem;

    public float GetMonsterSpeed() => m_MonsterSpeed;

    public bool GetIsNormalMonster() => m_MonsterItem.type == (int)MonsterType.Normal;

    public Node GetHpNode() => m_HpNode;

    public Node GetBodyNode() => m_BodyNode;

    public float GetBackStartSpeed() => BackStartSpeed;

    public float GetBackEndSpeed() => BackEndSpeed;

    public float GetBackTime() => BackTime;

    public bool HasSkillBrokenBuff() => m_AiBuffMgr?.HasSkillBrokenBuff() ?? false;

    public bool CheckHasFireBuff() => m_AiBuffMgr?.HasFireBuff() ?? false;

    public bool CheckHasFrozenBBuff() => m_AiBuffMgr?.HasFrozenBBuff() ?? false;

    /// <summary>The status effect of that kind that it carries, if any.</summary>
    public AiBaseBuff? GetBuff(AiBuffType buffType) => m_AiBuffMgr?.GetBuff(buffType);

    /// <summary>
    /// Applies a status effect, or renews the one of that kind; <paramref name="dtTime"/> is the time between its ticks.
    /// A boss in his entrance takes none but a rage.
    /// </summary>
    public void AddBuff(AiBuffType buffType, float effectTime, double val = 0, float dtTime = 0f)
    {
        if (effectTime <= 0f || m_InDeath || (IsInEntrance && buffType != AiBuffType.MoveSpeedB))
            return;

        m_AiBuffMgr ??= new AiBuffMgr(this);
        m_AiBuffMgr.AddBuff(buffType, effectTime, val, dtTime);
    }

    /// <summary>Makes a fresh monster ready and parks it in the pool.</summary>
    public virtual void InitForCache(Node player, Wave? wave, MonsterItem monsterItem)
    {
        Revive(player, wave, monsterItem);
        SetCollisionEnable(false);
        RecycleSelf();
    }

    /// <summary>Starts a life, where the wave has put the monster.</summary>
    public virtual void Init(Node player, Wave wave, MonsterItem monsterItem)
    {
        Revive(player, wave, monsterItem);
        TakeSpeeds(wave);
        SetFullHp(monsterItem.baseHp * wave.GetHpParam(monsterItem.type));
        ResetBody();

        if (monsterItem.hasHpSlider > 0)
            Events.Broadcast(MsgIds.AddMonsterHpUi, m_Guid, m_HpNode);
        if (monsterItem.hasShowAct > 0 && !Global.gApp.gCameraActs.Enabled)
            StartEntrance(player);

        if (m_AiPauseAct is not null)
            m_AiPauseAct.Init(this);
        else
            SetActEnable(true);
        Events.Broadcast(MsgIds.CreateMonster, this);
    }

    public void SetDeadTime(float time) => m_CurDeadTime = m_DeadTime = time;

    public void SetCurDeadTime(float time) => m_CurDeadTime = time;

    /// <summary>Dies without effect or drops. With <paramref name="ingoreBroad"/> it does not count as a kill either.</summary>
    public virtual void DeadthSimple(bool ingoreBroad = false)
    {
        InDeath = true;
        SetCollisionEnable(false);
        m_Wave?.RemoveMonster(this, ingoreBroad);
        foreach (var act in m_AiBase)
            act.Death();
    }

    /// <summary>It has walked off the map.</summary>
    public void OnHittedDeathByEndBorder() => LeaveAtOnce(countsAsKill: false);

    public virtual void RecycleSelf()
    {
        InDeath = true;
        Enabled = false;
        m_AiPauseAct?.Deadth();
        SetActEnable(false);
        SetCollisionEnable(false);
        Events.Broadcast(MsgIds.RemoveMonsterHpUi, m_Guid);
        if (Global.gApp.CurScene.GetPlayerMgr() is not { } playerMgr)
        {
            DestroySelf();
            return;
        }

        playerMgr.Recycle(m_MonsterItem, this);
        SkinePlayerAnim?.Enabled = false;
    }

    public void DestroySelf()
    {
        if (!this.IsAlive())
            return;

        CloseAllAct();
        Node.Active = false;
        Node.Destroy();
    }

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        if (!m_InDeath)
        {
            m_AiBuffMgr?.Update(dt);
            return;
        }

        m_CurDeadTime -= dt;
        m_Model.Node.LocalScale = m_OriScale * Maths.Clamp01(m_CurDeadTime / VanishTime);
        if (m_CurDeadTime <= 0f)
            RecycleSelf();
    }

    protected override void OnLateUpdate()
    {
        float dt = BaseScene.GetDtTime();
        m_Rigidbody2D.Frozen = dt <= 0f;
        m_CurEffectTime -= dt;
    }

    /// <summary>Goes from the field to the pool in one step, leaving no body.</summary>
    protected void LeaveAtOnce(bool countsAsKill)
    {
        if (m_InDeath || IsImmune)
            return;

        DeadthSimple(ingoreBroad: !countsAsKill);
        RecycleSelf();
    }

    /// <summary>Forgets everything of the last life.</summary>
    private void Revive(Node player, Wave? wave, MonsterItem monsterItem)
    {
        m_AiBuffMgr?.ClearBuff();
        Array.Clear(m_TargetList);
        m_Wave = wave;
        m_InDeath = false;
        m_CheckKillB = false;
        m_UsingSkill = false;
        m_LastSkillId = NoSkill;
        m_CurEffectTime = EffectDtTime;
        m_CurDeadTime = m_DeadTime;
        Enabled = true;

        InitOnceInfo(player, monsterItem);
        ResetLook();
    }

    private void InitOnceInfo(Node player, MonsterItem monsterItem)
    {
        if (m_PlayerGo is not null)
            return;

        m_PlayerGo = player;
        m_Player = player.Require<Player>();
        m_MonsterItem = monsterItem;
        m_AiBase = [.. Node.GetAllInChildren<AiBase>()];
        m_AiPauseAct = Node.GetInChildren<AIPauseAct>();
        m_OriLayer = Node.Layer;
        m_OriMass = m_Rigidbody2D.Mass;
        Radius = m_Collider2D.Radius;
        m_OriScale = m_Model.Node.LocalScale;
        m_DamageParam = CalcDamageParam();
        SkinePlayerAnim?.Init();
    }

    private void TakeSpeeds(Wave wave)
    {
        m_OriSpeed = m_MonsterItem.aniSpeed;
        m_MonsterSpeed = m_MonsterItem.baseSpeed;
        if (m_MonsterItem.baseSpeed > 0f)
        {
            float extra = wave.GetWaveSpeedParam() + wave.GetPassData().moveSpeed;
            m_OriSpeed += extra / m_MonsterItem.baseSpeed;
            m_MonsterSpeed += extra;
        }

        SetAnimSpeed(1f);
    }

    private void StartEntrance(Node player)
    {
        var show = Node.Add<AIBossShow3001>();
        show.Init(player, this);
        show.AddApperaEffect();
    }

    private void StartDying()
    {
        if (m_DeadTime == 0f)
            SetDeadTime(MeasureDeadTime());
        SetRightBodyType(BodyType.Dynamic);
        SetAbsAnimSpeed(1f);
        if (m_InDeath)
            return;

        m_InDeath = true;
        m_Model.ShowThrough = default;
        if (m_AiBuffMgr is null)
            return;

        m_AiBuffMgr.ClearDeadthBuff();
        ResetSpeed();
    }

    /// <summary>0 while it cannot be known yet.</summary>
    private float MeasureDeadTime()
    {
        if (MAnimator is not null)
            return m_Wave?.GetDeadTime(MAnimator, m_MonsterItem) ?? 0f;
        return SkinePlayerAnim?.GetDeadTime() ?? 1f;
    }
}
