namespace Grimlet.Game;

/// <summary>The place of a lasting effect that goes with a quality.</summary>
public sealed class QualityGlow : Widget
{
    private string? m_Path;
    private Node? m_Effect;

    /// <summary>Shows the effect of a row of the effect table, whose path takes the quality. One that shows already plays on.</summary>
    public void Show(string effectName, object quality)
    {
        string path = string.Format(Tables.EffectData[effectName].path, quality);
        if (path == m_Path)
            return;

        Clear();
        m_Path = path;
        m_Effect = UiTools.GetEffect(path, Node);
    }

    /// <summary>The shimmer of a gun's step; the first step has none.</summary>
    public void ShowStep(int step)
    {
        if (step >= 1)
            Show(EffectConstVal.QUALITY, step);
        else
            Clear();
    }

    public void Clear()
    {
        m_Effect?.Destroy();
        m_Effect = null;
        m_Path = null;
    }
}
