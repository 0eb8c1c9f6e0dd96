namespace Grimlet.Game;

/// <summary>Thanks the player for winning the last pass of the normal line.</summary>
public sealed class ThanksUI : BaseUi
{
    [Bind] private Button m_Btn2 = null!;

    protected override void InitOnceInfo() => m_Btn2.OnClick(TouchClose);
}
