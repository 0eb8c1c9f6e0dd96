/*
 * Init seeds the charge with the monster already struck, and FindNextLink picks each target, start
 * point and heading. OnUpdate then slides the charge to the target's current position, hits it on
 * arrival and asks for the next link. The charge recycles itself once its jumps or its targets run
 * out.
 */
namespace Grimlet.Game;

/// <summary>A charge that jumps from monster to monster, preferring those that it has not hit yet.</summary>
public sealed class BouncePopBullet : BaseBullet
{
    /// <summary>Its jumps, where the bullet names none.</summary>
    [Tunable] public int BounceTimes = 1;

    /// <summary>Units a second.</summary>
    [Tunable] public float BounceSpeed = 10f;

    /// <summary>The reach of a jump.</summary>
    [Tunable] public float BounceRange = 4f;

    /// <summary>The factor on the damage before each jump's hit.</summary>
    [Tunable] public float Damping = 1f;

    /// <summary>
    /// Holds the first monster and every fresh target in the order chosen; a target enters when it
    /// is picked, before it is hit.
    /// </summary>
    private readonly List<Monster> m_BouncedGo = [];
    private float m_BounceTime = 1f;
    private int m_BounceTimes;
    private Vector3 m_LockPos;
    private Monster? m_NextMonster;

    public void Init(Monster hitMonster, double damage, int bounceTimes)
    {
        m_BouncedGo.Add(hitMonster);
        m_BounceTimes = bounceTimes < 1 ? BounceTimes : bounceTimes;
        // Damped here for the first jump and again after each hit: 100 damage at Damping 0.5 gives
        // jumps of 50, then 25.
        m_Damage = Damping * damage;
        Node.Position = hitMonster.Node.Position;
        InitBulletEffect(hitMonster.GetBodyNode(), true);
        FindNextLink(hitMonster);
    }

    protected override void OnUpdate()
    {
        if (!m_NextMonster.IsAlive())
        {
            Recycle();
            return;
        }

        var target = m_NextMonster;
        // A target already dying is not hit and costs no damping, but the charge moves on from its
        // position and that jump stays spent.
        if (!target.InDeath)
        {
            bool arrived = AgeTo(m_BounceTime);
            Node.Position = Maths.Lerp(m_LockPos, target.Node.Position, arrived ? 1f : m_CurTime / m_BounceTime);
            if (!arrived)
                return;

            AddHittedEffect(target);
            target.OnHit_Vec(GetDamage(target), Node);
            m_Damage *= Damping;
        }

        FindNextLink(target);
    }

    private void FindNextLink(Monster from)
    {
        m_CurTime = 0f;
        m_LockPos = from.Node.Position;
        // The count drops on each search, so 2 allows two targets and the third search ends the
        // charge.
        m_NextMonster = m_BounceTimes-- > 0 ? ChooseFresh() ?? ChooseAgain(from) : null;
        if (m_NextMonster is null)
        {
            Recycle();
            return;
        }

        Node.Position = m_LockPos;
        Node.Angle = (m_NextMonster.Node.Position - m_LockPos).XY().Angle();
    }

    private Monster? ChooseFresh()
    {
        // A fresh monster is appended to the list, so a grown count means that it sits at index
        // known.
        int known = m_BouncedGo.Count;
        NearbyMonsters.AddAround(m_LockPos, BounceRange, 1, m_BouncedGo);
        if (m_BouncedGo.Count == known)
            return null;

        m_BounceTime = Vector3.Distance(m_LockPos, m_BouncedGo[known].Node.Position) / BounceSpeed;
        return m_BouncedGo[known];
    }

    private Monster? ChooseAgain(Monster from)
    {
        foreach (var monster in m_BouncedGo)
        {
            // Leaving out the current monster stops a jump onto the spot where the charge already
            // is; among the others the earliest visited wins.
            if (monster.IsAlive() && monster != from && !monster.InDeath && NearbyMonsters.IsWithin(monster, m_LockPos, BounceRange))
                return monster;
        }

        return null;
    }
}
