/*
 * Follows the pointer with two flags, held and inside, and shrinks the button while both are true.
 * Leaving while held springs it back, and returning shrinks it again. Both directions go through
 * Play, which stops the running tween first so that two never pull at the scale.
 */
namespace Grimlet.Game;

/// <summary>Shrinks a button while it is held and lets it spring back.</summary>
public sealed class ButtonCtrl : Widget, IPressHandler, IHoverHandler
{
    private const float PressedScale = 0.87f;
    private const float DownSeconds = 0.1f;
    private const float UpSeconds = 0.3f;

    private bool bDown;
    private bool bEnter;
    private Vector3 orginScale = Vector3.One;
    private Tween? m_Tween;

    /// <summary>
    /// Taken from the resting scale and not the current one, so quick presses do not add up: 1.2
    /// goes to 1.044 each time.
    /// </summary>
    public void PlayDown() => Play(orginScale * PressedScale, DownSeconds, Ease.OutQuad);

    public void PlayUp() => Play(orginScale, UpSeconds, Ease.OutElastic);

    void IPressHandler.OnPointerDown(in PointerEvent pointer)
    {
        bDown = bEnter = true;
        PlayDown();
    }

    void IPressHandler.OnPointerUp(in PointerEvent pointer)
    {
        // After an exit the spring back has already begun and must not restart.
        if (bEnter && bDown)
            PlayUp();
        bDown = false;
    }

    void IHoverHandler.OnPointerEnter(in PointerEvent pointer)
    {
        bEnter = true;
        if (bDown)
            PlayDown();
    }

    void IHoverHandler.OnPointerExit(in PointerEvent pointer)
    {
        bEnter = false;
        if (bDown)
            PlayUp();
    }

    protected override void OnStart() => orginScale = Node.LocalScale;

    private void Play(Vector3 scale, float seconds, Ease ease)
    {
        m_Tween?.Stop();
        m_Tween = Tween.Scale(Node, scale, seconds).Eased(ease);
    }
}
