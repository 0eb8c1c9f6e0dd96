/*
 * Shows the effect card for the pass that EvilFightEntry.Request held back, and starts that pass
 * through EvilFightEntry.Start on confirmation.
 */
namespace Grimlet.Game;

/// <summary>Warns that the main weapon is too weak for the round's extra effect. Its argument is the pass about to start.</summary>
public sealed class EvilWarningTip : BaseUi
{
    [Bind(".")] private EvilEffectCard m_Card = null!;
    [Bind] private Button m_Sure = null!, m_Back = null!, m_CloseBtn = null!, m_TipsSwitchBt = null!;
    [Bind] private Node m_TipsSwitchImg = null!;

    private PassItem m_PassData = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        // Set before base.Init, so that the pass is there when InitOnceInfo picks the grade from
        // it.
        m_PassData = arg as PassItem ?? throw new ArgumentException("The warning needs the pass that it warns of.", nameof(arg));
        base.Init(name, info, arg);
    }

    protected override void InitOnceInfo()
    {
        m_Sure.OnClick(OnSureUi);
        m_Back.OnClick(TouchClose);
        m_CloseBtn.OnClick(TouchClose);
        m_TipsSwitchBt.OnClick(OnTipsSwitchBt);
        var record = Evil.GetData();
        m_Card.Show(m_PassData.passType == PassTypeConstVal.EvilDominate ? record.m_EvilOriginDiffIndex : record.m_ChallengeDiffIndex);
    }

    private void OnTipsSwitchBt()
    {
        m_TipsSwitchImg.Active = !m_TipsSwitchImg.Active;
        // Request reads this time as a waiver until the day turns; 0 withdraws it.
        Evil.GetData().m_BuffPromptTime = m_TipsSwitchImg.Active ? NowMills : 0;
        Evil.ChangeDataSave();
    }

    private void OnSureUi() => EvilFightEntry.Start(m_PassData);
}
