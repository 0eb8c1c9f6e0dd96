/*
 * Moves a runner down the road in one of two ways. RunDownTheRoad sets the speeds and lets the
 * physics body carry it; once OnBecameVisible has made that body kinematic, OnUpdate shifts the
 * node itself. RunDownTheRoad has to come after Init, which clears IsOnRoad for each new life.
 */
namespace Grimlet.Game;

/// <summary>A monster without a chase that can run straight down the road. Once seen it runs on rails, through everything.</summary>
public abstract class RunnerMonster : Monster, IVisibilityListener
{
    private const float FacingDownTheRoad = 180f;

    private Vector2 m_Speed;
    private Vector2 m_DeadthSpeed;
    private bool m_UseRightBodyVec;

    /// <summary>Whether it runs down the road in this life.</summary>
    protected bool IsOnRoad { get; private set; }

    public override void Init(Node player, Wave wave, MonsterItem monsterItem)
    {
        IsOnRoad = false;
        base.Init(player, wave, monsterItem);
    }

    public virtual void OnBecameVisible()
    {
        if (!IsOnRoad)
            return;

        Node.Layer = GameConstVal.CrossMonsterLayer;
        SetRightBodyType(BodyType.Kinematic);
        m_UseRightBodyVec = false;
    }

    public void OnBecameInvisible()
    {
    }

    protected void RunDownTheRoad(float speed, float dyingSpeed)
    {
        IsOnRoad = true;
        m_UseRightBodyVec = true;
        m_Speed = new Vector2(0f, -speed);
        m_DeadthSpeed = new Vector2(0f, -dyingSpeed);
        Node.LocalAngle = FacingDownTheRoad;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsOnRoad || !Enabled)
            return;

        float dt = BaseScene.GetDtTime();
        var velocity = InDeath ? m_DeadthSpeed : m_Speed;
        // Only one of the two ways may move it, so the body's velocity is zero while the node is
        // shifted below. At speed 4, a step of 0.02 seconds shifts it by 0.08.
        SetSpeed(m_UseRightBodyVec ? velocity * BaseScene.TimeScale : Vector2.Zero);
        if (!m_UseRightBodyVec)
            Node.Position += (velocity * dt).WithZ();
    }
}
