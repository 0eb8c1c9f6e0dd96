namespace Grimlet.Game;

/// <summary>Lives while the player watches an activity from close by, and offers the way back.</summary>
public sealed class CampViewBack : Widget
{
    [Bind] private Button m_Btn2 = null!;

    private BaseEyeAct m_BaseEyeAct = null!;
    private CampsiteUI m_CampUi = null!;

    /// <summary>Flies to the view; the back button shows on arrival.</summary>
    public void SetEyeAct(BaseEyeAct baseEyeAct, CampsiteUI campsiteUI)
    {
        m_BaseEyeAct = baseEyeAct;
        m_CampUi = campsiteUI;
        m_Btn2.OnClick(ClickBack);
        Fly(BaseEyeAct.TowardsNode, ToNodeCallBack);
    }

    private void ToNodeCallBack() => m_Btn2.Node.Active = true;

    private void ClickBack() => Fly(BaseEyeAct.TowardsHome, ToCameraCallBack);

    private void ToCameraCallBack()
    {
        m_CampUi.SetEyeNodeState(true);
        Node.Destroy();
    }

    private void Fly(int direction, Action arrived)
    {
        m_Btn2.Node.Active = false;
        m_BaseEyeAct.StartAct(direction, arrived);
    }
}
