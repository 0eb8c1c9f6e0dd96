namespace Grimlet.Game;

/// <summary>Draws ordinary monsters that come near away from the crystals and towards itself.</summary>
public sealed class AttactMonsterNode : Component, ITriggerEnter, ITriggerExit
{
    public void OnTriggerEnter(Collider other) => other.TouchingMonster()?.SetPlayerPauseGo(Node);

    public void OnTriggerExit(Collider other) => other.TouchingMonster()?.SetPlayerPauseGo(null);
}
