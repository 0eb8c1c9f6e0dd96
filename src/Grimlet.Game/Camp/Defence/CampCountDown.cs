namespace Grimlet.Game;

/// <summary>On the hub's camp button: counts down for how long a defence that was put off still waits.</summary>
public sealed class CampCountDown : Component
{
    private const float RefreshSeconds = 0.8f;

    [Bind("CampT")] private Text m_CountDownText = null!;

    private float m_CurTime;

    public void StartCoolDown() => Refresh();

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        if (m_CurTime >= RefreshSeconds)
            Refresh();
    }

    protected override void OnFocusChanged(bool focused) => Refresh();

    private void Refresh()
    {
        m_CurTime = 0f;

        // Repairing the lodge calls the attack off, too.
        Node.Active = Camp.CalcGetCampWaitState();
        double remaining = Camp.GetCampWaitTime() + GeneralSetting.Double(GeneralConfigConstVal.CAMP_WAITTIME) * 1000 - NowMills;
        m_CountDownText.Value = WJMath.FormateTimePlus((int)Math.Ceiling(Math.Max(0, remaining) / 1000));
    }
}
