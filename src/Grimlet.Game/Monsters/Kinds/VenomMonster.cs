namespace Grimlet.Game;

/// <summary>A monster that leaves a puddle of venom where it dies.</summary>
public abstract class VenomMonster : SkillMonster
{
    /// <summary>The puddle.</summary>
    [Tunable] public Template m_VenomBullet = null!;

    protected override void Die(bool ingnoreEffect, bool hitByCarrier)
    {
        base.Die(ingnoreEffect, hitByCarrier);
        Arena.Spawn(m_VenomBullet, Node.Position);
    }
}
