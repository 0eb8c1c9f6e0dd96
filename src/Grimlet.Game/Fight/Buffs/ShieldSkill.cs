namespace Grimlet.Game;

/// <summary>Gives the hero a shield at the health line.</summary>
public sealed class ShieldSkill : HealthLineSkill
{
    private const float UntilHit = 1e8f;

    protected override void OnLineReached() => Buffs.AddBuff(BuffType.ShieldBuff, UntilHit);
}
