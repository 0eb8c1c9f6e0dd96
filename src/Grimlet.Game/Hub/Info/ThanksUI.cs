namespace Grimlet.Game;

/// <summary>Thanks the player for winning the last pass of the normal line.</summary>
public sealed class ThanksUI : BaseUi
{
    /// <summary>It comes once, after a talk that many tap through, so it takes no tap for a moment.</summary>
    private const float HandsOffSeconds = 2f;

    [Bind] private Button m_Btn2 = null!;

    protected override void InitOnceInfo()
    {
        m_Btn2.OnClick(TouchClose);
        StartRoutine(HandsOff());
    }

    private IEnumerable<Wait> HandsOff()
    {
        AddTouchMask();
        m_Btn2.Interactable = false;
        yield return Wait.Seconds(HandsOffSeconds);
        m_Btn2.Interactable = true;
        RemoveTouchMask();
    }
}
