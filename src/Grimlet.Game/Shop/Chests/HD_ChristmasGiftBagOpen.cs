/*
 * Lets the player open one or all of his winter boxes. Both choices end in Open, which opens the
 * ChristmasOpenBox panel, hands it the number of openings and closes this one. No ticket is spent
 * here, since ChristmasOpenBox takes one for each box as it goes.
 */
namespace Grimlet.Game;

/// <summary>Shows how many winter boxes the player holds, and opens one or all of them.</summary>
public sealed class HD_ChristmasGiftBagOpen : BaseUi
{
    private const int TipNoBox = 5905;

    [Bind] private Button m_BtnOpen = null!, m_BtnOpenAll = null!, m_BtnOpenGray = null!, m_BtnOpenAllGray = null!, m_BtnC = null!;
    [Bind] private Text m_NumTxt = null!;

    private static int Boxes => (int)GameItemFactory.GetInstance().GetItem(SpecialItemIdConstVal.RANDOM_PACKAGE);

    protected override void InitOnceInfo()
    {
        m_BtnOpen.OnClick(OpenOneBox);
        m_BtnOpenGray.OnClick(OpenOneBox);
        m_BtnOpenAll.OnClick(OpenAllBox);
        m_BtnOpenAllGray.OnClick(OpenAllBox);
        m_BtnC.OnClick(TouchClose);

        m_BtnOpen.Node.Active = m_BtnOpenAll.Node.Active = Boxes > 0;
        // The gray buttons share the handlers of the coloured ones, so a tap without a box still
        // reaches the check in Open and gets the tip.
        m_BtnOpenGray.Node.Active = m_BtnOpenAllGray.Node.Active = Boxes <= 0;
        m_NumTxt.Value = $"{Boxes}";
        m_NumTxt.Node.Active = Boxes > 1;
    }

    private void OpenOneBox() => Open(1);

    private void OpenAllBox() => Open(Boxes);

    private void Open(int times)
    {
        if (Boxes <= 0)
        {
            FloatingTip.Show(TipNoBox);
            return;
        }

        Panels.OpenPanel(Wndid.ChristmasOpenBox);
        Panels.GetOpenPanelCompent<ChristmasOpenBox>(Wndid.ChristmasOpenBox)?.SetOpenTimes(times);
        TouchClose();
    }
}
