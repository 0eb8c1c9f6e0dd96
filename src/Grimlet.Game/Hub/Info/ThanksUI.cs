namespace Grimlet.Game;

/// <summary>Thanks the player for winning the last pass of the normal line, and then of the hard line too. Its argument is a reward that is owed, if any.</summary>
public sealed class ThanksUI : BaseUi
{
    /// <summary>It comes once, after a talk that many tap through, so it takes no tap for a moment.</summary>
    private const float HandsOffSeconds = 2f;

    private const int TipBothLines = 129168;

    [Bind] private Button m_Btn2 = null!, m_HardBtn = null!;
    [Bind] private Text m_Tips = null!;

    private DebtDTO? m_Reward;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_Reward = arg as DebtDTO;
        if (Passes.GetHasPassedHardMaxPass())
        {
            m_Tips.Tip = TipBothLines;
            m_HardBtn.Node.Active = false;
        }
        else
        {
            // Whichever way the player leaves, that is where he goes on.
            Passes.MainPassType = PassTypeConstVal.Hard;
        }
    }

    public override void Release()
    {
        if (m_Reward is not null)
            Owed.SettleLate(m_Reward);
        base.Release();
    }

    protected override void InitOnceInfo()
    {
        m_Btn2.OnClick(TouchClose);
        m_HardBtn.OnClick(() =>
        {
            TouchClose();
            LevelDetail.ShowLine(PassTypeConstVal.Hard);
        });
        StartRoutine(HandsOff());
    }

    private IEnumerable<Wait> HandsOff()
    {
        AddTouchMask();
        m_Btn2.Interactable = m_HardBtn.Interactable = false;
        yield return Wait.Seconds(HandsOffSeconds);
        m_Btn2.Interactable = m_HardBtn.Interactable = true;
        RemoveTouchMask();
    }
}
