namespace Grimlet.Game;

/// <summary>A chest on screen: it glows with the best thing inside, rattles and bursts open.</summary>
public sealed class ChestView : Widget
{
    public const int VideoPicture = 2;
    public const int PremiumPicture = 3;
    public const float ShakeSeconds = 1f;

    [Bind] private Image m_box_close = null!, m_box_open = null!;

    /// <summary>A glow for each effect level, from 0.</summary>
    [Bind("Level")] private Node[] m_Levels = [];

    public void ChangeBoxImage(int index)
    {
        m_box_open.SetSprite(Tip.Format(CommonResourceConstVal.BOX_OPEN_PATH, index));
        m_box_close.SetSprite(Tip.Format(CommonResourceConstVal.BOX_CLOSE_PATH, index));
    }

    public void ShowLevel(int level)
    {
        foreach (var (index, glow) in m_Levels.Index())
            glow.Active = index == level;
    }

    public void Shake() => UiTools.Rattle(m_box_close.Node, ShakeSeconds);

    /// <summary>The whole show of a single box, about a second and a half of it.</summary>
    public void Burst(Action done)
    {
        const int GoldenGlow = 4;
        const float OpenSeconds = 0.6f;
        ShowLevel(GoldenGlow);
        UiTools.Rattle(m_box_close.Node, ShakeSeconds).Then(() =>
        {
            Open();
            Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Box);
            Tween.After(Node, OpenSeconds, done);
        });
    }

    public void Open()
    {
        m_box_close.Node.Active = false;
        m_box_open.Node.Active = true;
    }
}
