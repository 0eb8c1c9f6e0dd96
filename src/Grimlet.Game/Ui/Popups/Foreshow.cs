namespace Grimlet.Game;

/// <summary>A glimpse of what lies ahead, closed by its button.</summary>
public sealed class Foreshow : BaseUi
{
    [Bind] private Button m_BtnC = null!;

    protected override void InitOnceInfo() => m_BtnC.OnClick(TouchClose);
}
