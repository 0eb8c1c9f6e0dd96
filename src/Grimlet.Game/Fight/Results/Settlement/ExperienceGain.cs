namespace Grimlet.Game;

/// <summary>The experience that a fight brings, and how far it fills the player's level.</summary>
public sealed class ExperienceGain : Widget
{
    private const int TipLevel = 128020;
    private const int TipLevelUp = 128021;
    private const float FillSeconds = 0.9f;

    [Bind] private Text m_ExpNum = null!, m_Level = null!, m_LevelProgress = null!;
    [Bind] private ProgressBar m_LevelBar = null!;

    public void Show(float gain)
    {
        var progress = LevelProgress.Current;
        var after = progress with { Gained = progress.Gained + gain };
        int level = BaseAttrMgr.LevelOf(Managers.GetBaseAttrMgr().GetExp() + gain);
        m_ExpNum.Value = UiTools.FormateMoney(gain);
        m_Level.Value = Tip.Text(TipLevel, level);
        m_LevelProgress.Value = level > progress.Level
            ? Tip.Text(TipLevelUp)
            : $"{UiTools.FormateMoney(Math.Min(after.Gained, after.Span))}/{UiTools.FormateMoney(after.Span)}";
        m_LevelBar.Value = progress.Share;
        Tween.Value(Node, progress.Share, after.Share, FillSeconds, share => m_LevelBar.Value = share);
    }
}
