namespace Grimlet.Game;

/// <summary>Introduces the skin of the top-up activity.</summary>
public sealed class NewRoleInfo : BaseUi
{
    [Bind] private Button m_BtnC = null!;

    protected override void InitOnceInfo() => m_BtnC.OnClick(TouchClose);
}
