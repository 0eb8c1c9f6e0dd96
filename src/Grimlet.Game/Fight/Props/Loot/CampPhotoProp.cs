namespace Grimlet.Game;

/// <summary>A photo for the camp's album.</summary>
public sealed class CampPhotoProp : LootProp
{
    /// <summary>The photo.</summary>
    [Tunable] private FightNpcPlayer.FightDropNPC m_ResProp = FightNpcPlayer.FightDropNPC.photo1;

    public override string GetItemName() => m_ResProp.ToString();
}
