namespace Grimlet.Tools;

/// <summary>
/// The evil-origin group board for every gun level: a few leaders who end above par, and a field below them. A par player's first fight puts
/// him among the first ten or so; the leaders he passes then climb on, so that he has to come back stronger to stay ahead.
/// </summary>
public sealed class RivalSheet : IBalanceSheet
{
    private const int Leaders = 9;
    private const int Field = 40;
    private const int LeadersLeast = 2;
    private const int LeadersMost = 4;
    private const int FieldMost = 1;

    private const int FewestWaves = 3;

    /// <summary>Monsters have to walk in, so that no gun clears many more waves in the time.</summary>
    private const int MostWaves = 20;

    public IEnumerable<TableFile> Build(ContentLibrary content) =>
    [
        TableFile.PerLevel<EvilOriginFakePlayerGroup>(Economy.TopGunLevel, level => new Row
        {
            ["weaponLevel"] = level,
            ["number1"] = Leaders,
            ["waveRange1"] = new[] { ParWave(level) + LeadersLeast, ParWave(level) + LeadersMost },
            ["initialWaveRatio1"] = new[] { 0.75, 0.9 },
            ["number2"] = Field,
            ["waveRange2"] = new[] { 1, ParWave(level) + FieldMost },
            ["initialWaveRatio2"] = new[] { 0.4, 0.7 },
        }),
    ];

    /// <summary>The wave at which a par player's dominate fight ends. Six gun levels are worth a wave of its ladder.</summary>
    private static int ParWave(int gunLevel) => Math.Clamp(1 + gunLevel / 6, FewestWaves, MostWaves);
}
