using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>
/// Keeps everything about the player that belongs to no other manager: login days, purchases, offers, activities, the season pass,
/// skins and client mails. Every setter saves at once; whoever changes a map or list in place saves afterwards.
/// </summary>
public sealed partial class MiscMgr : BaseDataMgr<MiscDTO>
{
    private const string SaveFileName = "misc";
    private const int MinorVersions = 10000;

    /// <summary>1 once the player asked to delete their data, so that quitting does not write the save again.</summary>
    public int m_DeleteData;

    public MiscMgr()
    {
        OnInit();

        // The time for which the game was closed was not played, even if the window loses the focus before the login step.
        m_Data.fallBoxFocusTime = NowMills;
    }

    public int FirstMain { get => m_Data.firstMain; set => Store(ref m_Data.firstMain, value); }
    public string? Language { get => m_Data.language; set => Store(ref m_Data.language, value); }
    public int UpdateTip { get => m_Data.updateTip; set => Store(ref m_Data.updateTip, value); }
    public int CurSkin { get => m_Data.curSkin; set => Store(ref m_Data.curSkin, value); }

    /// <summary>The player's portrait, in the costume that he wears.</summary>
    public string Face => Tables.ItemData.Get(CurSkin)?.image_grow ?? "UI/Portrait/hero";

    public Dictionary<string, ItemDTO> SkinMap { get => m_Data.skinMap; set => Store(ref m_Data.skinMap, value); }
    public List<int> Dialogues { get => m_Data.Dialogues; set => Store(ref m_Data.Dialogues, value); }
    public int Fireworks { get => m_Data.fireworks; set => Store(ref m_Data.fireworks, value); }

    // Uses of the rewarded videos today, and the times their cooldowns count from.
    public int adEnegyTimes { get => m_Data.AdEnegyTimes; set => Store(ref m_Data.AdEnegyTimes, value); }
    public double lastAdEnegyMills { get => m_Data.LastAdEnegyMills; set => Store(ref m_Data.LastAdEnegyMills, value); }
    public int adBoxTimes { get => m_Data.AdBoxTimes; set => Store(ref m_Data.AdBoxTimes, value); }
    public double lastAdBoxMills { get => m_Data.LastAdBoxMills; set => Store(ref m_Data.LastAdBoxMills, value); }
    public int VideoVEXData { get => m_Data.VideoVEXData; set => Store(ref m_Data.VideoVEXData, value); }
    public int VideoVEXDatatTimes { get => m_Data.VideoVEXDatatTimes; set => Store(ref m_Data.VideoVEXDatatTimes, value); }
    public int VideoVEXDataGift { get => m_Data.VideoVEXDataGift; set => Store(ref m_Data.VideoVEXDataGift, value); }
    public double LastVideoVEXDataMills { get => m_Data.LastVideoVEXDataMills; set => Store(ref m_Data.LastVideoVEXDataMills, value); }
    public int SumAdTimes { get => m_Data.sumAdTimes; set => Store(ref m_Data.sumAdTimes, value); }

    // The fight speed-up: whether a video unlocked it today, and the chosen speed.
    public int FastToday { get => m_Data.fastToday; set => Store(ref m_Data.fastToday, value); }
    public int CurFastLv { get => m_Data.curFastLv; set => Store(ref m_Data.curFastLv, value); }

    // Second-weapon trials taken, by the screen that offered them.
    public int FirstPurchaseUITryTimes { get => m_Data.FirstPurchaseUITryTimes; set => Store(ref m_Data.FirstPurchaseUITryTimes, value); }
    public int ShopWpnTryTimes { get => m_Data.ShopWpnTryTimes; set => Store(ref m_Data.ShopWpnTryTimes, value); }

    // The camp's rescue team.
    public int Rescue { get => m_Data.rescue; set => Store(ref m_Data.rescue, value); }
    public int RescueLv { get => m_Data.rescueLv; set => Store(ref m_Data.rescueLv, value); }
    public int RescueBuyTimes { get => m_Data.rescueBuyTimes; set => Store(ref m_Data.rescueBuyTimes, value); }

