namespace Grimlet.Tools;

/// <summary>The evil-origin group board for every gun level: a few leaders above par, and a field below it.</summary>
public sealed class RivalSheet : IBalanceSheet
{
    private const int Leaders = 9;
    private const int Field = 40;
    private const int LeadersMargin = 3;

    private const int FewestWaves = 3;

    /// <summary>Monsters have to walk in, so that no gun clears many more waves in the time.</summary>
    private const int MostWaves = 20;

    public IEnumerable<TableFile> Build(ContentLibrary content) =>
    [
        TableFile.PerLevel<EvilOriginFakePlayerGroup>(Economy.TopGunLevel, level => new Row
        {
            ["weaponLevel"] = level,
            ["number1"] = Leaders,
            ["waveRange1"] = new[] { ParWave(level), ParWave(level) + LeadersMargin },
            ["initialWaveRatio1"] = new[] { 0.4, 0.7 },
            ["number2"] = Field,
            ["waveRange2"] = new[] { 2, ParWave(level) },
            ["initialWaveRatio2"] = new[] { 0.2, 0.6 },
        }),
    ];

    /// <summary>The wave at which a par player's dominate fight ends. Six gun levels are worth a wave of its ladder.</summary>
    private static int ParWave(int gunLevel) => Math.Clamp(1 + gunLevel / 6, FewestWaves, MostWaves);
}
