namespace Grimlet.Game;

/// <summary>
/// The status effects of one monster. An effect is unlisted before it ends, so effects that end together never wait for each other.
/// </summary>
public sealed class AiBuffMgr(Monster monster)
{
    private readonly AiBaseBuff?[] m_BuffMap = new AiBaseBuff?[(int)AiBuffType.WinterFireBuff + 1];

    // Most of a horde carries none, and is asked about it several times a frame.
    private int m_BuffCount;

    public void AddBuff(AiBuffType buffType, float effectTime, double val, float dtTime)
    {
        if (IsBurning(buffType))
            effectTime *= 1f + monster.HeroBuffs.GetNormalFireBuffIncTime();

        if (GetBuff(buffType) is { } present)
        {
            present.Reload(effectTime, val, dtTime);
        }
        else if (Create(buffType) is { } buff)
        {
            m_BuffMap[(int)buffType] = buff;
            m_BuffCount++;
            buff.Init(monster, this, effectTime, buffType, val, dtTime);
        }

        ShowGlaze();
    }

    public void Update(float dt)
    {
        if (m_BuffCount == 0)
            return;

        // A tick that kills the monster empties the remaining slots.
        foreach (var buff in m_BuffMap)
            buff?.Update(dt);
    }

    public AiBaseBuff? GetBuff(AiBuffType kind) => m_BuffCount > 0 && (uint)kind < m_BuffMap.Length ? m_BuffMap[(int)kind] : null;

    public bool CheckHasBuff(AiBuffType kind) => GetBuff(kind) is not null;

    public void RemoveBuff(AiBuffType kind)
    {
        if (GetBuff(kind) is not { } buff)
            return;

        m_BuffMap[(int)kind] = null;
        m_BuffCount--;
        buff.Destroy();
        ShowGlaze();
    }

    /// <summary>Whether it is frozen or stunned.</summary>
    public bool HasSkillBrokenBuff() => IsPinned() || CheckHasBuff(AiBuffType.FrozenC) || CheckHasBuff(AiBuffType.FrozenD);

    public bool HasFrozenBBuff() => CheckHasBuff(AiBuffType.FrozenB);

    /// <summary>The wyvern's cold fire does not count.</summary>
    public bool HasFireBuff() =>
        CheckHasBuff(AiBuffType.FireBuff) || CheckHasBuff(AiBuffType.FireBuffB) || CheckHasBuff(AiBuffType.FireBuffC);

    /// <summary>What is added to the speed factor of 1; -1 at the least.</summary>
    public float GetIncMoveSpeed()
    {
        double sum = (GetBuff(AiBuffType.MoveSpeed)?.GetVal() ?? 0) + (GetBuff(AiBuffType.MoveSpeedB)?.GetVal() ?? 0);
        return IsPinned() ? -1f : (float)Math.Max(sum, -1);
    }

    /// <summary>The factor on the walking animation's rate.</summary>
    public float GetAnimFactor() => HasSkillBrokenBuff() ? 0f : 1f + GetIncMoveSpeed();

    /// <summary>Ends every effect because the monster is dying.</summary>
    public void ClearDeadthBuff()
    {
        AddFireBuffCExplode();
        ClearBuff();
    }

    public void ClearBuff()
    {
        for (int kind = 0; kind < m_BuffMap.Length; kind++)
            RemoveBuff((AiBuffType)kind);
    }

    private static bool IsBurning(AiBuffType kind) =>
        kind is AiBuffType.FireBuff or AiBuffType.FireBuffB or AiBuffType.FireBuffC or AiBuffType.WinterFireBuff;

    private static AiBaseBuff? Create(AiBuffType kind) => kind switch
    {
        AiBuffType.FireBuff => new AiFireBuffA(),
        AiBuffType.FireBuffB => new AiFireBuffB(),
        AiBuffType.FireBuffC => new AiFireBuffC(),
        AiBuffType.WinterFireBuff => new WinterFireBuff(),
        AiBuffType.MoveSpeed => new AiMoveSpeedBuff(),
        AiBuffType.MoveSpeedB => new AiMoveSpeedBBuff(),
        AiBuffType.FrozenA => new AiFrozenBuffA(),
        AiBuffType.FrozenB => new AiFrozenBuffB(),
        AiBuffType.FrozenC => new AiFrozenBuffC(),
        AiBuffType.FrozenD => new AiFrozenBuffD(),
        AiBuffType.Dizzy => new AiDizzBuff(),
        AiBuffType.PatrotInjury => new AiPatrotInjuryBuff(),
        _ => null,
    };

    private bool IsPinned() => CheckHasBuff(AiBuffType.FrozenA) || CheckHasBuff(AiBuffType.FrozenB) || CheckHasBuff(AiBuffType.Dizzy);

    /// <summary>The model wears the strongest colour among its effects.</summary>
    private void ShowGlaze()
    {
        Color strongest = default;
        foreach (var buff in m_BuffMap)
        {
            if (buff is not null && buff.Glaze.A > strongest.A)
                strongest = buff.Glaze;
        }

        monster.SetMeshColor(strongest);
    }

    private void AddFireBuffCExplode() => (GetBuff(AiBuffType.FireBuffC) as AiFireBuffC)?.Explode();
}
