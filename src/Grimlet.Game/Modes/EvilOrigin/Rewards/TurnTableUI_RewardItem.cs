namespace Grimlet.Game;

/// <summary>One sector of the prize wheel.</summary>
public sealed class TurnTableUI_RewardItem : Widget
{
    private const int TipGemLevel = 10113;
    private const int TipLowestRank = 10152;
    private const int HighestRank = 7;
    private const int ShownAsGold = 2;
    private const int ShownSmall = 3;

    [Bind] private Text m_RewardTitle = null!, m_RewardNumtxt = null!;
    [Bind] private Image m_RewardIcon = null!, m_BigIcon = null!;
    [Bind] private Node m_Prize = null!;

    /// <summary>A gold prize counts in multiples of what the player's current pass pays.</summary>
    public static double GoldOf(EvilOriginTurntableItem row) => row.number * Passes.GetCurNormalPassItem()!.totalGold;

    public void Show(EvilOriginTurntableItem? row)
    {
        Node.Active = row is not null;
        if (row is null)
            return;

        m_RewardTitle.Value = row.ranklevel is >= 1 and <= HighestRank ? Tip.Text(TipLowestRank + row.ranklevel - 1) : "";
        m_RewardIcon.Node.Active = row.showType == ShownSmall;
        m_BigIcon.Node.Active = row.showType != ShownSmall;
        m_RewardIcon.SetSprite(row.icon);
        m_BigIcon.SetSprite(row.icon);
        m_RewardNumtxt.Value = AmountOf(row);
    }

    /// <summary>A mystery gem is worth as much as its level, which its picture does not show.</summary>
    private static string AmountOf(EvilOriginTurntableItem row) => Tables.ItemData.Get(row.content[0]) switch
    {
        { showtype: ItemTypeConstVal.RANDOM_GEM } gem => Tip.Text(TipGemLevel, gem.lvParam),
        _ => Tip.Text(CommonTips.TipTimes, row.showType == ShownAsGold ? UiTools.FormateMoney(GoldOf(row)) : $"{row.number}"),
    };

    protected override void OnLateUpdate() => m_Prize.Angle = 0f;
}
