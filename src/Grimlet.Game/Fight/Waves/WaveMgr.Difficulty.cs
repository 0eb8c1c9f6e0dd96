using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

// How tough the monsters are in each kind of pass, and when the treasure monster comes.
public sealed partial class WaveMgr
{
    private const float SpecialWavePeriod = 30f;
    private const int SpecialWavesInLine = 5;

    private double m_EliteHpParam = 1;
    private double m_NormalHpParam = 1;
    private double m_BossHpParam = 1;

    public void InitNormalPassInfo()
    {
        UpdateUnNormalPassInfo(m_PassMode > 0 ? GeneralSetting.Double(GeneralConfigConstVal.REPASS_HARDPARAM) : 1);
        m_TimerMgr.AddTimer(SpecialWavePeriod, SpecialWavesInLine, CreateSpecialWave);
    }

    public void InitCarPassInfo() => m_TimerMgr.AddTimer(SpecialWavePeriod, 1, CreateSpecialWave);

    public void InitCampPassInfo() => InitBranchPassInfo();

    public void InitBranchPassInfo()
    {
        var line = Managers.GetPassMgr().GetCurNormalPassItem()!;
        m_EliteHpParam = line.hpParam * m_PassData.hpParam;
        m_NormalHpParam = line.hpParam1 * m_PassData.hpParam1;
        m_BossHpParam = line.hpParam2 * m_PassData.hpParam2;
    }

    public void InitChallengePassInfo() => UpdateUnNormalPassInfo(Managers.GetPassMgr().GetPowerA());

    public void UpdatePassHpByWeaponInfo() =>
        UpdateUnNormalPassInfo(Tables.EvilOriginHpParam_data.Get(Managers.GetEvilOriginMgr().GetData().m_MaxGunLevel)?.hpParam ?? 1);

    /// <summary>Sets the three health factors to the pass's own times <paramref name="factor"/>.</summary>
    public void UpdateUnNormalPassInfo(double factor)
    {
        m_EliteHpParam = m_PassData.hpParam * factor;
        m_NormalHpParam = m_PassData.hpParam1 * factor;
        m_BossHpParam = m_PassData.hpParam2 * factor;
    }

    public double GetHpParam(int monsterType) => GetHpParam((Monster.MonsterType)monsterType);

    public double GetHpParam(Monster.MonsterType monsterType) => monsterType switch
    {
        Monster.MonsterType.Normal => m_NormalHpParam,
        Monster.MonsterType.Boss => m_BossHpParam,
        _ => m_EliteHpParam,
    };
}
