/*
 * Turns the time since the last noted visit into a number of departures, then takes that many
 * survivors out of the slots, the drop records and the inventory. Survivors without a slot are
 * drawn first, and slots without a task make up the rest. Pairs, buffs and the population level
 * are recomputed only after all three have shrunk, since they are derived from them.
 */
namespace Grimlet.Game;

// Survivors leave a camp that the player has neglected.
public partial class NpcMgr
{
    private const int DialogueSurvivorsLeft = 1002;
    private const int TipSurvivorsLeft = 133033;

    /// <summary>Notes a visit. After a long absence ordinary survivors go: first those out of sight, then those without a task.</summary>
    public void NpcLeave()
    {
        if (!StepFinished(CampNpcBehaviorMgr.DrstrangeGuidStep))
            return;

        // Read before the visit is stamped below, or the absence would always be nil. The second
        // bound keeps the population from falling under the first camp level's minimum.
        int count = Math.Min(LeaversSince(OpenCampTime), GetTotalNum(false) - Tables.NpcMax[0]);
        OpenCampTime = NowMills;
        if (count <= 0)
            return;

        var unseen = RandomReduceNotShow(count);
        var idle = RandomReduceShow(count - unseen.Count);
        var leavers = unseen.Concat(idle.Select(slot => slot.npcId)).ToList();
        if (leavers.Count == 0)
            return;

        NpcQuestList.RemoveAll(idle.Contains);
        leavers.ForEach(DropEmptiestRecord);
        foreach (var (npcId, number) in leavers.CountBy(npcId => npcId))
            Inventory.ReduceItem(new ItemDTO(Tables.GetItemDataByName(npcId)!.id, number, BehaviorTypeConstVal.OPT_CAMP_NPC_LEAVE));

        // Slots hold their records by list index, and the removals above shift those indexes, so
        // every pair is made anew.
        ResetRedHeartInfo(true);
        InitCampBuff(true);
        ResetNpcAtkLevel();
        PlayDialogue(DialogueSurvivorsLeft);
        FloatingTip.Show(TipSurvivorsLeft, $"{leavers.Count}");
    }

    private static int LeaversSince(double lastVisit)
    {
        if (lastVisit == 0)
            return 0;

        double neglected = (NowMills - lastVisit) / 1000 - GeneralSetting.Int(GeneralConfigConstVal.CAMP_NPC_LEAVE_PROTECT_TIME);
        double leavers = neglected / GeneralSetting.Int(GeneralConfigConstVal.CAMP_NPC_LEAVE_DUR);
        // The cast drops fractions: with 100 s protected and 50 s per leaver, 275 s away gives
        // 3.5, so 3 go.
        return (int)Math.Clamp(leavers, 0, GeneralSetting.Int(GeneralConfigConstVal.CAMP_NPC_LEAVE_MAX));
    }

    private static IEnumerable<T> Shuffled<T>(IEnumerable<T> entries) => entries.OrderBy(_ => Rng.Range(0, int.MaxValue));

    /// <summary>The id of every ordinary survivor who has no slot.</summary>
    private IEnumerable<string> UnseenSurvivors() => OrdinarySurvivors().SelectMany(owned =>
    {
        string npcId = NpcIdOf(owned.itemId);
        // Five owned with two slots yields the id three times.
        return Enumerable.Repeat(npcId, Math.Max(0, (int)owned.num - NpcQuestList.Count(slot => slot.npcId == npcId)));
    });

    private void DropEmptiestRecord(string npcId)
    {
        if (Records.Where(record => record.npcId == npcId).MinBy(record => record.curDropResNum) is { } emptiest)
            Records.Remove(emptiest);
    }

    private List<string> RandomReduceNotShow(int reduceNum) => [.. Shuffled(UnseenSurvivors()).Take(reduceNum)];

    private List<NpcQuestItemDTO> RandomReduceShow(int reduceNum) =>
        [.. Shuffled(NpcQuestList.Where(slot => slot.npcQuestId < 0 && !IsUnique(slot.npcId))).Take(reduceNum)];
}
