namespace Grimlet.Game;

/// <summary>Tells a tap from a long press, and repeats the long press's action while it is held and still does something.</summary>
public sealed class OnButtonPressed : Widget, IPressHandler, IHoverHandler
{
    /// <summary>Seconds before a hold becomes a long press.</summary>
    [Tunable] private float m_PressTime = 0.3f;

    /// <summary>Seconds between repeats.</summary>
    [Tunable] private float m_EveryAction = 0.1f;

    private bool m_IsDown;
    private bool m_IsPress;
    private float m_HeldTime;

    public Action? m_ClickAction { get; set; }

    /// <summary>Returns whether it did something.</summary>
    public Func<bool>? m_PressAction { get; set; }

    void IPressHandler.OnPointerDown(in PointerEvent pointer) => m_IsDown = true;

    void IPressHandler.OnPointerUp(in PointerEvent pointer)
    {
        bool tapped = m_IsDown && !m_IsPress;
        LetGo();
        if (tapped)
            m_ClickAction?.Invoke();
    }

    void IPressHandler.OnPressCancelled(in PointerEvent pointer) => LetGo();

    void IHoverHandler.OnPointerEnter(in PointerEvent pointer)
    {
    }

    void IHoverHandler.OnPointerExit(in PointerEvent pointer) => LetGo();

    protected override void OnDisable() => LetGo();

    protected override void OnUpdate()
    {
        if (!m_IsDown)
            return;

        m_HeldTime += Time.Delta;
        if (m_HeldTime <= (m_IsPress ? m_EveryAction : m_PressTime))
            return;

        m_HeldTime = 0f;
        m_IsPress = true;
        m_IsDown = m_PressAction?.Invoke() == true;
    }

    private void LetGo()
    {
        m_HeldTime = 0f;
        m_IsDown = m_IsPress = false;
    }
}
