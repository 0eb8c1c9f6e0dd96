using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>The windows that open from the camp.</summary>
public sealed class CampWindowShots : IPanelShots
{
    private const int Bread = 90001;
    private const int Wood = 90002;
    private const int Materials = 6;
    private const int CampCostume = 90050;

    public IEnumerable<PanelShot> Shots() =>
    [
        InCamp(Wndid.CampBUFF),
        InCamp(Wndid.CampBUFF + "-bubble", game => game.TapThrough("buff_atk", "ItemDetail/Button")) with { Sheet = "ItemDetail" },
        InCamp(Wndid.CampBUFF + "-locked", game => game.Tap("buff_seckill")) with { Sheet = "ItemDetail" },
        InCamp(Wndid.CampBUFF + "-population", game => game.Tap("buff_atkNpc")) with { Sheet = "TopItemDetail" },
        InCamp(Wndid.CampTaskDetails),
        InCamp(Wndid.TaskDetailsUi, game =>
            game.Panel<TaskDetailsUi>().InitDetailsInfo(game.Data.GetNpcMgr().RandomQuest("Npc_human00"), 0, new Node(), null)),
        InCamp(Wndid.CampDetailUI),
        InCamp(Wndid.CampToUpgrade),
        InCamp(Wndid.CampRepairBuildUI),
        InCamp(Wndid.CampReapirTakeDiamondUI, game =>
            game.Panel<CampReapirTakeDiamondUI>().SetRepairType(RepairGoodsType.Slider, () => true, null)),
        InCamp(Wndid.CampReapirAllBuildTakeDiamondUI, game => game.Panel<CampReapirAllBuildTakeDiamondUI>().SetRepairInfo(() => true, null)),
        InCamp(Wndid.CampMatBag),
        new(Wndid.CampMatBag + "-empty", game => game.Open(Wndid.CampMatBag)),
        new(Wndid.CampMatRecycleDetailUi, game =>
        {
            Settle(game);
            game.Open(Wndid.CampMatBag);
            game.Tap("MatItemUI2");
            game.Run(1f);
        }),
        InCamp(Wndid.CampRecycleUi),
        InCamp(Wndid.CampRecycleUi + "-all", game => game.Tap("ExpansionBtn")) with { Sheet = "AllExchangeMatBg" },
        new(Wndid.CampCoinBox, game => game.Open(Wndid.CampCoinBox, new ItemDTO(GOLD, 2400, 0))),
        new(Wndid.CampGetClothUI, game => game.Open(Wndid.CampGetClothUI, new ItemDTO(CampCostume, 1, 0))),
    ];

    private static PanelShot InCamp(string name, Action<GameDriver>? then = null) => new(name, game =>
    {
        Settle(game);
        game.Open(name.Split('-')[0]);
        then?.Invoke(game);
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
        while (guide.GetCurGuidStep() is >= 0 and <= CampNpcBehaviorMgr.DrstrangeGuidStep)
            guide.StepGuidEnd();

        game.Data.GetNpcMgr().CheckAchievement();
        game.Grant(RED_HEART, 140);
        for (int material = 0; material < Materials; material++)
            game.Grant(Bread + material, 62 - material * 9);

        game.SetAmount(Wood, 14);
    }
}
