namespace Grimlet.Game;

/// <summary>A popup of fixed text; its template names the tips.</summary>
public sealed class CommonDescUI : BaseUi
{
    [Bind] private Button m_BtnClose = null!;

    protected override void InitOnceInfo() => m_BtnClose.OnClick(TouchClose);
}
