using static Grimlet.Game.QuestStateConstVal;

namespace Grimlet.Game;

// What the main screen asks about the login and level quests. Weapons among their rewards are handed over without a tap.
public partial class QuestMgr
{
    /// <summary>Opens the login calendar when it has a weapon to give, which it hands over by itself.</summary>
    public void CheckLoginWeaponAward()
    {
        var weapon = RecordsOf(QuestConst.TYPE_LOGIN).Where(record => record.state == CAN_RECEIVE)
            .Select(FeaturedReward).FirstOrDefault(IsWeapon);
        if (weapon == null)
            return;

        ReportLogUtil.instance.SendClickLog(ClickEnum.MAIN_SEVEN_DAY);
        Panels.OpenPanel(Wndid.SevenDayPanel);
        Panels.GetOpenPanelCompent<SevenDayUI>(Wndid.SevenDayPanel)?.PresentWeapon(weapon);
    }

    /// <summary>The first login quest with something to claim, counting the bonus track when <paramref name="ad"/>; else 0.</summary>
    public int GetShouldReceiveId4SevenDay(bool ad) =>
        RecordsOf(QuestConst.TYPE_LOGIN).FirstOrDefault(record => !IsWeapon(FeaturedReward(record))
            && (record.state == CAN_RECEIVE || (ad && record is { state: RECEIVED, proState: not RECEIVED })))?.id ?? 0;

    /// <summary>Whether the login calendar has something to give, today or on a day to come.</summary>
    public bool HasLoginRewardsLeft()
    {
        int daysLeft = QuestsOf(QuestConst.TYPE_LOGIN).Count - Misc.GetSumLoginDayNum();
        return daysLeft > 0 || (daysLeft == 0 && GetShouldReceiveId4SevenDay(ad: true) > 0);
    }

    /// <summary>The first level quest whose reward waits for the player.</summary>
    public QuestItemDTO? GetLevelDetailQuest()
    {
        foreach (var record in RecordsOf(QuestConst.TYPE_LEVEL_DETAIL).Where(record => record.state == CAN_RECEIVE))
        {
            var reward = FeaturedReward(record);
            if (IsWeapon(reward))
            {
                ReceiveQuest(record.id, 1, BehaviorTypeConstVal.OPT_LEVEL_DETAIL);
            }
            else if (reward == null)
            {
                Log.Error($"Quest {record.id} rewards an item that does not exist");
                MissQuestReceive(record.id);
            }
            else
            {
                return record;
            }
        }

        return null;
    }

    public QuestItemDTO? GetNextLevelDetailQuest() =>
        RecordsOf(QuestConst.TYPE_LEVEL_DETAIL).FirstOrDefault(record => record.state == UNFINISH);

    private static ItemItem? FeaturedReward(QuestItemDTO record) =>
        Tables.ItemData.Get((int)Tables.QuestData[record.id].award.FirstOrDefault());

    private static bool IsWeapon(ItemItem? item) => item != null && ItemTypeConstVal.isWeapon(item.showtype);
}
