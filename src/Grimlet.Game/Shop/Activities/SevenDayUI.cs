/*
 * Runs the login calendar: settles the days up to today, draws today's page of seven and takes the
 * free claim and the video claim. FreshWeek starts with GetShowIndex, which changes records as it
 * searches, so drawing also hands over weapons and gives up missed rewards. Both claims go through
 * Receive, which redraws afterwards. m_CurQuest and m_ReceiveFirstTime carry today's quest and
 * whether its reward was claimed on this screen over to TouchClose, which may then show the next
 * important reward.
 */
using static Grimlet.Game.BehaviorTypeConstVal;
using static Grimlet.Game.QuestStateConstVal;

namespace Grimlet.Game;

/// <summary>
/// The login calendar, a week at a time. Today's reward is free, and a video pays it once more; it is lost if the player does not
/// claim it that day.
/// </summary>
public sealed class SevenDayUI : HubPopup
{
    private const int TipAlreadyClaimed = 3037;
    private const int TipOnceMore = 4139;
    private const int TipDouble = 4148;
    private const int DaysPerPage = 7;
    private const float WeaponDelay = 0.8f;

    /// <summary>
    /// Login days that are not listed here, such as day 4, send no event.
    /// </summary>
    private static readonly Dictionary<int, string> s_reportedDays =
        new() { [1] = "1st", [2] = "2nd", [3] = "3rd", [5] = "5th", [7] = "7th", [14] = "14th", [30] = "30th" };

    [Bind] private Button m_NormalBtn = null!, m_AdBtn = null!;
    [Bind] private Text m_AdText = null!;

    /// <summary>
    /// Today's slot, set by FreshWeek; the claims read its position, so they must come after it.
    /// </summary>
    private LoginDaySlot m_Cur = null!;
    private int m_CurQuest;
    private bool m_ReceiveFirstTime;

    private static QuestMgr Quests => Managers.GetQuestMgr();

    private static List<QuestItem> Calendar => Tables.QuestTypeMapData[QuestConst.TYPE_LOGIN];

    /// <summary>Lets the player see the calendar for a moment, and then the weapon that it has given.</summary>
    public void PresentWeapon(ItemItem weapon)
    {
        // The mask covers the wait and has to come off in the callback, before the weapon panel
        // opens.
        AddTouchMask();
        After(WeaponDelay, () =>
        {
            RemoveTouchMask();
            Panels.OpenPanel(Wndid.NextDayWeaponUi, weapon);
            Panels.GetOpenPanelCompent<NextDayWeapon>(Wndid.NextDayWeaponUi)?.ChangeInfo4SevenDay();
        });
    }

