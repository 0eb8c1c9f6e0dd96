namespace Grimlet.Game;

/// <summary>Darkens the screen outside a lit area around its middle, for objectives with a restricted view.</summary>
public sealed class FightUI_FightClip : Widget
{
    /// <summary>The lit area: clear in the middle and solid at its edge.</summary>
    [Bind] private Image m_FightClipMask = null!;

    /// <summary>The four solid sheets around the lit area.</summary>
    [Bind("FightClipColorMask")] private Image[] m_FightClipColorMask = [];

    public Vector2 sizeDelta { get; private set; }

    public void OpenFightClip() => Node.Active = true;

    public void CloseFightClip() => Node.Active = false;

    public void SetClipColor(float r, float g, float b, float a) => SetClipColor(new Color(r, g, b, a));

    public void SetClipColor(Color newColor)
    {
        m_FightClipMask.Color = newColor;
        foreach (var sheet in m_FightClipColorMask)
            sheet.Color = newColor;
    }

    public void SetClipLocalScale(float width, float height) => m_FightClipMask.Rect.Size = sizeDelta = new Vector2(width, height);
}
