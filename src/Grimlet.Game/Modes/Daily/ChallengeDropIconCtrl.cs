namespace Grimlet.Game;

/// <summary>Answers a press on its widget a moment after it begins, whether or not the finger is still down.</summary>
public sealed class ChallengeDropIconCtrl : Widget, IPressHandler
{
    private const float AnswerSeconds = 0.01f;

    private Action? m_PressCallBack;
    private bool m_Down;
    private float m_CurTime;

    public void Init(Action pressCallBack) => m_PressCallBack = pressCallBack;

    void IPressHandler.OnPointerDown(in PointerEvent pointer) => (m_Down, m_CurTime) = (true, 0f);

    void IPressHandler.OnPointerUp(in PointerEvent pointer)
    {
    }

    protected override void OnUpdate()
    {
        if (!m_Down)
            return;

        m_CurTime += Time.Delta;
        m_Down = m_CurTime <= AnswerSeconds;
        if (!m_Down)
            m_PressCallBack?.Invoke();
    }
}
