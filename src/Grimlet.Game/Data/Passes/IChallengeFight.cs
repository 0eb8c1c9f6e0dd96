namespace Grimlet.Game;

/// <summary>What a checkpoint needs to know of the scene of a daily challenge.</summary>
public interface IChallengeFight
{
    double HeroHp { get; }

    int HeroRevivesLeft { get; }

    Vector3 HeroPosition { get; }

    int WaveSeed { get; }

    /// <summary>The finished checkpoint steps plus 0.1.</summary>
    double GetFightProgress();
}
