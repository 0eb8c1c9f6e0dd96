namespace Grimlet.Game;

// The story branches, which open one after another along the normal line.
public partial class PassMgr
{
    /// <summary>The one in which Pip is found again.</summary>
    internal const int BoyRescueBranchId = 400009;

    private const int CampStoryBranchId = 400003;
    private const int CampStoryDialogueId = 1007;
    private const int GroupRescueBranchId = 400004;

    private static readonly string[] s_rescuedGroup =
        ["Npc_oldwoman", "Npc_boy", "Npc_doctor03", "Npc_human00", "Npc_human02", "Npc_human03", "Npc_human04"];

    private static PassBranchItem[] Branches => Tables.PassBranchConfig.items;

    /// <summary>Whether Pip has been found again, after he got lost from the camp.</summary>
    public bool BoyIsRescued => CheckBranchPassEnterd(BoyRescueBranchId);

    /// <summary>The row of the branch that is still to be won.</summary>
    private PassBranchItem? PendingBranch => m_Data.fBPPassed ? null : GetBranchPassItem();

    public int GetFBIndex() => m_Data.fBPIndex;

    public PassBranchItem? GetBranchPassItem() => Branches.ElementAtOrDefault(m_Data.fBPIndex);

    /// <summary>The branch pass on offer at the current normal pass, or -1.</summary>
    public int GetBranchPassId() => PendingBranch is { } branch && IsDue(OpeningSerial(branch)) ? branch.passId : -1;

    /// <summary>The pending branch pass when its row names this normal pass, or -1.</summary>
    public int GetBranckId(int passId, int reviveTimes, int duration) =>
        PendingBranch is { } branch && passId % LineSize == branch.mainPassId ? branch.passId : -1;

    /// <summary>The level before which the branch opens that finds an item; none for one that is won or can be played now.</summary>
    public int? LevelThatFinds(int itemId)
    {
        if (PendingBranch is not { } pending || Branches.Skip(m_Data.fBPIndex).FirstOrDefault(branch => Finds(branch, itemId)) is not { } finder)
            return null;
        return finder != pending || GetBranchPassId() < 0 ? Math.Min(OpeningSerial(finder), Tables.m_MaxNormalId % LineSize) : null;
    }

    public bool CheckBranchPassEnterd(int checkPassId) => PendingBranch is not { } branch || checkPassId < branch.passId;

    public void DelayBranchPass()
    {
        m_Data.fBPOffset += GeneralSetting.Int(GeneralConfigConstVal.NUMBER_OFDELAY_PASS);
        SaveData();
    }

    public void ResetBranckPass()
    {
        RestartBranches();
        SaveData();
    }

    /// <summary>Moves on to the next branch when this pass was the pending one. The caller saves.</summary>
    public bool GameWinForBranchInfo(int enterPassId)
    {
        if (enterPassId == CampStoryBranchId)
            Misc.AddDialogue(CampStoryDialogueId);
        if (m_Data.fBPPassed)
            return false;

        if (enterPassId == GroupRescueBranchId && Global.gApp.CurScene is IFightLoot loot)
        {
            foreach (string survivor in s_rescuedGroup)
                loot.AddDropResIfNotExit(survivor, 1);
        }

        CheckRecueBoy(enterPassId);
        if (enterPassId != GetBranchPassItem()?.passId)
            return false;

        if (m_Data.fBPIndex + 1 < Branches.Length)
            m_Data.fBPIndex++;
        else
            m_Data.fBPPassed = true;
        return true;
    }

    public void CheckRecueBoy(int enterPassId)
    {
        if (enterPassId != BoyRescueBranchId)
            return;

        Survivors.SetShowBoyNpc(true);
        Survivors.NpcQuestChange(FilterTypeConstVal.GET_ITEM, SpecialItemIdConstVal.NPC_BOY, 1);
    }

    /// <summary>
    /// Makes up, a unit at a time, for story items that a won branch should have left the player with. What is owed comes first.
    /// </summary>
    public void InitAfterInit()
    {
        int won = m_Data.fBPPassed ? m_Data.fBPIndex + 1 : m_Data.fBPIndex;
        foreach (int[] owed in Branches.Take(won).SelectMany(branch => branch.mustGetPropId.Chunk(2)))
        {
            if (!Inventory.HoldsAll(owed))
                Inventory.AddItem(new ItemDTO(owed[0], 1, BehaviorTypeConstVal.OPT_BRANCH_COMPENSATE));
        }
    }

    private static bool Finds(PassBranchItem branch, int itemId) =>
        branch.mustGetPropId.Contains(itemId) || (branch.passId == BoyRescueBranchId && itemId == SpecialItemIdConstVal.NPC_BOY);

    /// <summary>A branch that was put off beyond the last pass opens once that is won.</summary>
    private bool IsDue(int serial) => serial == GetPassSerial() || (m_Data.passMaxPass && serial > GetPassSerial());

    private int OpeningSerial(PassBranchItem branch) => branch.mainPassId + m_Data.curFBPPassOffset + m_Data.fBPOffset;

    /// <summary>Sees to it that the pending branch does not open at a pass that the player has left behind.</summary>
    private void AlignBranch()
    {
        if (m_Data.fBPIndex < 0)
        {
            RestartBranches();
        }
        else if (m_Data.fBPPassed && m_Data.fBPIndex + 1 < Branches.Length)
        {
            m_Data.fBPPassed = false;
            OpenNoEarlierThanNow(Branches[++m_Data.fBPIndex]);
        }
        else if (GetBranchPassItem() is { } branch && OpeningSerial(branch) < GetPassSerial())
        {
            OpenNoEarlierThanNow(branch);
        }
    }

    private void OpenNoEarlierThanNow(PassBranchItem branch)
    {
        m_Data.curFBPPassOffset = Math.Max(0, GetPassSerial() - branch.mainPassId);
        m_Data.fBPOffset = 0;
    }

    private void RestartBranches()
    {
        m_Data.curFBPPassOffset = m_Data.curOBPPassOffset = GetPassSerial() - 1;
        m_Data.fBPPassed = m_Data.oBPPassed = false;
        m_Data.fBPIndex = m_Data.oBPIndex = 0;
        m_Data.fBPOffset = m_Data.oBPOffset = 0;
    }
}
