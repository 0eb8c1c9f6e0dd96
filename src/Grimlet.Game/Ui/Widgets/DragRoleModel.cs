/*
 * Spins a model with a small simulation driven by a state. Drag events only set a push, mAcc;
 * OnUpdate turns it into speed and rotation in Spin, during the drag and while coasting after
 * release. Once a coasting model stops, Return blends it back to the identity rotation and the
 * state goes idle. A new touch at any point takes over from the current rotation.
 */
namespace Grimlet.Game;

/// <summary>Lets a swipe spin a displayed model; it coasts, stops and eases back to its front view.</summary>
public sealed class DragRoleModel : Widget, IPressHandler, IDraggable
{
    private const float k_f = 0.003f;
    private const float k_friction = 180f;
    private const float k_max_acc = 7200f;

    /// <summary>The share of a push that is left one frame later.</summary>
    private const float PushDecay = 0.2f;

    /// <summary>The node that is turned about its y axis.</summary>
    [Tunable] public Node m_MainNode = null!;

    private Quaternion rotation = Quaternion.Identity;
    private State mState;
    private float mAcc;
    private float speed;
    private float mPrevDrag;
    private Quaternion mDragEndRot;
    private float mDragEndDur;
    private float mDragEndTimer;

    public event Action<PointerEvent>? OnPointerDownEvent, OnPointerUpEvent, OnDragEvent;

    public event Action<float>? OnUpdateEvent;

    private enum State { Idle, Dragging, Coasting, Returning }

    void IPressHandler.OnPointerDown(in PointerEvent pointer)
    {
        mState = State.Dragging;
        mPrevDrag = Time.Elapsed;
        OnPointerDownEvent?.Invoke(pointer);
    }

    void IPressHandler.OnPointerUp(in PointerEvent pointer)
    {
        mState = State.Coasting;
        OnPointerUpEvent?.Invoke(pointer);
    }

    void IDraggable.OnDrag(in PointerEvent pointer)
    {
        float share = pointer.Delta.X / Screen.Width, length = Math.Abs(share);
        // At least one frame long, so that several drag events in one frame do not divide by
        // almost nothing.
        float seconds = Math.Max(Time.Elapsed - mPrevDrag, Time.UnscaledDelta);
        float push = mAcc * PushDecay + (share >= 0f ? 1f : -1f) * (length * length + 2f * length * 0.06f) * 10000f / seconds;
        // The result starts at the friction value, so even a tiny push counts. From rest, a drag
        // over 0.01 of the width in 0.02 seconds gives a push of 650 and an mAcc of about 814.
        mAcc = (push >= 0f ? 1f : -1f) * Maths.Lerp(k_friction, k_max_acc, Math.Abs(push) / k_max_acc);
        mPrevDrag = Time.Elapsed;
        OnDragEvent?.Invoke(pointer);
    }

    protected override void OnUpdate()
    {
        if (mState == State.Idle)
            return;

        if (mState == State.Returning)
            Return(Time.Delta);
        else
            Spin(Time.Delta);
        OnUpdateEvent?.Invoke(Time.Delta);
        m_MainNode.LocalRotation = rotation;
    }

    private void Spin(float dt)
    {
        rotation *= Maths.Euler(0f, -speed * dt, 0f);
        int direction = Math.Sign(speed);
        // Drag grows with the square of the speed: at 200 degrees per second and no push, it slows
        // by 120 + 180 = 300 per second.
        speed += dt * (mAcc - direction * (speed * speed * k_f + k_friction));
        mAcc = Math.Abs(mAcc * PushDecay) < 5f ? 0f : mAcc * PushDecay;
        // A change of sign means that the model came to a stop within this frame; without the zero
        // it would jitter around rest and never start its return.
        if (direction * Math.Sign(speed) < 0)
            speed = 0f;
        if (speed != 0f || mState != State.Coasting)
            return;

        // The absolute value measures the shorter way round, and the cap keeps rounding from
        // giving Acos more than 1. Half a turn takes 2.3 seconds to undo, and no return takes less
        // than 0.3.
        float degreesAway = 2f * MathF.Acos(Math.Min(1f, Math.Abs(rotation.W))) * Maths.ToDegrees;
        (mState, mDragEndRot, mDragEndTimer, mDragEndDur) = (State.Returning, rotation, 0f, degreesAway / 90f + 0.3f);
    }

    private void Return(float dt)
    {
        mDragEndTimer += dt;
        rotation = Quaternion.Lerp(mDragEndRot, Quaternion.Identity, Ease.InOutSine.Apply(mDragEndTimer / mDragEndDur));
        if (mDragEndTimer >= mDragEndDur)
            mState = State.Idle;
    }
}
