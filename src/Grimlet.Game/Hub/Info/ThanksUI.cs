namespace Grimlet.Game;

/// <summary>Thanks the player for winning the last pass of the normal line.</summary>
public sealed class ThanksUI : BaseUi
{
    [Bind] private Button m_Btn2 = null!, m_HardBtn = null!;

    protected override void InitOnceInfo()
    {
        m_Btn2.OnClick(TouchClose);
        m_HardBtn.OnClick(() =>
        {
            TouchClose();
            LevelDetail.ShowHardLine();
        });
    }
}
