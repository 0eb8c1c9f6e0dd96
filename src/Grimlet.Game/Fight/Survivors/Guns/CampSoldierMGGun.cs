namespace Grimlet.Game;

/// <summary>The machine gunner's gun.</summary>
public sealed class CampSoldierMGGun() : CampSoldierGun(GameConstVal.WS_Soldier02);
