namespace Grimlet.Game;

/// <summary>On the hub's camp button: counts down a defence that was put off, and lets it go when the time is up.</summary>
public sealed class CampCountDown : Component
{
    private const float RefreshSeconds = 0.8f;
    private const int TipCampWrecked = 126215;

    [Bind("CampT")] private Text m_CountDownText = null!;

    private float m_CurTime;

    public void StartCoolDown() => Refresh();

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        if (m_CurTime >= RefreshSeconds)
            Refresh();
    }

    private void Refresh()
    {
        m_CurTime = 0f;

        // Repairing the lodge calls the attack off, and then nothing is counted down any more.
        if (Camp.GetCampWaitTime() <= 0)
        {
            Node.Active = false;
            return;
        }

        double remaining = Camp.GetSecondsToDefend();
        m_CountDownText.Value = WJMath.FormateTimePlus((int)Math.Ceiling(Math.Max(0, remaining)));
        if (remaining >= 0)
            return;

        Camp.AwayFromCampFight();
        FloatingTip.Show(TipCampWrecked);
        Node.Active = false;
    }
}
