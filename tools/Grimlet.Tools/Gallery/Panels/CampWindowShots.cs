/*
 * Stages the camp's windows as shots, each a name with a recipe that prepares a GameDriver and
 * brings the window up. PanelShot.Stage runs the recipe after it has reached pass 25 and granted
 * gold and VEX, then inspects the panel. Stocked opens the window directly over a settled camp,
 * while InCamp enters the camp scene and leaves it to a click there to raise the window. Entries
 * that need other data are written out in full.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>The windows that open from the camp.</summary>
public sealed class CampWindowShots : IPanelShots
{
    /// <summary>
    /// Counts the consecutive item ids from BREAD that Stock grants. The amounts fall by 9 from 62,
    /// so with more than seven materials the last grant would be negative.
    /// </summary>
    private const int Materials = 6;
    private const int CampCostume = 90050;
    private const int MasonGoal = 102;

    public IEnumerable<PanelShot> Shots() =>
    [
        Stocked(Wndid.CampBUFF),
        Stocked(Wndid.CampBUFF + "-bubble", game => game.TapThrough("buff_atk", "ItemDetail/Button")) with { Sheet = "ItemDetail" },
        Stocked(Wndid.CampBUFF + "-locked", game => game.Tap("buff_seckill")) with { Sheet = "ItemDetail" },
        Stocked(Wndid.CampBUFF + "-population", game => game.Tap("buff_atkNpc")) with { Sheet = "TopItemDetail" },
        Stocked(Wndid.CampTaskDetails),
        new(Wndid.CampTaskDetails + "-goal", game =>
        {
            // Settle is not used here: it steps the guide forward and calls CheckAchievement,
            // whereas this state sets the guide data and the quest list by hand, before the window
            // reads them.
            game.Grant(NPC_OLDWOMAN, 1);
            game.Data.GetCampGuidMgr().SetData(new CampGuidDTO { curStep = 1 });
            game.Data.GetNpcMgr().NpcQuestList = [new NpcQuestItemDTO(GameConstVal.Npc_OldWoman, MasonGoal), new NpcQuestItemDTO("Npc_human00", 2201)];
            game.Open(Wndid.CampTaskDetails);
            game.Run(1f);
        }),
        InCamp(Wndid.TaskDetailsUi, game => game.Camp.Residents.Last(npc => npc.GetQuestItem().state == NpcState.OnGoing).RespondClick()),
        Stocked(Wndid.CampDetailUI),
        Stocked(Wndid.CampToUpgrade),
        InCamp(Wndid.CampRepairBuildUI, game => game.Tap("RepairBuildIconBtn"), ruined: true),
        Stocked(Wndid.CampReapirTakeDiamondUI, game =>
            game.Panel<CampReapirTakeDiamondUI>().SetRepairType(RepairGoodsType.Slider, () => true, null)),
        Stocked(
            Wndid.CampReapirAllBuildTakeDiamondUI, game => game.Panel<CampReapirAllBuildTakeDiamondUI>().SetRepairInfo(() => true, null)),
        Stocked(Wndid.CampMatBag),
        new(Wndid.CampMatBag + "-empty", game => game.Open(Wndid.CampMatBag)),
        new(Wndid.CampMatRecycleDetailUi, game =>
        {
            Settle(game);
            game.Open(Wndid.CampMatBag);
            game.Tap("MatItemUI2");
            game.Run(1f);
        }),
        InCamp(Wndid.CampRecycleUi, game => game.TapThrough("RecycleIconBtn", "SparesBtn")),
        new(Wndid.CampRecycleUi + "-all", game =>
        {
            Settle(game);
            // Comes on top of what Settle stored and before the window opens, so that no
            // recyclable material is missing from the list.
            Array.ForEach(game.Tables.CampRecycleConfig.items, material => game.Grant(material.id, 500));
            game.Open(Wndid.CampRecycleUi);
            game.Tap("ExpansionBtn");
            game.Run(1f);
        }) { Sheet = "AllExchangeMatBg" },
        new(Wndid.CampCoinBox, game => game.Open(Wndid.CampCoinBox, new ItemDTO(GOLD, 2400, 0))),
        new(Wndid.CampGetClothUI, game => game.Open(Wndid.CampGetClothUI, new ItemDTO(CampCostume, 1, 0))),
    ];

    /// <summary>
    /// Opens the window named by the part before the first hyphen, as PanelShot.Panel does:
    /// "X-locked" opens X. The optional step runs once the window is open, so it can tap inside it.
    /// </summary>
    private static PanelShot Stocked(string name, Action<GameDriver>? then = null) => new(name, game =>
    {
        Settle(game);
        game.Open(name.Split('-')[0]);
        then?.Invoke(game);
        game.Run(1f);
    });

    /// <summary>A bubble that hangs over someone in the scene.</summary>
    private static PanelShot InCamp(string name, Action<GameDriver> open, bool ruined = false) => new(name, game =>
    {
        // The name is not opened here. The open step must raise that window itself, or the
        // inspection reports that the panel is not open. Stock and building state are set before
        // EnterCamp so that the scene starts from them.
        game.EnterQuietHub();
        game.SettleCamp(25);
        Stock(game);
        game.Data.GetCampNpcBehaviorMgr().SetCampBuildActive(ruined ? 0 : 1);
        game.EnterCamp();
        open(game);
        game.Run(1f);
    });

    /// <summary>A camp of the second level, with its tasks drawn and some of everything in store.</summary>
    private static void Settle(GameDriver game)
    {
        foreach (int npc in (int[])[NPC_OLDWOMAN, NPC_WORKER01, NPC_WORKER, NPC_RECYCLE, NPC_DRSTRANGE])
            game.Grant(npc, 1);
        foreach (int npc in (int[])[NPC_HUMAN00, NPC_HUMAN02, NPC_HUMAN03, NPC_HUMAN04])
            game.Grant(npc, 5);

        var guide = game.Data.GetCampGuidMgr();
        // Ends when the step turns negative or passes DrstrangeGuidStep, so it relies on
        // StepGuidEnd to move the step on each turn.
        while (guide.GetCurGuidStep() is >= 0 and <= CampNpcBehaviorMgr.DrstrangeGuidStep)
            guide.StepGuidEnd();

        // Follows the grants and the guide, so the check meets the residents and the finished
        // guide.
        game.Data.GetNpcMgr().CheckAchievement();
        Stock(game);
    }

    private static void Stock(GameDriver game)
    {
        game.Grant(RED_HEART, 140);
        // Gives 62, 53, 44, 35, 26 and 17, so that the counts differ from one material to the
        // next.
        for (int material = 0; material < Materials; material++)
            game.Grant(BREAD + material, 62 - material * 9);

        // Sets instead of adding, and comes last, so earlier grants do not change the final count
        // of wood.
        game.SetAmount(WOOD, 14);
    }
}
