namespace Grimlet.Game;

/// <summary>A monster that leaves a puddle of venom where it dies.</summary>
public abstract class VenomMonster : SkillMonster
{
    /// <summary>How far from the middle of a puddle the hero can stand unharmed.</summary>
    private const float DryDistance = 1.8f;

    /// <summary>The puddle.</summary>
    [Tunable] public Template m_VenomBullet = null!;

    /// <summary>On the hero's side of the puddle.</summary>
    protected override Vector3 LootSpot =>
        Node.Position + (FightScene.Current.GetMainPlayer().Position - Node.Position).XY().Normalized().WithZ() * DryDistance;

    protected override void Die(bool ingnoreEffect, bool hitByCarrier)
    {
        base.Die(ingnoreEffect, hitByCarrier);
        Arena.Spawn(m_VenomBullet, Node.Position);
    }
}
