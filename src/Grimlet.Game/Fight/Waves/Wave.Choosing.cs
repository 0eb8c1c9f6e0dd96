/*
 * Turns a wave's enemyID and enemyNum columns into m_CreateInfo, with one entry per monster. The
 * constructor runs GenerateCreateInfo once, before it counts the list, and spawning later takes
 * the entries out. RandomTypeOf chooses between three ways by the lengths of the two columns, and
 * each way ends in Choose, which also reports the kind to m_WaveMgr.
 */
namespace Grimlet.Game;

// Which monsters a wave consists of.
public sealed partial class Wave
{
    private const int StandInKind = 1001;

    /// <summary>The monsters still to spawn.</summary>
    private readonly List<MonsterItem> m_CreateInfo = [];

    /// <summary>
    /// The lengths are compared first, so one kind with one count is a plain list. Five kinds with
    /// [20] make twenty draws; five kinds with [4, 2] draw two kinds.
    /// </summary>
    public static RandomType RandomTypeOf(WaveItem wave) =>
        wave.enemyNum.Length >= wave.enemyID.Length ? RandomType.RandCreateInfo
        : wave.enemyNum.Length == 1 ? RandomType.RandMonster
        : RandomType.RandType;

    private static int OrForced(int kind) => DebugMgr.GetInstance().MonsterId is > 0 and var forced ? forced : kind;

    private static MonsterItem? RecordOf(int kind)
    {
        var record = Tables.MosterData.Get(kind);
        if (record is null)
            Log.Error($"EnemyId {kind} does not exist!");
        return record;
    }

    private void GenerateCreateInfo()
    {
        switch (RandomTypeOf(m_WaveData))
        {
            case RandomType.RandCreateInfo:
                ChooseListed();
                break;
            case RandomType.RandMonster:
                DrawEachMonster(Candidates());
                break;
            case RandomType.RandType:
                DrawEachKind(Candidates());
                break;
        }
    }

    /// <summary>The kinds to draw from. Where leaving out those of earlier waves would leave too few, they stay in.</summary>
    private List<int> Candidates()
    {
        var fresh = m_WaveData.enemyID.Where(kind => m_WaveData.OnlyOne < 1 || !m_WaveMgr.IsCacheMonster(kind)).ToList();
        // With OnlyOne set and counts [4, 0, 2], two fresh kinds suffice. The fallback is a copy
        // because DrawEachKind removes from its list.
        return fresh.Count >= m_WaveData.enemyNum.Count(count => count >= 1) ? fresh : [.. m_WaveData.enemyID];
    }

    private void ChooseListed()
    {
        var records = m_WaveData.enemyID.Select(OrForced).Select(RecordOf).OfType<MonsterItem>();
        foreach (var (record, count) in records.Zip(m_WaveData.enemyNum))
            Choose(record, record.tag, count);
    }

    private void DrawEachMonster(List<int> kinds)
    {
        for (int i = 0; i < m_WaveData.enemyNum[0]; i++)
        {
            if (RecordOf(OrForced(kinds[m_WaveMgr.Range(0, kinds.Count)])) is { } record)
                Choose(record, record.tag, 1);
        }
    }

    private void DrawEachKind(List<int> kinds)
    {
        foreach (int count in m_WaveData.enemyNum.Where(count => count >= 1))
        {
            int index = m_WaveMgr.Range(0, kinds.Count);
            int kind = OrForced(kinds[index]);
            // No later count can draw this entry again. Candidates has left at least one entry for
            // each positive count.
            kinds.RemoveAt(index);
            Choose(RecordOf(kind) ?? Tables.MosterData[StandInKind], kind, count);
        }
    }

    private void Choose(MonsterItem record, int kind, int count)
    {
        // Repeat throws on a negative count, hence the floor of 0.
        m_CreateInfo.AddRange(Enumerable.Repeat(record, Math.Max(0, count)));
        m_WaveMgr.CacheMonster(kind, count);
    }
}