    public override void TouchClose()
    {
        base.TouchClose();
        // The look ahead is shown only if today's reward was claimed while this screen was up.
        if (m_CurQuest <= 0 || !m_ReceiveFirstTime)
            return;

        // Takes the first id above today's, so the setting must list its ids in rising order. With
        // 101, 103 and 107, and 103 today, the result is 107. With none left it is 0, and the
        // panel opens only if both lookups find something.
        int next = GeneralSetting.Ints(GeneralConfigConstVal.IMPORTANT_SEVEN_DAY_QUEST).FirstOrDefault(id => id > m_CurQuest);
        if (Tables.QuestData.Get(next) is { } quest && Tables.ItemData.Get((int)quest.award[0]) is { } reward)
            Panels.OpenPanel(Wndid.NextDayWeaponUi, reward);
    }

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        m_NormalBtn.OnClick(OnNormal);
        m_AdBtn.OnClick(WatchADs);
        FreshWeek();
    }

    /// <summary>
    /// Every calendar quest is expected to have a record here.
    /// </summary>
    private static QuestItemDTO RecordOf(int questId) => Quests.GetQuestItemDTO(questId)!;

    private static bool GivesWeapon(QuestItem quest) => ItemTypeConstVal.isWeapon(Tables.ItemData[(int)quest.award[0]].showtype);

    private static void AfLog(int questId)
    {
        // Matches a condition of exactly two entries, the login type and its day.
        if (Tables.QuestData[questId].condition is [FilterTypeConstVal.SUM_LOGIN_DAY, var day]
            && s_reportedDays.TryGetValue((int)day, out string? nth))
        {
            ORBISAnalyticsManager.trackEvent($"af_vj_checkin_{nth}");
        }
    }

    /// <summary>Finds today in the calendar, giving up the days before it. Weapons are handed over without a tap, and however late.</summary>
    private int GetShowIndex()
    {
        // Goes from the oldest day forward and returns at today, so later days are left alone.
        foreach (var (index, quest) in Calendar.Index())
        {
            var record = RecordOf(quest.quest_id);
            // The login count in the record equals the day that this quest asks for.
            bool isToday = record.cur == quest.condition[1];
            // This has to stand before the missed check below, which tests for the same state and
            // would give the weapon up.
            if (GivesWeapon(quest) && record.state == CAN_RECEIVE)
            {
                // A weapon from an earlier day is handed over as well but does not count as
                // today's claim.
                m_ReceiveFirstTime |= isToday;
                Quests.ReceiveQuest(quest.quest_id, 1, OPT_SEVEN_DAY_LOGIN);
                AfLog(quest.quest_id);
            }

            if (isToday)
            {
                m_CurQuest = quest.quest_id;
                return index;
            }

            if (record.state == CAN_RECEIVE)
                Quests.MissQuestReceive(quest.quest_id);
            // A past day that was claimed without its video loses the second payment.
            if (record.state == RECEIVED && record.proState != RECEIVED)
                Quests.MissQuestReceivePro(quest.quest_id);
        }

        // No day matches once the count has gone past the calendar, so the last page is shown.
        // m_CurQuest is not set on this path.
        return Calendar.Count - 1;
    }

    private void FreshWeek()
    {
        int today = GetShowIndex();
        // Index 9 is the third place of its page: 9 - 9 % 7 = 7, so the slots show indexes 7 to
        // 13.
        int first = today - today % DaysPerPage;
        foreach (var (place, slot) in Node.GetAllInChildren<LoginDaySlot>().Index())
        {
            // The calendar must hold a quest for every slot of the page.
            int day = first + place;
            var quest = Calendar[day];
            slot.Show(quest, day - today, RecordOf(quest.quest_id));
            if (day == today)
                m_Cur = slot;
        }

        ShowButtons(Calendar[today]);
    }

    private void ShowButtons(QuestItem today)
    {
        var record = RecordOf(today.quest_id);
        // A weapon is not paid twice, so its day has no video bonus.
        bool bonusDue = !GivesWeapon(today) && record.proState != RECEIVED;
        // After the free claim the video pays once more; before it, the video pays double.
        m_AdText.Tip = bonusDue && record.state == RECEIVED ? TipOnceMore : TipDouble;
        // Only the picture changes. The button still takes taps, and OnNormal answers them with a
        // tip.
        if (record.state != CAN_RECEIVE)
            m_NormalBtn.Image!.SetSprite(CommonResourceConstVal.CLOSED_BUTTON);
        if (!bonusDue)
            m_AdBtn.Image!.SetSprite(CommonResourceConstVal.CLOSED_BUTTON);
    }

    private void OnNormal()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.SEVEN_DAY_NORMAL);
        // An id of 0 means that nothing is left to claim.
        int questId = Quests.GetShouldReceiveId4SevenDay(ad: false);
        if (questId == 0)
            FloatingTip.Show(TipAlreadyClaimed);
        else
            OnReceiveWeek(questId);
    }

    private void OnReceiveWeek(int questId)
    {
        Receive(questId, () => Quests.ReceiveQuest(questId, 1, OPT_SEVEN_DAY_LOGIN, m_Cur.Node.Position));
        AfLog(questId);
    }

    private void WatchADs()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.SEVEN_DAY_AD);
        if (Quests.GetShouldReceiveId4SevenDay(ad: true) == 0)
            FloatingTip.Show(TipAlreadyClaimed);
        else
            AdManagerMediator.ShowForReward(AdShowSceneType.SEVEN_DAY, CompleteAd);
    }

    private void CompleteAd()
    {
        // Asked again, because the answer may have changed while the video ran.
        int questId = Quests.GetShouldReceiveId4SevenDay(ad: true);
        if (questId != 0)
            OnReceiveWeekPro(questId);
    }

    private void OnReceiveWeekPro(int questId)
    {
        // If the free reward is still open, the video pays it along with the bonus, hence 2;
        // otherwise the bonus alone, 1.
        int times = RecordOf(questId).state == RECEIVED ? 1 : 2;
        Receive(questId, () => Quests.ReceiveQuestPro(questId, times, OPT_SEVEN_DAY_LOGIN, m_Cur.Node.Position));
    }

    private void Receive(int questId, Action grant)
    {
        // Read before the grant, which changes the state. The |= keeps an earlier claim on record
        // when the video follows it.
        m_ReceiveFirstTime |= RecordOf(questId).state == CAN_RECEIVE;
        grant();
        // The video may end after the screen has closed; the reward is still granted, and only the
        // redraw is left out.
        if (IsOpen)
            FreshWeek();
    }
}
