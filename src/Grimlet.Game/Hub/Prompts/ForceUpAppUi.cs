namespace Grimlet.Game;

/// <summary>Says that this version cannot be played any more. It never closes.</summary>
public sealed class ForceUpAppUi : BaseUi
{
    [Bind] private Button m_Confirm = null!;

    protected override void InitOnceInfo() => m_Confirm.OnClick(WebLink.OpenUpdateUrl);
}
