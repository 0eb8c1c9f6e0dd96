/*
 * Grants what a won pass would bring and records the win, without running a fight. JieSuan pays
 * gold, garbage drops and experience, reports the success, gives the pass's own drops, and then
 * settles the open branch through WinBranch, which calls JieSuan again. DropRes makes the random
 * draws and uses ReadProp to learn from a prop's template which item it stands for.
 */
using static Grimlet.Game.BehaviorTypeConstVal;

namespace Grimlet.Game;

/// <summary>Settles a pass as won, with its pay and its drops, without a fight.</summary>
internal static class PretendedWin
{
    private const int GarbageDrop = 600001;
    private const int CertainRate = 10000;

    /// <param name="times">Multiplies the gold.</param>
    /// <param name="pass">The pass to win. A branch that hangs on it is won too.</param>
    public static void JieSuan(float times, PassItem? pass)
    {
        if (pass is null)
            return;

        Inventory.AddItem(new ItemDTO(SpecialItemIdConstVal.GOLD, times * pass.totalGold, OPT_BALANCE) { param2 = times });
        if (pass.garbageFallTimes > 0 && Passes.CheckCanDropGarbage(pass))
        {
            // A missing template or component gives null, which counts as zero drops.
            DropRes(GarbageDrop, ReadProp("Garbage_Prop", prop => prop.Get<GarbageProp>()?.GetDropTimes()) ?? 0);
            Passes.DropGarbage(pass);
        }

        Inventory.AddItem(new ItemDTO(SpecialItemIdConstVal.EXP, pass.levelEXP, OPT_BALANCE));
        // Read before GameSucess, so it is the branch as it stood before this win was recorded.
        int branchId = Passes.GetBranchPassId();
        Passes.GameSucess(pass.id, 0, 0);
        // Matches only a parameter of exactly two numbers, the drop's id and the number of draws;
        // null or any other length drops nothing.
        if (pass.sourceParam is [int dropId, int dropTimes])
            DropRes(dropId, dropTimes);
        // The second test keeps a branch from settling itself again while its own JieSuan call
        // runs.
        if (branchId > 0 && branchId != pass.id)
            WinBranch(times, branchId);
        Events.Broadcast(MsgIds.UIFresh);
    }

    private static void WinBranch(float times, int branchId)
    {
        JieSuan(times, Tables.PassData.Get(branchId));
        if (Tables.PassBranchConfig.items.FirstOrDefault(row => row.passId == branchId) is not { } branch)
            return;

        // The flat array is read in pairs of id and wanted count: [7, 3, 9, 1] asks for three of
        // item 7 and one of item 9. An item held below its count gains one.
        foreach (int[] wanted in branch.mustGetPropId.Chunk(2).Where(pair => Inventory.GetItem(pair[0]) < pair[1]))
            Inventory.AddItem(new ItemDTO(wanted[0], 1, OPT_BRANCH_COMPENSATE));
        Passes.CheckRecueBoy(branchId);
    }

    private static void DropRes(int dropId, int dropTimes)
    {
        if (Tables.DropData.Get(dropId) is not { } drop)
            return;

        for (int i = 0; i < dropTimes; i++)
        {
            // The index drawn from the rates picks the prop at the same position, so both arrays
            // must stay aligned. A negative index means this draw names no prop.
            int drawn = Odds.FirstAbove(Odds.Roll(CertainRate), drop.rate);
            string? name = drawn < 0 ? null : ReadProp(drop.prop[drawn], ItemNameOf);
            if (Tables.GetItemDataByName(name) is { } item)
                Inventory.AddItem(new ItemDTO(item.id, 1, OPT_BALANCE));
        }
    }

    private static string? ItemNameOf(Node prop) => prop.Get<NpcProp>()?.GetItemName() ?? prop.Get<CampResProp>()?.GetItemName();

    /// <summary>Asks a prop's template a question, on a copy that never wakes.</summary>
    private static T? ReadProp<T>(string name, Func<Node, T?> read)
    {
        if (Global.gApp.gResMgr.LoadPrefab("Prefabs/Prop/" + name)?.Instantiate(null, static root => root.Active = false) is not { } prop)
            return default;

        prop.Destroy();
        return read(prop);
    }
}
