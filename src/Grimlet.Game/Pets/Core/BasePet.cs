namespace Grimlet.Game;

/// <summary>A companion that fights beside the hero. It holds the current state; the states and acts on its node do the work.</summary>
public abstract class BasePet : Component, IVisibilityListener
{
    [Bind(".")] private Body? m_Rigidbody2D;
    [Bind(".")] private CircleCollider? m_CircleCollider2D;
    [Bind] private Node m_NameNode = null!;

    private Player m_Player = null!;
    private PetBaseState? m_CurState;
    private Animator m_Animator = null!;
    private FightClockAnimator m_AnimClock = null!;
    private PetAutoPath m_AutoPath = null!;
    private string m_CurPetName = "";
    private int m_Guid = -1;

    /// <summary>The name of the item that gives the pet its label, interval and level.</summary>
    public abstract string ItemName { get; }

    /// <summary>The source under which the pet's hits are booked.</summary>
    public virtual WeaponBulletId BulletId => WeaponBulletId.None;

    public ItemItem Item => PetDamage.ItemOf(ItemName);

    public float CircleRadio { get; set; }

    public bool InCameraView { get; set; }

    /// <summary>Whether asking for the clip that was asked for last starts it again.</summary>
    protected virtual bool RestartsClips => false;

    public virtual void Init(Node playerGo, int guid)
    {
        m_Guid = guid;
        m_Player = playerGo.Require<Player>();
        m_Animator = Node.GetInChildren<Animator>() ?? throw new InvalidOperationException($"{Node.Path} has no animated model.");
        m_AnimClock = m_Animator.Node.GetOrAdd<FightClockAnimator>();
        m_AutoPath = Node.Add<PetAutoPath>();
        CircleRadio = (m_CircleCollider2D?.Radius ?? 0f) * Node.LocalScale.X;
        InitStates(playerGo);
        Appear();
        InitName();
    }

    public void InitName() => Events.Broadcast(MsgIds.AddPetName, m_Guid, Tip.Text(Item.sourceLanguage), 1, m_NameNode);

    public PetBaseState? GetCurState() => m_CurState;

    public PetAutoPath GetAutoPathComp() => m_AutoPath;

    public Player GetPlayer() => m_Player;

    public virtual void SetSpeed(Vector2 speed) => m_Rigidbody2D?.Velocity = speed;

    public virtual void ChangeToLockMonsterState() => EndCurState();

    public virtual void ChangeToAtkState(Node? monsterTsf, Monster? monster, float monsterRadio) => EndCurState();

    public virtual void ChangeToPursueState() => EndCurState();

    public virtual void ChangeToFlashState() => EndCurState();

    public virtual bool CheckLockMonsterState() => false;

    public virtual bool CheckPursueState() => false;

    public virtual bool CheckFlashState() => false;

    public virtual bool CheckAtkState() => false;

    public void ChangeState(PetBaseState state)
    {
        EndCurState();
        m_CurState = state;
        state.StartState();
    }

    public void EndCurState()
    {
        if (m_CurState is null)
            return;

        m_CurState.EndState();
        m_CurState = null;
        SetSpeed(Vector2.Zero);
    }

    public virtual void PlayAnim(string name, int layer = -1, float normalizedTime = 0f)
    {
        if (name == m_CurPetName && !RestartsClips)
            return;

        m_CurPetName = name;
        PlayAnimAbs(name, layer, normalizedTime);
    }

    public void PlayAnimAbs(string name, int layer = -1, float normalizedTime = 0f) =>
        m_Animator.Play(name, Math.Max(layer, 0), normalizedTime);

    public void SetAnimSpeed(float speed) => m_AnimClock.Speed = speed;

    public void SetColliderTriggerEnable(bool isTrigger) => m_CircleCollider2D?.IsTrigger = isTrigger;

    /// <summary>Turns the pet to a place at once.</summary>
    public void Face(Vector3 place) => Node.LocalAngle = Aiming.AngleOf(place - Node.Position);

    public void OnBecameVisible()
    {
        InCameraView = true;
        SetColliderTriggerEnable(false);
    }

    /// <summary>Out of sight a pet passes through walls, so that it never gets lost.</summary>
    public void OnBecameInvisible()
    {
        InCameraView = false;
        SetColliderTriggerEnable(true);
    }

    protected abstract void InitStates(Node playerGo);

    /// <summary>Puts the new pet in its place and enters its first state.</summary>
    protected virtual void Appear() => ChangeToFlashState();

    protected override void OnDestroy() => Events.Broadcast(MsgIds.AddPetName, m_Guid, "", -1, m_NameNode);
}
