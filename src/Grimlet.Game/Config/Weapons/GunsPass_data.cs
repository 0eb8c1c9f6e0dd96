namespace Grimlet.Game;

/// <summary>Base damage of turrets, traps, vehicles and soldiers, by pass.</summary>
public sealed class GunsPass_data : Table<int, GunsPass_dataItem>;

/// <summary>One pass; entry 0 of each column is the base damage.</summary>
public sealed class GunsPass_dataItem : TableRecord
{
    /// <summary>The serial; plus 5000 on the hard line; 70000 plus the weapon level in the evil-origin event.</summary>
    public int pass { get; init; }

    public double[] weapon_mine { get; init; } = [];
    public double[] S_FireTurret { get; init; } = [];
    public double[] S_Turret002 { get; init; } = [];
    public double[] S_BoomTurret { get; init; } = [];
    public double[] S_Turret003 { get; init; } = [];
    public double[] Carrier { get; init; } = [];
    public double[] Tank_carrier { get; init; } = [];
    public double[] Tank_turret { get; init; } = [];
    public double[] Office_saw { get; init; } = [];
    public double[] Office_prick { get; init; } = [];
    public double[] Office_bonfire { get; init; } = [];
    public double[] Robot { get; init; } = [];
    public double[] S_Turret005 { get; init; } = [];
    public double[] S_Turret006 { get; init; } = [];
    public double[] Office__electrom { get; init; } = [];
    public double[] S_Soldier01 { get; init; } = [];
    public double[] S_Soldier02 { get; init; } = [];
    public double[] S_Soldier03 { get; init; } = [];
    public double[] S_Soldier04 { get; init; } = [];
    public double[] S_Soldier05 { get; init; } = [];
    public double[] S_Soldier06 { get; init; } = [];
    public double[] Office_flamethrower { get; init; } = [];
    public double[] Office__oilDrum { get; init; } = [];
}
