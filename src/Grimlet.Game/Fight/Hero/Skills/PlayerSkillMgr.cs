namespace Grimlet.Game;

/// <summary>What the player's weapon cores give in one fight: four active skills, and passive bonuses summed by key.</summary>
public sealed class PlayerSkillMgr
{
    private static readonly IReadOnlyDictionary<string, (float EffectTime, float Cooldown)> s_skillCDMap =
        new Dictionary<string, (float, float)>
        {
            [GameConstVal.PlayerSkillHormone] = (10, 15),
            [GameConstVal.PlayerSkillTank] = (20, 5),
            [GameConstVal.PlayerSkillRepeatBomb] = (5, 25),
            [GameConstVal.PlayerSkillAOEBomb] = (5, 20),
        };

    private readonly Player m_Player;
    private readonly SafeMap<string, PlayerSkill> m_PlayerSkillMap = new();
    private readonly Dictionary<string, float> m_SkillBuffMap = [];
    private readonly Dictionary<string, float[]> m_SkillParamMap = [];

    public PlayerSkillMgr(Player player)
    {
        m_Player = player;
        var cores = Managers.GetWeaponCoreMgr();
        foreach (var (key, values) in cores.m_EquipEffects.Concat(cores.m_CollecEffects))
        {
            if (s_skillCDMap.ContainsKey(key))
                AddSkillParam(key, values);
            else
                AddSkillBuff(key, values);
        }
        foreach (string key in m_SkillBuffMap.Keys)
            AddPlayerSkill(key, float.MaxValue, 0, false);
        foreach (string key in m_SkillParamMap.Keys)
            AddPlayerSkill(key, s_skillCDMap[key].EffectTime, s_skillCDMap[key].Cooldown, true);
    }

    public void Update(float dt) => m_PlayerSkillMap.Update(dt, static (skill, step) => skill.Update(step));

    /// <summary>Adds a skill, or makes one that is there ready again. <paramref name="skill"/> is false for a passive one.</summary>
    public void AddPlayerSkill(string playerSkillId, float effectTime, float cd, bool skill, Template? effect = null)
    {
        if (GetPlayerSkill(playerSkillId) is { } held)
        {
            held.Reload(effectTime, cd);
            return;
        }
        if (PlayerSkillFactory.GetInstance().GetPlayerSkill(playerSkillId) is not { } playerSkill)
        {
            Log.Info("PlayerSkillFactory don't contain " + playerSkillId);
            return;
        }
        playerSkill.Init(m_Player, this, effectTime, cd, playerSkillId, effect, skill);
        m_PlayerSkillMap.Add(playerSkillId, playerSkill);
    }

    public bool CheckPlayerSkill(string playerSkillId) => m_PlayerSkillMap.ContainsKey(playerSkillId);

    public PlayerSkill? GetPlayerSkill(string playerSkillId) => m_PlayerSkillMap.Get(playerSkillId);

    public void RemovePlayerSkill(string playerSkillId)
    {
        GetPlayerSkill(playerSkillId)?.Destroy();
        m_PlayerSkillMap.Remove(playerSkillId);
    }

    public void RemovePlayerSkill(PlayerSkill playerSkill) => RemovePlayerSkill(playerSkill.GetPlayerSkillId());

    /// <summary>An active skill's parameters, summed over all cores.</summary>
    public float[]? GetPlayerSkillParam(string playerSkillId) => m_SkillParamMap.GetValueOrDefault(playerSkillId);

    public float GetPlayerSkillBuff(string playerSkillId, float defaultValue) =>
        m_SkillBuffMap.GetValueOrDefault(playerSkillId, defaultValue);

    /// <summary>The factor that talents and cores put on the attack of guns and pets.</summary>
    public float GetSkillParamAddPlayerSkillAtk() =>
        Managers.GetSkillMgr().CalSkillParam(GameConstVal.SExAtk) + GetPlayerSkillBuff(GameConstVal.PlayerSkillAtk, 0);

    /// <summary>Raises a count by a bonus. The fraction becomes the chance of one more, so the average is exact.</summary>
    public int GetPlayerSkillRandom(int prm, string playerSkillId, float defaultValue)
    {
        float raised = prm * (1 + GetPlayerSkillBuff(playerSkillId, defaultValue));
        int whole = (int)raised;
        return Rng.Value < raised - whole ? whole + 1 : whole;
    }

    /// <summary>The same for the count of an (id, count) list, in a copy.</summary>
    public int[]? GetPlayerSkillRandom(int[]? prm, string playerSkillId, float defaultValue) =>
        prm is [var id, var count, .. var rest] ? [id, GetPlayerSkillRandom(count, playerSkillId, defaultValue), .. rest] : prm;

    private void AddSkillParam(string key, double[] values)
    {
        if (!m_SkillParamMap.TryGetValue(key, out float[]? sums))
            m_SkillParamMap[key] = sums = new float[values.Length];

        for (int i = 0; i < Math.Min(sums.Length, values.Length); i++)
            sums[i] += (float)values[i];
    }

    private void AddSkillBuff(string key, double[] values) =>
        m_SkillBuffMap[key] = m_SkillBuffMap.GetValueOrDefault(key) + (float)values.FirstOrDefault();
}
