namespace Grimlet.Game;

/// <summary>Answers as soon as the pointer comes over it, so that one sweep gathers many drops.</summary>
public sealed class CampResClick : Widget, IHoverHandler
{
    public Action? RespondClick { get; set; }

    void IHoverHandler.OnPointerEnter(in PointerEvent pointer) => RespondClick?.Invoke();

    void IHoverHandler.OnPointerExit(in PointerEvent pointer)
    {
    }
}
