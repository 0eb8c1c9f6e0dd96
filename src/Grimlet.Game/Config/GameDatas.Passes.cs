namespace Grimlet.Game;

public sealed partial class GameDatas
{
    /// <summary>The first pass of the normal line. A line without passes has its minimum above its maximum.</summary>
    public int m_MinNormalId { get; private set; }

    public int m_MaxNormalId { get; private set; }

    public int m_MinHardId { get; private set; }

    public int m_MaxHardId { get; private set; }

    /// <summary>The last pass of each chapter of the normal line; empty when the line is one chapter.</summary>
    public List<int> PassStep { get; private set; } = [];

    public List<int> HardPassStep { get; private set; } = [];

    /// <summary>The evil-origin grades by their number.</summary>
    public Dictionary<int, EvilOriginChallengeItem> EvilOriginChallengeRankLevel { get; } = [];

    /// <summary>The rewards of the group board, best ranks first.</summary>
    public List<EvilOriginRankRewardItem> GroupRankReward { get; private set; } = [];

    /// <summary>The rewards of the global board, best ranks first.</summary>
    public List<EvilOriginRankRewardItem> GlobalRankReward { get; private set; } = [];

    private void IndexPasses()
    {
        (m_MinNormalId, m_MaxNormalId) = LoadPassId(PassTypeConstVal.Normal);
        (m_MinHardId, m_MaxHardId) = LoadPassId(PassTypeConstVal.Hard);
        PassStep = LoadPassStep(m_MinNormalId, m_MaxNormalId);
        HardPassStep = LoadPassStep(m_MinHardId, m_MaxHardId);
    }

    private (int Min, int Max) LoadPassId(int line)
    {
        var ids = PassData.items
            .Where(pass => pass.passType == line && pass.id / Setting(GeneralConfigConstVal.INIT_PASS_ID).Int() == line)
            .Select(pass => pass.id)
            .ToList();
        return ids.Count == 0 ? (int.MaxValue, int.MinValue) : (ids[0], ids[^1]);
    }

    private List<int> LoadPassStep(int minId, int maxId)
    {
        var line = PassData.items.Where(pass => pass.id >= minId && pass.id <= maxId).ToList();
        var ends = line.Zip(line.Skip(1)).Where(pair => pair.First.sceneID != pair.Second.sceneID).Select(pair => pair.First.id).ToList();
        if (ends.Count > 0)
            ends.Add(maxId);

        return ends;
    }

    private void IndexEvilOrigin()
    {
        const int groupBoard = 1;

        foreach (var grade in EvilOriginChallenge.items)
            EvilOriginChallengeRankLevel.TryAdd(grade.ranklevel, grade);

        var rewards = EvilOriginRankReward.items.OrderBy(reward => reward.startRank);
        GroupRankReward = [.. rewards.Where(reward => reward.type == groupBoard)];
        GlobalRankReward = [.. rewards.Where(reward => reward.type != groupBoard)];
    }
}
