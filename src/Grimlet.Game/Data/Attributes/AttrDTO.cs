namespace Grimlet.Game;

/// <summary>The player's level, currencies, energy and name.</summary>
public class AttrDTO
{
    public int level = 1;

    /// <summary>All experience ever gained; a level-up does not reset it.</summary>
    public double exp;

    public double gold;
    public double diamond;
    public int energy = GeneralSetting.Int(GeneralConfigConstVal.INITIAL_ENERGY);

    /// <summary>The time from which the next unit of energy is counted.</summary>
    public double lastEnergyTime;

    public double VEX;
    public double redHeart;
    public string name = "";
    public int renameTimes;

    /// <summary>Kept here so that a price and what it buys lie in one file. <see cref="Owed"/> looks after it.</summary>
    public List<DebtDTO> owed = [];
}
