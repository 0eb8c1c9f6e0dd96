namespace Grimlet.Game;

/// <summary>How a fight ended, as its settlement and its props tell it to the stage report.</summary>
/// <param name="GainedProps">The props picked up, by key.</param>
public sealed record StageOutcome(
    int State, int RetryType, double Coin, int RewardType, int ChallengeStep, IReadOnlyDictionary<string, float> GainedProps);
