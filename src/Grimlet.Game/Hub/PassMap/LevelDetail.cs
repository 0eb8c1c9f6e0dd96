namespace Grimlet.Game;

/// <summary>The map of the selected line: every chapter so far, with its passes to replay, its crates and its weapons.</summary>
public sealed partial class LevelDetail : BaseUi
{
    private const int TipNotReached = 1004;
    private const float SMOOTH_TIME = 0.15f;
    private const float SnapDistance = 30f;
    private const float LineEffectSeconds = 1.3f;

    [Bind] private Node m_bg = null!, m_bgHard = null!, m_easyChooseEffect = null!, m_hardChooseEffect = null!;
    [Bind] private Button m_topTip = null!, m_bottomTip = null!, m_CloseBtn = null!, m_EasyBtn = null!, m_HardBtn = null!;
    [Bind] private ScrollView m_ScrollView = null!;

    private bool m_NeedMove;

    /// <summary>The current pass or, while its chapter is folded, the chapter.</summary>
    private Node? CurrentPlace => m_CurrentStep is { Folded: true } ? m_CurrentStep.Node : m_CurrentRow;

    /// <summary>How far the current pass lies below the middle of the view.</summary>
    private float CurrentDepth => -m_ScrollView.Node.ToLocalPoint((CurrentPlace ?? m_ScrollView.Node).Position).Y;

    private float OffsetOfCurrent => Math.Clamp(m_ScrollView.Offset + CurrentDepth, 0f, m_ScrollView.MaxOffset);

    /// <summary>Asks to enter a pass again.</summary>
    public static void OnStartGame(int passId)
    {
        if (passId > Passes.GetCurPassTypeId())
            FloatingTip.Show(TipNotReached);
        else if (Passes.GetPassItemById(passId) is { } pass)
            Panels.OpenPanel(Wndid.ConfirmEnterPassUI, pass);
    }

    public void OnToCur()
    {
        m_CurrentStep?.Folded = false;
        m_ScrollView.Velocity = 0f;
        m_NeedMove = true;
    }

    protected override void InitOnceInfo()
    {
        m_bg.Active = m_easyChooseEffect.Active = PassSerials.OnNormalLine;
        m_bgHard.Active = m_hardChooseEffect.Active = !PassSerials.OnNormalLine;
        m_EasyBtn.Node.Active = m_HardBtn.Node.Active = GeneralSetting.Int(GeneralConfigConstVal.HARD_OPENNUM) < Passes.GetCurPassId();
        m_EasyBtn.OnClick(() => SwitchLine(PassTypeConstVal.Normal));
        m_HardBtn.OnClick(() => SwitchLine(PassTypeConstVal.Hard));
        m_CloseBtn.OnClick(TouchClose);
        m_topTip.OnClick(OnToCur);
        m_bottomTip.OnClick(OnToCur);
        StartRoutine(Build());
    }

    protected override void OnLateUpdate()
    {
        if (m_NeedMove && !m_ScrollView.IsDragged)
            GlideToCurrent();

        float halfView = m_ScrollView.Viewport.Size.Y / 2f;
        m_topTip.Node.Active = CurrentDepth < -halfView;
        m_bottomTip.Node.Active = CurrentDepth > halfView;
    }

    private static void SwitchLine(int passType)
    {
        if (Passes.MainPassType == passType)
            return;

        Passes.MainPassType = passType;
        Panels.OpenPanel(Wndid.LevelDetail);
        Panels.OpenPanel(Wndid.EmptyPage, PassSerials.OnNormalLine ? EffectConstVal.SELECT_NORMAL_TYPE : EffectConstVal.SELECT_HARD_TYPE);
        Panels.GetOpenPanelCompent<EmptyPage>(Wndid.EmptyPage)?.ShowEffect(LineEffectSeconds);
    }

    private void GlideToCurrent()
    {
        float target = OffsetOfCurrent;
        m_NeedMove = Math.Abs(target - m_ScrollView.Offset) >= SnapDistance;
        m_ScrollView.Offset = m_NeedMove ? Maths.Lerp(m_ScrollView.Offset, target, 1f - MathF.Exp(-2f * Time.Delta / SMOOTH_TIME)) : target;
    }

    /// <summary>Builds the player's chapter at once and the earlier ones a frame apart; all but the last of those end up folded.</summary>
    private IEnumerable<Wait> Build()
    {
        int userStep = Passes.GetUserStep();
        if (userStep + 1 < Passes.GetPassStep().Count)
            AddHeader(userStep + 1).ShowAsPreview();

        // The mask is the panel's own, so it also goes if the panel is closed halfway.
        if (userStep > 0)
            AddTouchMask();
        for (int step = userStep; step >= 0; step--)
        {
            ShowStepUI(step).Folded = step < userStep - 1;
            m_ScrollView.Offset = OffsetOfCurrent;
            yield return Wait.NextFrame;
        }

        m_ScrollView.Offset = OffsetOfCurrent;
        RemoveTouchMask();
    }
}
