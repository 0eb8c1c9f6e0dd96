namespace Grimlet.Game;

/// <summary>A row of arrows of any length along its node's x axis. Stretched, the arrows repeat instead of growing.</summary>
public sealed class RepreatEffect : Component
{
    /// <summary>Its length at scale 1, and that of each arrow.</summary>
    [Tunable] public float BaseLength = 0.7f;

    [Bind] private GroundWarning m_Arrow = null!;

    public void SetLength(float length) => Node.LocalScale = new Vector3(length / BaseLength, 1f, 1f);

    protected override void OnCreate() => m_Arrow.ArrowSpacing = BaseLength;
}
