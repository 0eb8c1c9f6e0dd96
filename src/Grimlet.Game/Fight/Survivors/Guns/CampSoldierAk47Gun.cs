namespace Grimlet.Game;

/// <summary>The rifleman's gun.</summary>
public sealed class CampSoldierAk47Gun() : CampSoldierGun(GameConstVal.WS_Soldier01);
