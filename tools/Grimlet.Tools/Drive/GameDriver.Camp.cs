using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

// Shortcuts into the camp.
public partial class GameDriver
{
    private const int CampStorySteps = 9;

    private static readonly int[] s_storySurvivors =
        [NPC_OLDWOMAN, NPC_BOY, NPC_WORKER01, NPC_WORKER, NPC_RECYCLE, NPC_DRSTRANGE, NPC_COOK];

    public CampsiteUI Camp => Panel<CampsiteUI>();

    /// <summary>Gives the player so many more ordinary survivors, of every trade in turn.</summary>
    public void Shelter(int survivors)
    {
        var trades = Tables.CampNpcConfig.items.Where(npc => npc.notFresh != 1).ToList();
        foreach (var (npc, count) in Enumerable.Range(0, survivors).CountBy(index => trades[index % trades.Count]))
            Grant(Tables.GetItemDataByName(npc.id)!.id, count);
    }

    /// <summary>A camp whose story has been told up to the photos, that knows what an attack is, with every building up and nothing waiting to be announced.</summary>
    public void SettleCamp(int survivors)
    {
        Array.ForEach(s_storySurvivors, npc => Grant(npc, 1));
        Shelter(survivors);
        Data.GetMiscMgr().Rescue = 1;
        Data.GetCampGuidMgr().SetData(new CampGuidDTO { curStep = CampStorySteps - 1 });
        Data.GetCampGuidMgr().AfterInit();

        var people = Data.GetNpcMgr();
        foreach (var chain in Tables.CampAchievement.items)
        {
            var last = Tables.CampTasksKindMap[chain.type][^1];
            people.AchievementMap[$"{chain.type}"] = new NpcQuestItemDTO { npcQuestId = last.id, state = NpcState.Received };
        }

        people.Fresh(true);
        people.CampShowLevel = people.CalCampLevel();
        people.ResetNpcAddCount();
        Data.GetCampNpcBehaviorMgr().CheckoutTime();
    }

    /// <summary>Taps the camp's tab and waits until everyone has appeared.</summary>
    public void EnterCamp()
    {
        Tap("TabCamp");
        RunUntil(() => Camp.Residents.Count >= Data.GetNpcMgr().NpcQuestList.Count);
        Step(2);
    }

    /// <summary>Picks one of the drops that are within reach; false if there is none.</summary>
    public bool TryPickDrop() => TryTap("CampDropRes/IconBtn");

    /// <summary>Taps through dialogues until none is open.</summary>
    public void ReadDialogues()
    {
        while (IsOpen(Wndid.DialogueUI))
        {
            if (CanTap("DialogueUI/BgBtn"))
                Tap("DialogueUI/BgBtn");
            Run(0.25f);
        }
    }

    /// <summary>Moves the camp's clock on to the next dusk or dawn.</summary>
    public void TurnCampDay()
    {
        var clock = Data.GetCampNpcBehaviorMgr();
        clock.AddOnlineTime((clock.GetToNextTimeTime() + 1) * 1000);
    }
}
