namespace Grimlet.Game;

/// <summary>Gives one heart back. A hero who is whole leaves it lying.</summary>
public class CureProp : TimedProp
{
    protected virtual float Health => 1;

    protected override bool CanTake(Player hero) => hero.GetPlayerData().CheckCanAddHp();

    protected override void Take(Player hero)
    {
        hero.GetPlayerData().AddHp(Health);
        Tally();
    }
}
