/*
 * Turns its node a step each frame, either towards the direction last given to SetFaceToMonster or
 * back to local angle 0, so a caller with a moving target must keep passing a fresh direction.
 */
namespace Grimlet.Game;

/// <summary>Eases a pet's gun towards its target, and back to rest.</summary>
public sealed class PetGunRotateTools : Component
{
    private const float AimRate = 8f;
    private const float RestRate = 5f;

    private FaceMode m_RelativeSpace;
    private Vector3 m_DstUpVec;

    /// <summary>What the gun turns to.</summary>
    public enum FaceMode
    {
        None,
        FaceToMonster,
        FaceToOri,
    }

    public void SetFaceToMonster(Vector3 destVec)
    {
        m_RelativeSpace = FaceMode.FaceToMonster;
        m_DstUpVec = destVec.WithZ(0f);
    }

    public void SetFaceToOri() => m_RelativeSpace = FaceMode.FaceToOri;

    protected override void OnUpdate()
    {
        // None, the initial mode, takes the else branch as well, so a gun that was never aimed
        // eases to rest.
        if (m_RelativeSpace == FaceMode.FaceToMonster)
            Node.Angle = Aiming.Approach(Node.Angle, Aiming.AngleOf(m_DstUpVec), AimRate);
        else
            Node.LocalAngle = Aiming.Approach(Node.LocalAngle, 0f, RestRate);
    }
}
