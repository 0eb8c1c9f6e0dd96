using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

public sealed partial class FightResultManager
{
    private const int LevelChestQuestType = 4;

    /// <summary>The gold that a settlement with this multiplier grants.</summary>
    public double GoldFor(int mult) => AwardGold * mult + AwardGold * GetBuffRewardsAddition();

    /// <summary>The experience to be granted: all of it for a win, and for a loss a share that grows with the time held out.</summary>
    public float ExpDue()
    {
        float full = FightTally.Pass.levelEXP;
        if (m_Win)
            return full;

        float baseTime = DecimalOrZero(GeneralConfigConstVal.FAIL_STAGE_EXPBASE_TIME);
        float timeShare = baseTime == 0f ? 1f : Math.Min(FightScene.Current.GetCurTime() / baseTime, 1f);
        return DecimalOrZero(GeneralConfigConstVal.FAIL_STAGE_EXP_PRAM) * timeShare * full;

        static float DecimalOrZero(string setting) => float.TryParse(GeneralSetting.Text(setting), out float value) ? value : 0f;
    }

    public void SelectAwardAndChangeToMainScene(int mult)
    {
        SelectAward(mult);
        var pass = FightTally.Pass;
        Global.gApp.gGameCtrl.ChangeToMainScene(false);
        OpenRewardBoxUI(pass);
    }

    /// <summary>Grants the gold, the pickups and the experience, and counts the kills for every kind of quest.</summary>
    public void SelectAward(int mult)
    {
        string passId = $"{FightTally.Pass.id}";
        var gold = new ItemDTO(SpecialItemIdConstVal.GOLD, GoldFor(mult), BehaviorTypeConstVal.OPT_BALANCE)
        {
            paramStr1 = $"{mult}",
            paramStr2 = passId,
        };
        Inventory.AddItem(gold);
        m_GetCoin = (int)gold.num;
        AwardGold = 0;
        GoldDropBuffAddition = 0;

        AddFightItem(m_Win);
        Inventory.AddItem(new ItemDTO(SpecialItemIdConstVal.EXP, ExpDue(), BehaviorTypeConstVal.OPT_BALANCE) { paramStr2 = passId });
        m_Win = false;

        foreach (var (monsterId, kills) in FightTally.Kills)
            CountKills(monsterId, kills);
    }

    /// <summary>Grants what the hero picked up.</summary>
    public void AddFightItem(bool win)
    {
        foreach (var (item, count) in FightTally.Pickups(win))
        {
            Inventory.AddItem(SpecialItemIdConstVal.CHIPS.Contains(item.id)
                ? new ItemDTO(item.id, count, BehaviorTypeConstVal.OPT_CHIP_BALANCE) { paramStr1 = $"{FightTally.Pass.id}" }
                : new ItemDTO(item.id, count, BehaviorTypeConstVal.OPT_BALANCE));
        }
    }

    /// <summary>Opens the level chest that this main pass has made ready. One with a weapon waits for the player instead.</summary>
    public void OpenRewardBoxUI(PassItem? passItem)
    {
        if (passItem is not { passType: PassTypeConstVal.Normal })
            return;

        int serial = passItem.id % PassMgr.LineSize;
        if (Tables.QuestTypeMapData[LevelChestQuestType].Find(quest => (int)quest.condition[1] == serial) is not { } chest
            || Managers.GetQuestMgr().GetQuestItemDTO(chest.quest_id) is not { state: QuestStateConstVal.CAN_RECEIVE })
            return;

        if (!ItemTypeConstVal.isWeapon(Tables.ItemData[(int)chest.award[0]].showtype))
            OpenBoxUI.ShowQuest(chest.quest_id);
    }

    private static void CountKills(int monsterId, int kills)
    {
        const int AnyMonster = 0;
        Managers.GetNpcMgr().NpcQuestChange(FilterTypeConstVal.KILL_ZOMBIE, AnyMonster, kills);
        Managers.GetNpcMgr().NpcQuestChange(FilterTypeConstVal.KILL_ZOMBIE, monsterId, kills);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.KILL_ZOMBIE, AnyMonster, kills);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.KILL_ZOMBIE, monsterId, kills);
        Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.KILL_ZOMBIE, kills);
    }
}
