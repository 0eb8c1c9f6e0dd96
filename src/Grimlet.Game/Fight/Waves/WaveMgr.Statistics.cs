namespace Grimlet.Game;

// The fight's tallies.
public sealed partial class WaveMgr
{
    public const double DamageUnit = 10000;

    private readonly Dictionary<int, int> m_KillMonsterInfo = [];
    private readonly Dictionary<int, double> m_DamageInfo = [];
    private readonly Dictionary<string, float> m_DeadTimes = [];
    private int m_TotalCoinCount = -1;

    public void RecordKillMonster(int monsterKind) => m_KillMonsterInfo[monsterKind] = m_KillMonsterInfo.GetValueOrDefault(monsterKind) + 1;

    /// <summary>Kills by monster kind.</summary>
    public Dictionary<int, int> GetCurKillMonsterInfo() => m_KillMonsterInfo;

    public void CacheDamage(WeaponBulletId weaponBulletId, double damage)
    {
        if (damage > 0)
            m_DamageInfo[(int)weaponBulletId] = m_DamageInfo.GetValueOrDefault((int)weaponBulletId) + damage / DamageUnit;
    }

    /// <summary>The damage dealt by each source, in ten thousands.</summary>
    public Dictionary<int, double> GetFightDamageDetails() => m_DamageInfo;

    /// <summary>The coins that the waves held when this was first asked; at least 1.</summary>
    public int GetTotalCoinCount()
    {
        if (m_TotalCoinCount < 1)
            m_TotalCoinCount = Math.Max(1, m_Wave.Values.Sum(wave => wave.GetMonsterGold()));
        return m_TotalCoinCount;
    }

    public int GetAllTotalMonsterCount() => m_Wave.Values.Sum(wave => wave.GetRealTotalMonsterCount());

    /// <summary>The length of a model's death clip; 0 if it has none.</summary>
    public float GetDeadTime(Animator? animator, string modelPath)
    {
        if (m_DeadTimes.TryGetValue(modelPath, out float known))
            return known;
        return animator?.ClipLength(GameConstVal.Death) is { } length ? m_DeadTimes[modelPath] = length : 0f;
    }
}
