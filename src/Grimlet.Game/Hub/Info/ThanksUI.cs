namespace Grimlet.Game;

/// <summary>Thanks the player for winning the last pass of the normal line.</summary>
public sealed class ThanksUI : BaseUi
{
    /// <summary>It comes once, after a talk that many tap through, so it takes no tap for a moment.</summary>
    private const float HandsOffSeconds = 2f;

    [Bind] private Button m_Btn2 = null!, m_HardBtn = null!;

    protected override void InitOnceInfo()
    {
        m_Btn2.OnClick(GoOn);
        m_HardBtn.OnClick(() =>
        {
            TouchClose();
            LevelDetail.ShowHardLine();
        });
        AddTouchMask();
        After(HandsOffSeconds, RemoveTouchMask);
    }

    /// <summary>The way on is the hard line, as long as that has something new.</summary>
    private void GoOn()
    {
        TouchClose();
        if (!Passes.GetHasPassedHardMaxPass())
            Passes.MainPassType = PassTypeConstVal.Hard;
    }
}
