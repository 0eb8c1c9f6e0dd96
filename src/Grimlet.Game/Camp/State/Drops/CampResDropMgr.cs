namespace Grimlet.Game;

/// <summary>The drops that activities, repairs and videos leave on the camp's ground until the player picks them.</summary>
public class CampResDropMgr : BaseDataMgr<CampDropDTO>
{
    public const int SecondsBetweenVideos = 360;

    public CampResDropMgr() => OnInit();

    public override void OnInit()
    {
        Init("CampDrop");
        m_Data ??= new CampDropDTO();
    }

    /// <summary>The start-up step. Unlike the rest of the camp, the video count starts afresh at midnight.</summary>
    public void AfterInit(NpcMgr npcMgr)
    {
        MergeAdData(npcMgr);
        if (Today.HasTurnedSince(m_Data.lastFreshTime))
        {
            m_Data.dropResAdWatchTimes = 0;
            m_Data.lastFreshTime = NowMills;
        }

        SaveData();
    }

    /// <summary>Turns the hearts that an older save still owes for videos into drops.</summary>
    public bool MergeAdData(NpcMgr npcMgr)
    {
        var old = npcMgr.GetData();
        if (old.leftAdHeart <= 0)
            return false;

        DropHearts(old.leftAdHeart);
        old.leftAdHeart = 0;
        m_Data.dropResAdWatchTimes = old.heartAdWatchTimes;
        m_Data.lastDropResAdShowTime = old.lastAdShowTime;
        npcMgr.SaveData();
        return true;
    }

    /// <summary>The drop factors of the player's level.</summary>
    public CampResDrop_paramsItem GetResDropItem() =>
        Tables.CampResDropParamsConfig[Managers.GetBaseAttrMgr().GetLevel()];

    /// <summary>Draws a drop without storing it, so there is nothing to save; null when the draw yields nothing.</summary>
    public CampResDTO? AddCampRes(CampResDrop_paramsItem row, CampDropPoint dropPoint, bool saveData = false) =>
        DrawItem(row) is { } itemId ? new CampResDTO(itemId, dropPoint) : null;

    public void AddCampRes(CampResDTO campDropDTO, bool saveData)
    {
        m_Data.AddDropRes(campDropDTO);
        if (saveData)
            SaveData();
    }

    /// <summary>Draws drops, lays them at a point and saves.</summary>
    public void Scatter(CampResDrop_paramsItem row, int count, CampDropPoint dropPoint)
    {
        for (int draw = 0; draw < count; draw++)
        {
            if (AddCampRes(row, dropPoint) is { } drop)
                m_Data.AddDropRes(drop);
        }

        SaveData();
    }

    /// <summary>Takes a drop off the ground; false when it was already gone.</summary>
    public bool PickDropRes(CampResDTO campDropDTO, bool saveData)
    {
        bool picked = m_Data.PickUpRes(campDropDTO);
        if (saveData)
            SaveData();

        return picked;
    }

    public List<CampResDTO> GetCampRes() => m_Data.DropRes;

    public int GetCurDropResCount() => m_Data.DropRes.Count;

    /// <summary>Milliseconds since the last video.</summary>
    public double GetAdResDropDtTime() => NowMills - m_Data.lastDropResAdShowTime;

    public bool GetHasDropResAd() => GetAdResDropDtTime() > SecondsBetweenVideos * 1000;

    public bool HasAdDropResTimes() => m_Data.dropResAdWatchTimes < GeneralSetting.Int(GeneralConfigConstVal.CAMP_ADLOOK_MAXNUM);

    public int GetCampAdDropResWatchTimes() => m_Data.dropResAdWatchTimes;

    /// <summary>The drops of a video or of fireworks at the player's level, rounded half up.</summary>
    public int ScaleGift(double count) => (int)(count * GetResDropItem().adDropTimesParam + 0.5);

    public int DropsPerVideo => ScaleGift(GeneralSetting.Double(GeneralConfigConstVal.CAMP_AD_FALL_HEART));

    /// <summary>Pays a watched video.</summary>
    public void CampResAdComplet()
    {
        m_Data.dropResAdWatchTimes++;
        m_Data.lastDropResAdShowTime = NowMills;
        Scatter(GetResDropItem(), DropsPerVideo, CampDropPoint.Ad);
    }

    internal static int? DrawItem(CampResDrop_paramsItem row) => Odds.DrawId(row.fallGroup);

    private void DropHearts(double count)
    {
        for (int heart = 0; heart < count; heart++)
            m_Data.AddDropRes(new CampResDTO(SpecialItemIdConstVal.RED_HEART, CampDropPoint.Ad));
    }
}
