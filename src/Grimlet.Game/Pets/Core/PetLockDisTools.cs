/*
 * Measures the way from the pet's node to a locked node at each Update, and from it breaks off,
 * turns the node or sets the pet's speed. It is no component, so its owner has to call Update,
 * which does nothing until SetLockTsf has given it a live node.
 */
namespace Grimlet.Game;

/// <summary>Breaks a skill off when its target is too far away, and can face the target and keep in a band round it.</summary>
public sealed class PetLockDisTools(Node ownnerTsf, BasePet pet)
{
    private Node? m_LockTransform;
    private Vector3 m_Offset;
    private float m_FollowSpeed = 10f;
    private Action? m_BreakCallBack;
    private bool m_FollowState = true;
    private bool m_RotateState = true;

    public float MaxRadio { get; set; } = 1f;

    public float MinRadio { get; set; } = 0.5f;

    public float BreakDis { get; set; } = 8f;

    public void SetLockTsf(Node? lockTsf)
    {
        m_LockTransform = lockTsf;
        m_Offset = lockTsf?.Get<CircleCollider>() is { } collider ? (collider.Offset * lockTsf.LocalScale.X).WithZ() : Vector3.Zero;
    }

    public void SetFollowState(bool follow) => m_FollowState = follow;

    public void SetRotateState(bool rotate) => m_RotateState = rotate;

    public void SetFollowSpeed(float speed) => m_FollowSpeed = speed;

    public void SetBreakCall(Action action) => m_BreakCallBack = action;

    public void Update()
    {
        if (!m_LockTransform.IsAlive())
            return;

        var target = m_LockTransform.Position + m_Offset.Rotated(m_LockTransform.LocalAngle);
        var way = target - ownnerTsf.Position;
        float distance = way.Length();
        // The return matters: the callback may have ended the skill, and the old way must not turn
        // or move the pet after that.
        if (distance > BreakDis && m_BreakCallBack is not null)
        {
            m_BreakCallBack();
            return;
        }

        if (m_RotateState)
            ownnerTsf.LocalAngle = Aiming.AngleOf(way);
        // With the default band, a target 1.2 away is approached, one at 0.8 sets the speed to
        // zero and one at 0.3 is backed away from.
        if (m_FollowState)
            pet.SetSpeed(way.Normalized().XY() * (distance > MaxRadio ? m_FollowSpeed : distance < MinRadio ? -m_FollowSpeed : 0f));
    }
}
