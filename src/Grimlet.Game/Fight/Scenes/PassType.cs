namespace Grimlet.Game;

/// <summary>The kinds of pass, numbered as in the Pass table.</summary>
public enum PassType
{
    Main = PassTypeConstVal.Normal,
    CampDefence = PassTypeConstVal.CampDefence,
    Branch = PassTypeConstVal.Branch,
    Hard = PassTypeConstVal.Hard,
    Challenge = PassTypeConstVal.Challenge,
    EOChallenge = PassTypeConstVal.EvilChallenge,
    EODominate = PassTypeConstVal.EvilDominate,
    Car = PassTypeConstVal.Vehicle,
}

/// <summary>How the stage report files a fight: a first run, a replay, or one outside the lines.</summary>
public enum ModeEnum
{
    NORMAL,
    RE_NORMAL,
    SPECIAL,
}
