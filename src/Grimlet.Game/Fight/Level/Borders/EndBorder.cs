namespace Grimlet.Game;

/// <summary>Takes every monster that reaches it off the map, without a kill.</summary>
public sealed class EndBorder : Component, ITriggerEnter
{
    public void OnTriggerEnter(Collider other) => other.TouchingMonster()?.OnHittedDeathByEndBorder();
}
