namespace Grimlet.Game;

/// <summary>Loops the film of the limited pet, with captions that follow it.</summary>
public sealed class VideoUI : BaseUi
{
    [Bind] private Button m_BtnC = null!;
    [Bind] private Text m_DescTxt = null!;

    /// <summary>Pairs of a caption's tip and the second at which it ends; the last number is the length of the loop.</summary>
    private int[] m_Cfgs = [];

    private float m_Dt;

    protected override void InitOnceInfo()
    {
        m_BtnC.OnClick(TouchClose);
        m_Cfgs = GeneralSetting.Ints(GeneralConfigConstVal.VideoCaptions);
    }

    protected override void OnLateUpdate()
    {
        m_Dt += BaseScene.GetDtTime();
        for (int i = 0; i + 1 < m_Cfgs.Length; i += 2)
        {
            if (m_Cfgs[i + 1] <= m_Dt % m_Cfgs[^1])
                continue;
            m_DescTxt.Tip = m_Cfgs[i];
            return;
        }
    }
}
