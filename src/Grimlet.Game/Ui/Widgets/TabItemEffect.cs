namespace Grimlet.Game;

/// <summary>What a <see cref="TabItemEffect"/> changes when its tab is chosen.</summary>
public enum eTabItemEffectType
{
    AnchoredPosition,
    Scale,
    ActiveOnStart,
    ActiveOnEnd,
    EnableOnStart,
    EnableOnEnd,
    ColorOnGraphic,
    ColorOnCanvasRenderer,
}

/// <summary>One property that follows its tab. Switches count as on where x is above a half.</summary>
public sealed class TabItemEffect
{
    public eTabItemEffectType m_ItemEffectType;

    /// <summary>The node whose rectangle, scale, activity or graphic changes.</summary>
    public Node? target;

    /// <summary>What the two enabling types switch.</summary>
    public Component? component;

    /// <summary>
    /// The value while the selected tab lies to the right, while this tab is selected, and while the selected one lies to the left.
    /// </summary>
    public Vector4 valueLeft, valueHighlight, valueRight;

    public bool ActsAtStart => m_ItemEffectType is eTabItemEffectType.ActiveOnStart or eTabItemEffectType.EnableOnStart;

    public Vector4 Current => m_ItemEffectType switch
    {
        eTabItemEffectType.AnchoredPosition => new Vector4(target?.Get<UiRect>()?.AnchoredPosition ?? default, 0f, 0f),
        eTabItemEffectType.Scale => new Vector4(target?.LocalScale ?? default, 0f),
        eTabItemEffectType.ColorOnGraphic or eTabItemEffectType.ColorOnCanvasRenderer =>
            target?.Get<Graphic>()?.Color.ToVector() ?? default,
        _ => default,
    };

    public void ApplyEffectValue(Vector4 value, bool ended)
    {
        switch (m_ItemEffectType)
        {
            case eTabItemEffectType.AnchoredPosition:
                target?.Get<UiRect>()?.AnchoredPosition = value.AsVector2();
                break;
            case eTabItemEffectType.Scale:
                target?.LocalScale = value.AsVector3();
                break;
            case eTabItemEffectType.ActiveOnStart or eTabItemEffectType.ActiveOnEnd when ended:
                target?.Active = value.X > 0.5f;
                break;
            case eTabItemEffectType.EnableOnStart or eTabItemEffectType.EnableOnEnd when ended:
                component?.Enabled = value.X > 0.5f;
                break;
            case eTabItemEffectType.ColorOnGraphic or eTabItemEffectType.ColorOnCanvasRenderer:
                target?.Get<Graphic>()?.Color = Color.FromVector(value);
                break;
        }
    }
}
