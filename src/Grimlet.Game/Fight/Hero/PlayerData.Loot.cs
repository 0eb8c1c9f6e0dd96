/*
 * Turns coins into gold and counts the other drops of the fight. One of the Init methods, which
 * Player calls when it sets up a pass, has to fix the gold per coin and the item dropped at a
 * fall; until then the rate is 0 and AddGold credits nothing. Gold then passes through SetGold,
 * which marks the total dirty, and Update, stepped from Player.OnUpdate, broadcasts it.
 */
namespace Grimlet.Game;

// The gold and the resources gained in this fight.
public sealed partial class PlayerData
{
    private const int ResurgenceDropId = 100004;
    private const int DefenceResurgenceDropId = 100006;

    private readonly Dictionary<string, int> m_DropRes = [];

    private int m_ResurgenceDropId = ResurgenceDropId;
    private double m_GoldRate;
    private double m_GainGold;
    private bool m_DirtyBroadGold;

    private PassItem Pass => m_FightScene.GetPassData()!;

    /// <summary>
    /// At least 1, so that a pass without coins does not divide by zero.
    /// </summary>
    private int CoinCount => Math.Max(1, m_Player.GetWaveMgr().GetTotalCoinCount());

    /// <summary>
    /// Goes into the rate once, at set-up, so a later change of skill leaves the rate alone. The
    /// constructor cannot read it, because Player creates its PlayerSkillMgr after this object.
    /// </summary>
    private float GoldBonus => Managers.GetSkillMgr().CalSkillParam(GameConstVal.SExGold)
        + m_Player.GetPlayerSkillMgr().GetPlayerSkillBuff(GameConstVal.PlayerSkillGold, 0);

    /// <summary>Shares the pass's gold out over its coins. A negative drop id means the usual one.</summary>
    public void InitMainPassData(int dropId)
    {
        // With 300 gold, 60 coins and a bonus of 1.2, a coin is worth 6, and AddGold(5) credits
        // 30.
        m_GoldRate = Pass.totalGold / CoinCount * GoldBonus;
        m_ResurgenceDropId = dropId < 0 ? ResurgenceDropId : dropId;
    }

    public void InitBranchData()
    {
        double lineGold = Passes.GetCurNormalPassItem()?.totalGold ?? 0;
        // Shares out the current normal pass's gold, scaled by this pass's goldParam. Without a
        // normal pass the rate is 0.
        m_GoldRate = lineGold * Pass.goldParam / CoinCount * GoldBonus;
        m_ResurgenceDropId = ResurgenceDropId;
    }

    /// <summary>
    /// Not divided by CoinCount: the level's table row sets the worth of a coin, so more coins mean
    /// more gold.
    /// </summary>
    public void InitUnNormalDataImp() => m_GoldRate = (double)GoldBonus * Tables.PassSpecialCfg[(int)m_Lv].coinparam * Pass.goldParam;

    public void InitCampData() => InitSpecialPass(DefenceResurgenceDropId);

    public void InitCarData() => InitSpecialPass(ResurgenceDropId);

    public void InitChallengeData() => InitSpecialPass(DefenceResurgenceDropId);

    /// <summary>Credits this many coins at the fight's rate.</summary>
    public void AddGold(double gold) => SetGold(m_GainGold + m_GoldRate * gold);

    public void SetGold(double gold)
    {
        m_GainGold = gold;
        m_DirtyBroadGold = true;
        // Gold that arrives after the end has to get into the result as well.
        if (m_FightScene.Ended)
            FightResultManager.instance.Recount(gold);
    }

    public double GetGold() => m_GainGold;

    public void AddDropRes(string name, int count) => m_DropRes[name] = m_DropRes.GetValueOrDefault(name) + count;

    public void AddDropResIfNotExit(string name, int count)
    {
        // An item held with a count of 0 is treated like a missing one.
        if (m_DropRes.GetValueOrDefault(name) == 0)
            AddDropRes(name, count);
    }

    /// <summary>The counts picked up, by item name.</summary>
    public Dictionary<string, int> GetAllDropRes() => m_DropRes;

    /// <summary>Tells the HUD about new gold, at most once a frame.</summary>
    public void Update()
    {
        if (!m_DirtyBroadGold)
            return;

        m_DirtyBroadGold = false;
        Events.Broadcast(MsgIds.FightGainGold, m_GainGold);
    }

    private void InitSpecialPass(int resurgenceDropId)
    {
        InitUnNormalDataImp();
        m_ResurgenceDropId = resurgenceDropId;
    }
}
