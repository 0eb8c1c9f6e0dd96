namespace Grimlet.Game;

/// <summary>The kinds of pass: the <c>passType</c> of a pass record.</summary>
public static class PassTypeConstVal
{
    public const int Normal = 1;
    public const int CampDefence = 3;
    public const int Branch = 4;
    public const int Hard = 5;
    public const int Challenge = 6;
    public const int EvilChallenge = 7;
    public const int EvilDominate = 8;
    public const int Vehicle = 9;

    /// <summary>Whether it is a stage of the evil origin. Those pay in finds and ranks, never in gold.</summary>
    public static bool IsEvilOrigin(int passType) => passType is EvilChallenge or EvilDominate;
}
