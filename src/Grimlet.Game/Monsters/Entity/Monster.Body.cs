namespace Grimlet.Game;

// The physics body and its layer.
public partial class Monster
{
    private const int NoLayer = -100;
    private const float ImmovableDrag = 10_000f;
    private const float ImmovableMass = 100_000f;
    private const float UnstoppableMass = 1e9f;

    [Bind(".")] private Body m_Rigidbody2D = null!;
    [Bind(".")] private CircleCollider m_Collider2D = null!;

    private int m_OriLayer = NoLayer;
    private float m_OriMass;

    /// <summary>Whether it is in or near the view. Out of it, it is not animated and passes through walls.</summary>
    public bool InShadowView
    {
        get;
        set
        {
            field = value;
            SkinePlayerAnim?.ShadowViewStateChanged(value);
            CheckLayerChanged();
        }
    }

    public Body Body => m_Rigidbody2D;

    public CircleCollider Collider => m_Collider2D;

    /// <summary>The radius of its body, as its template gives it.</summary>
    public float Radius { get; private set; }

    /// <summary>What its status effects make of its speed: 1 without any, 0 at the least.</summary>
    public float SpeedFactor => 1f + (m_AiBuffMgr?.GetIncMoveSpeed() ?? 0f);

    public virtual void SetCollisionEnable(bool enable)
    {
        m_Rigidbody2D.Enabled = enable;
        m_Collider2D.Enabled = enable;
    }

    public void SetCollidierEnable(bool enable) => m_Collider2D.Enabled = enable;

    public void SetIsTrigger(bool isTrigger) => m_Collider2D.IsTrigger = isTrigger;

    public virtual void SetRightBodyType(BodyType type) => m_Rigidbody2D.Type = type;

    /// <summary>Sets the velocity, which a static body ignores.</summary>
    public void SetAbsSpeed(Vector2 speed) => m_Rigidbody2D.Velocity = speed;

    /// <summary>Sets the velocity, as slowed or hastened by its status effects.</summary>
    public void SetSpeed(Vector2 speed) => SetAbsSpeed(speed * SpeedFactor);

    /// <summary>Makes it too heavy to be pushed.</summary>
    public void SetStaticByRigidProp()
    {
        m_Rigidbody2D.Drag = ImmovableDrag;
        m_Rigidbody2D.Mass = ImmovableMass;
    }

    /// <summary>Makes it plough through whatever it meets, until <see cref="ResetStaticByRigidProp"/>.</summary>
    public void SetUnstoppable() => m_Rigidbody2D.Mass = UnstoppableMass;

    public void ResetStaticByRigidProp()
    {
        m_Rigidbody2D.Drag = 0f;
        m_Rigidbody2D.Mass = m_OriMass;
    }

    /// <summary>Lets a vehicle shove it aside, even in the middle of an act.</summary>
    public virtual void HittedByCarChangeRightBodyProp()
    {
        if (m_UsingSkill)
            SetRightBodyType(BodyType.Dynamic);
        ResetStaticByRigidProp();
    }

    protected virtual void CheckLayerChanged()
    {
        if (m_OriLayer != NoLayer)
            Node.Layer = InShadowView || m_UsingSkill ? m_OriLayer : GameConstVal.CrossMonsterLayer;
    }

    private void ResetBody()
    {
        SetCollisionEnable(true);
        SetIsTrigger(false);
        SetRightBodyType(BodyType.Dynamic);
        SetAbsSpeed(Vector2.Zero);
        ResetStaticByRigidProp();
        CheckLayerChanged();
    }
}
