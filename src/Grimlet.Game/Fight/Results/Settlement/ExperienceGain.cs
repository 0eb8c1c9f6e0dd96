/*
 * Previews the level as it will stand with the gain added to the stored experience; it grants
 * nothing itself.
 */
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
        double exp = Managers.GetBaseAttrMgr().GetExp() + gain;
        var before = LevelProgress.Current;
        var after = LevelProgress.Of(exp, BaseAttrMgr.LevelOf(exp));
        bool rises = after.Level > before.Level;
        // A bar cannot run past its end into a new level, so a rise starts it from empty. From
        // share 0.4 to 0.7 in one level it runs 0.4 to 0.7; on reaching a new level at 0.2, it
        // runs 0 to 0.2.
        float from = rises ? 0f : before.Share;
        m_ExpNum.Value = UiTools.FormateMoney(gain);
        m_Level.Value = Tip.Text(TipLevel, after.Level);
        m_LevelProgress.Value = rises
            ? Tip.Text(TipLevelUp)
            : $"{UiTools.FormateMoney(Math.Min(after.Gained, after.Span))}/{UiTools.FormateMoney(after.Span)}";
        m_LevelBar.Value = from;
        Tween.Value(Node, from, after.Share, FillSeconds, share => m_LevelBar.Value = share);
    }
}
