namespace Grimlet.Game;

/// <summary>The bag's pages of one kind of gem. The player may rearrange them; nothing of that is saved.</summary>
public sealed class ShowGemInfo(int gemType)
{
    public const int PageSize = 20;

    private List<int[]> m_PageGemInfo = [];

    public int CurPage { get; private set; }

    public int MaxPage => m_PageGemInfo.Count;

    /// <summary>Lays the gems out afresh, the highest first, and turns to the first page.</summary>
    public void CalcGemInfo()
    {
        CurPage = 0;
        m_PageGemInfo = [.. Managers.GetGemMgr().GenerateGemShowInfo(gemType).OrderDescending().Chunk(PageSize).Select(Padded)];
    }

    /// <summary>The item id in each slot of the shown page, 0 in an empty one.</summary>
    public int[]? GetCurPageItems() => m_PageGemInfo.ElementAtOrDefault(CurPage);

    public bool PrePage() => TurnTo(CurPage - 1);

    public bool NextPage() => TurnTo(CurPage + 1);

    private static int[] Padded(int[] gems) => [.. gems, .. new int[PageSize - gems.Length]];

    private bool TurnTo(int page)
    {
        if (page < 0 || page >= MaxPage)
            return false;

        CurPage = page;
        return true;
    }
}
