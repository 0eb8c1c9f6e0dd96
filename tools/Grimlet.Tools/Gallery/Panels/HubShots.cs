/*
 * Stages the main screen at several points of progress, and the panels reached from it. ShowHub
 * reaches a pass, equips the named gear and enters the hub, and ShowMap does the like for the
 * level map on the normal or the hard line. ShowLeaderboard and Mail supply made-up data where the
 * game would otherwise have none to show. PanelShot.Stage has already reached pass 25 by the time
 * a recipe runs, and the recipe then moves to its own pass if it needs one.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>The main screen and the panels that it opens.</summary>
public sealed class HubShots : IPanelShots
{
    private const int VideoCrate = 4002;
    private const int FirstGun = 1001;

    public IEnumerable<PanelShot> Shots() =>
    [
        new(Wndid.MainPanel, game => game.EnterQuietHub()),
        new(Wndid.MainPanel + "-new", game => ShowHub(game, 2)),
        new(Wndid.MainPanel + "-yard", game => ShowHub(game, 38, "weapon_rpg", "weapon_howitzer", "Ninja", "UAV")),
        new(Wndid.MainPanel + "-outpost", game => ShowHub(game, 47, "weapon_winterwyvern", "weapon_snowleopard", "BattleFortress", "Dog")),
        new(Wndid.MainPanel + "-last", game => ShowHub(game, 60, "weapon_deadbyfuture", "weapon_destroyer", "HolyAngel", "LuckyCat")),
        new(Wndid.MainPanel + "-gadget", game => ShowHub(game, 16, "weapon_crossbow", "weapon_hgrenade", "Dog", "LuckyCat")),
        new(Wndid.Bubble + "-counter", game =>
        {
            game.SettleCamp(survivors: 5);
            game.EnterQuietHub();
            game.EnterCamp();
            // Dialogues are read through first, so that none stands in the way of the tap on the
            // hearts.
            game.ReadDialogues();
            game.Tap(CommonUI.Current!.Node.Search("RedHeartNode")!);
        }),
        new(Wndid.MainPanel + "-drawers", game =>
        {
            ShowHub(game, 60);
            game.Tap("Left/DownBtn");
            game.Tap("Right/DownBtn");
            game.Run(0.4f);
        }),
        new(Wndid.MainPanel + "-hard", game =>
        {
            // Chosen before ShowHub, because that ends by entering the hub, which is to come up on
            // the hard line.
            game.Data.GetPassMgr().MainPassType = PassTypeConstVal.Hard;
            ShowHub(game, 28);
        }),
        new(Wndid.ThanksUI, game =>
        {
            // It takes no tap at first.
            game.Open(Wndid.ThanksUI);
            game.Run(2.5f);
        }),
        new(Wndid.CommonPanel, game => ShowHub(game, 14)),
        new(Wndid.CommonPanel + "-attack", game =>
        {
            ShowHub(game, 30);
            game.Data.GetCampNpcBehaviorMgr().RecordCampWaitTime();
            // The hub is already open when the wait time is recorded, so the button is told to
            // check its state by hand.
            CommonUI.Current!.CheckCampBtnState();
            game.Run(0.1f);
        }),
        new(Wndid.LevelDetail + "-new", game => ShowMap(game, 5, PassTypeConstVal.Normal)),
        new(Wndid.LevelDetail, game => ShowMap(game, 28, PassTypeConstVal.Normal)),
        new(Wndid.LevelDetail + "-hard", game => ShowMap(game, 28, PassTypeConstVal.Hard)),
        new(Wndid.ConfirmBranchPassUI, game =>
        {
            game.ReachBranch(game.Tables.PassBranchConfig.items[0].passId);
            game.Open(Wndid.ConfirmBranchPassUI);
        }),
        new(Wndid.OpenBoxUI, game =>
        {
            OpenBoxUI.ShowQuest(VideoCrate);
            game.Run(0.4f);
        }),
        new(Wndid.GetMoneyUI, game =>
        {
            // Reports progress to pass 10 before the quest's record is fetched for the window, so
            // the record is not read too early.
            game.Data.GetQuestMgr().QuestChange(FilterTypeConstVal.PASS_ID, 10);
            game.Open(Wndid.GetMoneyUI, game.Data.GetQuestMgr().GetQuestItemDTO(VideoCrate));
        }),
        new(Wndid.UserMsgUI, game =>
        {
            game.Data.GetBaseAttrMgr().Name = "Juniper";
            Array.ForEach([WEAPON_CHIP, GREENCHIP, BLUECHIP, REVIVAL_COUPON], item => game.Grant(item, 12));
            game.Open(Wndid.UserMsgUI);
        }),
        new(Wndid.MailUI, game =>
        {
            // One mail received and one unread, so that both looks appear in the same list.
            game.Data.GetMailMgr().SetMailDTOs([Mail(1, MailConstVal.STATE_RECEIVED), Mail(2, MailConstVal.STATE_UNREAD)]);
            game.Open(Wndid.MailUI);
        }),
        new(Wndid.MailDetailUI, game => game.Open(Wndid.MailDetailUI, Mail(1, MailConstVal.STATE_UNREAD))),
        new(Wndid.RankUI, ShowLeaderboard),
        new(Wndid.GameConfigPanel, game => game.Open(Wndid.GameConfigPanel)),
        new(Wndid.GameConfigPanel + "-about", game =>
        {
            game.Open(Wndid.GameConfigPanel);
            game.Tap("about");
            game.Run(1.2f);
        }),
    ];

    /// <summary>
    /// Equipment is given by item name, in any order. With no names, the weapons and pets stay as
    /// the save has them.
    /// </summary>
    private static void ShowHub(GameDriver game, int serial, params string[] equipment)
    {
        var weapons = game.Data.GetWeaponMgr();
        game.ReachPass(serial);
        // Makes room before the loop, as the entries name up to two pets.
        weapons.SetMaxEquipPetCount(2);
        foreach (string name in equipment)
        {
            // Marks the item as owned before it is equipped. A name that is not in the item table
            // fails on the next line, since its lookup is taken to be non-null.
            weapons.SetWeaponOpenState(name, WeaponStateConstVal.EXIST);
            // The switch is run for its effect and its result dropped. An item that is neither a
            // main nor a sub weapon counts as a pet.
            _ = game.Tables.GetItemDataByName(name)!.showtype switch
            {
                ItemTypeConstVal.BASE_MAIN_WEAPON => weapons.SetCurMainWeapon(name),
                ItemTypeConstVal.SUB_WEAPON => weapons.SetCurSubWeapon(name),
                _ => weapons.EquipPet(name),
            };
        }

        // Comes last, so that the hub is built with the gear already in place.
        game.EnterQuietHub();
    }

    private static void ShowMap(GameDriver game, int serial, int line)
    {
        game.ReachPass(serial);
        // Quests are told of the pass before the one reached: serial 28 reports 27.
        game.Data.GetQuestMgr().QuestChange(FilterTypeConstVal.PASS_ID, serial - 1);
        // Set after ReachPass and before opening, so the map comes up on the requested line
        // whatever was selected earlier.
        game.Data.GetPassMgr().MainPassType = line;
        game.Open(Wndid.LevelDetail);
    }

    private static void ShowLeaderboard(GameDriver game)
    {
        game.Open(Wndid.RankUI);
        // Ranks 1 to 12 give falling values: 57 down to 24, gun ids 1012 down to 1001, and 76 down
        // to 32. The player's own rank of 12 is the last row.
        var entries = Enumerable.Range(1, 12)
            .Select(rank =>
                new LeaderboardItemDTO(null, 60 - 3 * rank, game.Tables.GetRandomName(), FirstGun + 12 - rank, 80 - 4 * rank, 0, rank));
        // The panel is opened first, because it fills its list from this message.
        game.App.gMsgDispatcher.Broadcast(MsgIds.GetLeaderboard, new LeaderboardDTO { myRank = 12, leaderboard = [.. entries] });
    }

    /// <summary>
    /// The mail expires seven days after it is sent, so it is current whenever the shot is taken.
    /// Its items travel as JSON text, not as objects.
    /// </summary>
    private static MailDTO Mail(int id, int state) => new()
    {
        mailId = id,
        state = state,
        title = "Welcome to the road",
        content = "A few supplies from those who went before you. Spend them well, and keep moving.",
        sendTime = DateTimeUtil.NowMills,
        loseTime = DateTimeUtil.NowMills + 7 * DateTimeUtil.m_Day_Mills,
        items = GameJson.ToJson<ItemDTO[]>([new(GOLD, 500, 0), new(VEX, 20, 0), new(ENERGY, 10, 0)]),
    };
}
