/*
 * Asks for confirmation and the replay price before a pass is played again. Init keeps the pass
 * for the confirm button, which pays through PassEntry and starts the fight only if that succeeds.
 */
namespace Grimlet.Game;

/// <summary>Asks before a pass is replayed. Its argument is the pass.</summary>
public sealed class ConfirmEnterPassUI : BaseUi
{
    private const int TipReplayQuestion = 4260;

    [Bind] private Button m_Btn1 = null!, m_Confirm = null!;
    [Bind] private Text m_confirmtxt = null!, m_Price = null!;

    private PassItem m_Pass = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_Pass = (arg as PassItem)!;
        // The remainder turns the id into the number shown: with a setting of 1000, id 1012 reads
        // as 12.
        m_confirmtxt.Value = Tip.Text(TipReplayQuestion, m_Pass.id % GeneralSetting.Int(GeneralConfigConstVal.INIT_PASS_ID));
        m_Price.Value = GeneralSetting.Texts(GeneralConfigConstVal.REPASS_ENERGY_TAKE)[1];
        m_Btn1.OnClick(TouchClose);
        m_Confirm.OnClick(() => OnStartGame(0));
    }

    public void OnStartGame(int passType)
    {
        if (PassEntry.TryPay(GeneralConfigConstVal.REPASS_ENERGY_TAKE))
            PassEntry.Start(m_Pass.id, passMode: passType);
    }
}
