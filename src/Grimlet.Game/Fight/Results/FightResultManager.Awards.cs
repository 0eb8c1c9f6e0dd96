namespace Grimlet.Game;

public sealed partial class FightResultManager
{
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
        Owe(Reward(mult));
        Settle();
    }

    /// <summary>Grants what the hero picked up.</summary>
    public void AddFightItem(bool win)
    {
        Owe(new DebtDTO { items = Finds(win) });
        Settle();
    }

    /// <summary>
    /// The fight is over. From here on its plain reward is due, whichever way the player leaves. It counts in whole coins, so that what the
    /// player reads arrives.
    /// </summary>
    public void Conclude(double gold, bool win)
    {
        AwardGold = Math.Round(gold, MidpointRounding.AwayFromZero);
        m_Win = win;
        Owe(Reward(1));
    }

    /// <summary>Monsters that die after the end still bring gold, up to the popup.</summary>
    public void Recount(double gold)
    {
        if (m_Due is not null)
            Conclude(gold, m_Win);
    }

    /// <summary>The player has earned a multiplier, which the settlement will use in a moment.</summary>
    public void Raise(int mult) => Owe(Reward(mult));

    /// <summary>Grants the plain reward to a player who has left before the popups could.</summary>
    public void SettleRest(double gold)
    {
        if (m_Due is null)
            return;

        Conclude(gold, m_Win);
        Settle();
    }

    /// <summary>Opens the level chest that this main pass has made ready. One with a weapon waits for the player instead.</summary>
    public void OpenRewardBoxUI(PassItem? passItem)
    {
        if (passItem is not { passType: PassTypeConstVal.Normal })
            return;

        int serial = passItem.id % PassMgr.LineSize;
        if (Tables.QuestTypeMapData[QuestConst.TYPE_LEVEL_DETAIL].Find(quest => (int)quest.condition[1] == serial) is not { } chest
            || Managers.GetQuestMgr().GetQuestItemDTO(chest.quest_id) is not { state: QuestStateConstVal.CAN_RECEIVE })
        {
            return;
        }

        if (!ItemTypeConstVal.isWeapon(Tables.ItemData[(int)chest.award[0]].showtype))
            OpenBoxUI.ShowQuest(chest.quest_id);
    }

    internal static void CountKills(int monsterId, int kills)
    {
        const int AnyMonster = 0;
        Survivors.NpcQuestChange(FilterTypeConstVal.KILL_ZOMBIE, AnyMonster, kills);
        Survivors.NpcQuestChange(FilterTypeConstVal.KILL_ZOMBIE, monsterId, kills);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.KILL_ZOMBIE, AnyMonster, kills);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.KILL_ZOMBIE, monsterId, kills);
        Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.KILL_ZOMBIE, kills);
    }

    private static List<ItemDTO> Finds(bool win) =>
    [
        .. FightTally.Pickups(win).Select(find => SpecialItemIdConstVal.CHIPS.Contains(find.Item.id)
            ? new ItemDTO(find.Item.id, find.Count, BehaviorTypeConstVal.OPT_CHIP_BALANCE) { paramStr1 = $"{FightTally.Pass.id}" }
            : new ItemDTO(find.Item.id, find.Count, BehaviorTypeConstVal.OPT_BALANCE)),
    ];

    /// <summary>What the fight pays. The daily challenge and the endless stage have rewards of their own.</summary>
    private DebtDTO Reward(int mult)
    {
        var pass = FightTally.Pass;
        if (pass.passType is PassTypeConstVal.Challenge or PassTypeConstVal.EvilDominate)
            return new DebtDTO();
        if (pass.passType == PassTypeConstVal.EvilChallenge)
            return new DebtDTO { items = m_Win ? Finds(win: true) : [] };

        return new DebtDTO
        {
            items =
            [
                new(SpecialItemIdConstVal.GOLD, GoldFor(mult), BehaviorTypeConstVal.OPT_BALANCE) { paramStr1 = $"{mult}", paramStr2 = $"{pass.id}" },
                .. Finds(m_Win),
                new(SpecialItemIdConstVal.EXP, ExpDue(), BehaviorTypeConstVal.OPT_BALANCE) { paramStr2 = $"{pass.id}" },
            ],
            kills = FightTally.Kills.ToDictionary(kind => SaveKey.Of(kind.Key), kind => kind.Value),
        };
    }

    private void Owe(DebtDTO reward) => m_Due = Owed.Replace(m_Due, reward);

    private void Settle()
    {
        Owed.Settle(m_Due);
        m_GetCoin = (int)(m_Due?.items.Find(item => item.itemId == SpecialItemIdConstVal.GOLD)?.num ?? 0);
        m_Due = null;
        AwardGold = 0;
        GoldDropBuffAddition = 0;
        m_Win = false;
    }
}
