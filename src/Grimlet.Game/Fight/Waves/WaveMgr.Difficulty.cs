namespace Grimlet.Game;

// How tough the monsters are in each kind of pass, and when the treasure monster comes.
public sealed partial class WaveMgr
{
    private const float SpecialWavePeriod = 30f;
    private const int SpecialWavesInLine = 5;

    /// <summary>The factor on the health of elites.</summary>
    private double m_PassHpParam = 1;
    /// <summary>The factor on the health of ordinary monsters.</summary>
    private double m_PassHpParam1 = 1;
    /// <summary>The factor on the health of bosses.</summary>
    private double m_PassHpParam2 = 1;

    public void InitNormalPassInfo()
    {
        UpdateUnNormalPassInfo(m_PassMode > 0 ? GeneralSetting.Double(GeneralConfigConstVal.REPASS_HARDPARAM) : 1);
        m_TimerMgr.AddTimer(SpecialWavePeriod, SpecialWavesInLine, CreateSpecialWave);
    }

    public void InitCarPassInfo() => m_TimerMgr.AddTimer(SpecialWavePeriod, 1, CreateSpecialWave);

    public void InitCampPassInfo() => InitBranchPassInfo();

    public void InitBranchPassInfo()
    {
        var line = Passes.GetCurNormalPassItem()!;
        m_PassHpParam = line.hpParam * m_PassData.hpParam;
        m_PassHpParam1 = line.hpParam1 * m_PassData.hpParam1;
        m_PassHpParam2 = line.hpParam2 * m_PassData.hpParam2;
    }

    public void InitChallengePassInfo() => UpdateUnNormalPassInfo(Passes.GetPowerA());

    public void UpdatePassHpByWeaponInfo() =>
        UpdateUnNormalPassInfo(Tables.EvilOriginHpParam_data.Get(Evil.GetData().m_MaxGunLevel)?.hpParam ?? 1);

    /// <summary>Sets the three health factors to the pass's own times <paramref name="factor"/>.</summary>
    public void UpdateUnNormalPassInfo(double factor)
    {
        m_PassHpParam = m_PassData.hpParam * factor;
        m_PassHpParam1 = m_PassData.hpParam1 * factor;
        m_PassHpParam2 = m_PassData.hpParam2 * factor;
    }

    public double GetHpParam(int monsterType) => GetHpParam((Monster.MonsterType)monsterType);

    public double GetHpParam(Monster.MonsterType monsterType) => monsterType switch
    {
        Monster.MonsterType.Normal => m_PassHpParam1,
        Monster.MonsterType.Boss => m_PassHpParam2,
        _ => m_PassHpParam,
    };
}
