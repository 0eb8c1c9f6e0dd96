namespace Grimlet.Engine;

/// <summary>A model or effect that takes its turn in a canvas's draw order when it sits below one.</summary>
public interface IUiDrawable
{
    /// <param name="ui">The stream to add to, with its clip already set.</param>
    /// <param name="worldToScreen">From the world to screen units; it scales z as it does x and y.</param>
    /// <param name="alpha">The opacity that the groups above hand down.</param>
    void DrawInUi(UiStream ui, in Matrix4x4 worldToScreen, float alpha);
}

/// <summary>Marks the component at the root of a canvas: cameras leave the renderers below it for the canvas to draw.</summary>
public interface IUiSurface;
