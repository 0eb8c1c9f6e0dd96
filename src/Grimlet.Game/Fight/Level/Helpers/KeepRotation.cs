namespace Grimlet.Game;

/// <summary>Keeps its node facing the way it did at first, however its parent turns.</summary>
public sealed class KeepRotation : Component
{
    private Quaternion m_Rotation;

    protected override void OnCreate() => m_Rotation = Node.Rotation;

    protected override void OnLateUpdate() => Node.Rotation = m_Rotation;
}
