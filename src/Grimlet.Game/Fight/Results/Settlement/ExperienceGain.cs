using static Grimlet.Game.Shortcuts;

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
        var player = Managers.GetBaseAttrMgr();
        float held = (float)player.GetExp(), needed = Tables.HeroDataConfig[player.GetLevel()].expRequire;
        bool levelsUp = held + gain >= needed && Tables.HeroDataConfig.Get(player.GetLevel() + 1) is not null;
        m_ExpNum.Value = UiTools.FormateMoneyUP(gain);
        m_Level.Value = Tip.Text(TipLevel, player.GetLevel());
        m_LevelProgress.Value = levelsUp ? Tip.Text(TipLevelUp) : $"{UiTools.FormateMoney(held + gain)} / {UiTools.FormateMoney(needed)}";
        m_LevelBar.Value = held / needed;
        Tween.Value(Node, held, held + gain, FillSeconds, exp => m_LevelBar.Value = exp / needed);
    }
}
