/*
 * Fires a fan of bullets from FirePoint once the aiming in AimedAct is over, with a brief flash at
 * the same point.
 */
namespace Grimlet.Game;

/// <summary>Takes aim and shoots.</summary>
public class AIDesertEagleAct() : AimedAct(delayTime: 2f, animTime: 1f)
{
    private const float MuzzleTime = 0.2f;

    /// <summary>The bullet.</summary>
    [Tunable] public Template m_BulletPrefab = null!;

    /// <summary>The muzzle flash.</summary>
    [Tunable] public Template m_FireEffectPrefab = null!;

    /// <summary>The muzzle.</summary>
    [Tunable] public Node FirePoint = null!;

    protected override void Fire()
    {
        FireFan(m_BulletPrefab, FirePoint);
        // GetOrAdd reuses a DelayDestroy that the flash already carries instead of adding a
        // second.
        m_FireEffectPrefab.Instantiate(FirePoint).GetOrAdd<DelayDestroy>().SetLiveTime(MuzzleTime);
    }
}
