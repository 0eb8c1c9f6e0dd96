using System.Diagnostics.CodeAnalysis;

namespace Grimlet.Game;

/// <summary>Choosing a target and turning to it, for the hero, pets, vehicle turrets and soldiers.</summary>
public static class Aiming
{
    /// <summary>
    /// The nearest monster in range; of equals, the first. One that is close enough ends the search of its own wave only.
    /// </summary>
    public static Monster? FindNearest(WaveMgr waveMgr, Vector3 from, float radiusSqr, float closeEnoughSqr)
    {
        Monster? nearest = null;
        float best = 0;
        foreach (var (_, wave) in waveMgr.GetWaves())
        {
            foreach (var monster in wave.GetMonsters())
            {
                float distanceSqr = Vector3.DistanceSquared(from, monster.Node.Position);
                if (distanceSqr > radiusSqr || (nearest != null && distanceSqr >= best))
                    continue;

                nearest = monster;
                best = distanceSqr;
                if (best <= closeEnoughSqr)
                    break;
            }
        }
        return nearest;
    }

    /// <summary>A random monster on screen, from the first wave that has one.</summary>
    public static Monster? FindAnyInView(WaveMgr waveMgr)
    {
        foreach (var (_, wave) in waveMgr.GetWaves())
        {
            var monsters = wave.GetMonsters();
            int start = monsters.Count > 0 ? Rng.Range(0, monsters.Count) : 0;
            for (int i = 1; i <= monsters.Count; i++)
            {
                if (monsters[(start + i) % monsters.Count] is { InShadowView: true } monster)
                    return monster;
            }
        }

        return null;
    }

    /// <summary>Whether a monster is still worth aiming at.</summary>
    public static bool IsLive([NotNullWhen(true)] Monster? monster) => monster.IsAlive() && !monster.InDeath;

    /// <summary>The angle about z that points a figure along a direction: 0 is +y, 90 is -x.</summary>
    public static float AngleOf(Vector3 direction) => WJMath.SignedAngleBetween(direction.WithZ(0), Vector3.UnitY);

    /// <summary>This frame's angle on the short way to another, covering <paramref name="rate"/> times the rest each second.</summary>
    public static float Approach(float from, float to, float rate) =>
        from + Maths.DeltaAngle(from, to) * MathF.Min(BaseScene.GetDtTime() * rate, 1);

    /// <summary>How far a monster's body reaches from its middle.</summary>
    public static float RadiusOf(Monster monster) => monster.Collider.Radius * monster.Node.LocalScale.X;
}
