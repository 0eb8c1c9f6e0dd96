namespace Grimlet.Game;

// Paths are planned for a small walker. A broad monster that gets wedged on one breathes in until it is clear of the scenery.
public partial class AIPursueAct
{
    private const float SqueezedRadius = 0.36f;
    private const float WedgeCheckTime = 0.4f;

    /// <summary>It counts as wedged when it covers less than this share of what its speed should give.</summary>
    private const float WedgedShare = 0.25f;

    private const float TouchMargin = 0.05f;

    private readonly List<Collider> m_TouchedScenery = [];
    private Vector2 m_WedgeCheckPos;
    private float m_CurWedgeTime;

    private void SqueezeWhenWedged(PathFollower follower)
    {
        m_CurWedgeTime += GetDtTime();
        if (m_CurWedgeTime < WedgeCheckTime)
            return;

        var position = MonsterPosition.XY();
        bool isSlow = Vector2.Distance(position, m_WedgeCheckPos) < follower.MaxSpeed * WedgeCheckTime * WedgedShare;
        m_WedgeCheckPos = position;
        m_CurWedgeTime = 0f;

        // Out of view nothing holds it up; but turning solid in a narrow gap would push it out of view again, over and over.
        if (!isSlow && m_Monster.InShadowView && m_Monster.Collider.Radius == m_Monster.Radius)
            return;

        m_TouchedScenery.Clear();
        Physics.OverlapCircle(position, m_Monster.Radius + TouchMargin, GameConstVal.SceneryMask, m_TouchedScenery);
        SetSqueezed(follower, m_TouchedScenery.Count > 0);
    }

    private void SetSqueezed(PathFollower follower, bool squeezed) =>
        follower.Radius = m_Monster.Collider.Radius = squeezed ? Math.Min(SqueezedRadius, m_Monster.Radius) : m_Monster.Radius;
}
