namespace Grimlet.Game;

// Moving, and everything that takes the movement away from the player.
public sealed partial class Player
{
    private MoveLocks m_LockMove;
    private DelayCallBack? m_LockRelease;

    /// <summary>What can hold the hero still. Each ends by itself, and he moves again when none is left.</summary>
    [Flags]
    private enum MoveLocks
    {
        None = 0,
        Timed = 1,
        KnockBack = 2,
        Scene = 4,
    }

    public bool IsMoveLocked => m_LockMove != MoveLocks.None;

    public void Move(float sx, float sy)
    {
        if (!IsMoveLocked)
            m_Fight.Move(sx, sy);
    }

    public void MoveCarMode(float sx, float sy)
    {
        if (!IsMoveLocked)
            m_Fight.MoveCarMode(sx, sy);
    }

    public float GetSpeed()
    {
        float speed = m_Speed * (1 + m_BuffMgr.GetIncMoveSpeed());
        return m_EnableVIT && !m_BuffMgr.HasEnergy() ? speed / 2 : speed;
    }

    public void AddSpeed(float multiple) => m_Speed *= 1 + multiple;

    public void SetSpeed(Vector2 speedVec, float speedVal)
    {
        m_Rigidbody2D.Velocity = speedVec * speedVal;
        if (m_InNormalScene)
            m_Fight.SetMoveAnimSpeed(speedVal / m_BaseSpeed);
    }

    /// <summary>Holds the hero still for a while. A release that is already pending starts again with its own length.</summary>
    public void LockMove(float time)
    {
        if (time <= 0)
            return;

        m_Fight.Move(0, 0);
        m_LockMove |= MoveLocks.Timed;
        if (m_LockRelease.IsAlive())
            m_LockRelease.ResteTime();
        else
            m_LockRelease = DelayCallBack.On(new Node("lockCallBack", Node), time, EndTimedLock);
    }

    /// <summary>Holds the hero for a scripted scene, or lets him go, also from a timed lock.</summary>
    public void SetLockState(bool lockState)
    {
        if (lockState)
        {
            m_LockMove |= MoveLocks.Scene;
            return;
        }
        m_LockMove &= ~MoveLocks.Scene;
        EndTimedLock();
    }

    /// <summary>Takes the hero and his pets off the field for good, aboard something that will carry his node along.</summary>
    public void Board()
    {
        DestroyCarrier(true);
        SetLockState(true);
        SetColliderState(false);
        m_Fight.SetLockEnemy(null);
        foreach (var part in Node.Children)
            part.Active = false;
        foreach (var pet in Global.gApp.gRoleNode.GetAllInChildren<BasePet>())
            pet.Node.Active = false;
        Enabled = false;
    }

    public void EndBackAct()
    {
        m_LockMove &= ~MoveLocks.KnockBack;
        m_BackAct.Enabled = false;
    }

    /// <summary>Knocks the hero back along the hitting node's x axis.</summary>
    public void StartBackActOnVec(Node source)
    {
        if (TryStartBackAct())
            m_BackAct.OnHit_Vec(source);
    }

    /// <summary>Knocks the hero away from the hitting node.</summary>
    public void StartBackActOnPos(Node source)
    {
        if (!m_BackAct.Enabled && TryStartBackAct())
            m_BackAct.OnHit_Pos(source);
    }

    public void OnHit_RealVec(Node bulletTsf, Vector3 hitVec)
    {
        if (!m_BackAct.Enabled && TryStartBackAct())
            m_BackAct.OnHit_RealVec(bulletTsf, hitVec);
    }

    /// <summary>Pulls the hero to a point.</summary>
    public void StartBackActToPos(Vector3 position, float time)
    {
        if (time > 0 && TryStartBackAct())
            m_BackAct.StartBackActToPos(position, time);
    }

    public void SetColliderState(bool mEnable)
    {
        m_CircleCollider2D.Enabled = mEnable;
        m_Rigidbody2D.Enabled = mEnable;
        m_DamageRange.Active = mEnable;
        m_Rigidbody2D.Velocity = Vector2.Zero;
    }

    /// <summary>Hands the hero's body and facing over to a vehicle, or takes them back.</summary>
    public void SetCircleCollider2DEnable(bool mEnable, Node? carrierNode)
    {
        m_Fight.AdaptFireAngle();
        SetColliderState(mEnable);
        m_Fight.SetLockEnemy(null);
        EndBackAct();
        EndTimedLock();
        if (mEnable)
            m_Fight.ClearAnimName();
        m_Fight.SetRotateNode(carrierNode ?? RoleNode);
    }

    private bool TryStartBackAct()
    {
        if (HasCarrier())
            return false;

        m_LockMove |= MoveLocks.KnockBack;
        m_BackAct.Enabled = true;
        return true;
    }

    /// <summary>Also drops a pending release, whose length would otherwise be forced on the next lock.</summary>
    private void EndTimedLock()
    {
        m_LockRelease.OrNull()?.Node.Destroy();
        m_LockRelease = null;
        m_LockMove &= ~MoveLocks.Timed;
        Node.Find(GameConstVal.LockEffect)?.Destroy();
    }
}
