namespace Grimlet.Game;

/// <summary>The lucky cat's field: a monster that touches it drops coins and goes for the field instead of the hero.</summary>
public sealed class AttactMonsterNodeLuckCat : Component, ITriggerEnter, ITriggerExit
{
    private const int CoinsPerTouch = 2;

    private Func<bool>? m_CharmCall;

    /// <summary>Sets what is asked for each coin.</summary>
    public void SetCharmCall(Func<bool> func) => m_CharmCall = func;

    public void OnTriggerEnter(Collider other)
    {
        if (MonsterOf(other) is not { } monster)
            return;

        for (int i = 0; i < CoinsPerTouch; i++)
        {
            if (m_CharmCall?.Invoke() == true)
                FightScene.Current.GetPropMgr().AddGold(monster.Node.Position, 1);
        }
        monster.SetPetPauseGo(Node);
    }

    public void OnTriggerExit(Collider other) => MonsterOf(other)?.SetPetPauseGo(null);

    private static Monster? MonsterOf(Collider other) => other.OrNull()?.TouchingMonster();
}
