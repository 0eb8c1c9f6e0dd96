namespace Grimlet.Game;

/// <summary>Lives while the player watches an activity from close by, and offers the way back.</summary>
public sealed class CampViewBack : Widget
{
    [Bind] private Button m_Btn2 = null!;

    /// <summary>Flies to the view; the back button shows on arrival.</summary>
    public void SetEyeAct(BaseEyeAct baseEyeAct, CampsiteUI campsiteUI)
    {
        m_Btn2.OnClick(ClickBack);
        Fly(BaseEyeAct.TowardsNode, () => m_Btn2.Node.Active = true);

        void ClickBack() => Fly(BaseEyeAct.TowardsHome, () =>
        {
            campsiteUI.SetEyeNodeState(true);
            Node.Destroy();
        });

        void Fly(int direction, Action arrived)
        {
            m_Btn2.Node.Active = false;
            baseEyeAct.StartAct(direction, arrived);
        }
    }
}