    /// <summary>Time of the last free rescue call; a free call also starts the count of paid ones afresh.</summary>
    public double RescueSkillTime
    {
        get => m_Data.rescueSkillTime;
        set
        {
            m_Data.rescueBuyTimes = 0;
            Store(ref m_Data.rescueSkillTime, value);
        }
    }

    public override void OnInit()
    {
        InitOrCreate(SaveFileName, () => new MiscDTO());
        double latest = new[] { m_Data.lastLoginDay, m_Data.lastLoginTime, m_Data.lastOffline }.Max();
        DateTimeUtil.GameClock = m_Data.clock ??= new GameClock { latest = latest };
    }

    /// <summary>Queues a story dialogue for the main screen.</summary>
    public void AddDialogue(int id)
    {
        m_Data.Dialogues.Add(id);
        SaveData();
    }

    public void RemoveDialogue(int index)
    {
        m_Data.Dialogues.RemoveAt(index);
        SaveData();
    }

    public int GetSkinNum() => (int)m_Data.skinMap.Values.Sum(skin => skin.num);

    public bool GetIsFirstOpenCampUi() => !m_Data.HasOpendCampUi;

    /// <summary>Whether the camp was opened before; marks it opened, so only one call ever answers false.</summary>
    public bool GetAndResetHasOpenCampState()
    {
        if (m_Data.HasOpendCampUi)
            return true;

        Store(ref m_Data.HasOpendCampUi, true);
        return false;
    }

    /// <summary>The speed factor of a fight in the given pass.</summary>
    public float GetTimeScale(PassItem passCfg)
    {
        if (passCfg.passType == PassTypeConstVal.Vehicle || Passes.GetPassSerial() <= GeneralSetting.Int(FAST_OPEN_PASS))
            return 1;

        return GeneralSetting.Floats(REAL_FAST_LV)[m_Data.curFastLv];
    }

    /// <summary>Whether the rescue team's next level exists, is unlocked by the camp's level and can be paid.</summary>
    public bool CanRescueLevelUp()
    {
        var levels = Tables.CampSkillConfig.items;
        int campLevel = Survivors.CalCampLevel();
        var current = levels.LastOrDefault(row => row.level == RescueLv);
        return current is not null
            && levels.Any(row => row.level > RescueLv && row.unLockCampLevel <= campLevel)
            && Inventory.GetItem(current.costNum[0]) >= current.costNum[1];
    }

    /// <summary>Whether the server announced a newer minor version of the running major version.</summary>
    public bool ShowUpdateRed()
    {
        if (Global.gApp.gResMgr.GetGameVersion() is not { } running || DateTimeUtil.m_ChannelEngineUrl is not { } announced)
            return false;

        return running.EngineVersion / MinorVersions == announced.engine / MinorVersions && running.EngineVersion < announced.engine;
    }

    protected override void Repair()
    {
        foreach (var (id, activity) in m_Data.activityMap)
        {
            activity.id = id;
            if (Tables.ActivityConfig.Get(id) is null)
                m_Data.activityMap.Remove(id);
        }

        int ladderSteps = Tables.ShopTypeMapData.GetValueOrDefault(ChargeShowTypeConstVal.VEX)?.Count ?? 0;
        m_Data.AdBoxTimes = Math.Min(m_Data.AdBoxTimes, GeneralSetting.Int(BOX_AD_ADD_TIMES));
        m_Data.AdEnegyTimes = Math.Min(m_Data.AdEnegyTimes, GeneralSetting.Int(ENERGY_AD_ADD_TIMES));
        m_Data.VideoVEXDatatTimes = Math.Min(m_Data.VideoVEXDatatTimes, ladderSteps);
        m_Data.curFastLv = Math.Clamp(m_Data.curFastLv, 0, GeneralSetting.Floats(REAL_FAST_LV).Length - 1);
    }

    private GameDay At(DateTime local, GameDay day)
    {
        SaveIf(day.MoveTo(local));
        return day;
    }
}
