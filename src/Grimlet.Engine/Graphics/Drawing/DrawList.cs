using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>One frame as the engine hands it to a host: the cameras' passes, then the UI. It is refilled every frame.</summary>
public sealed class DrawList
{
    private readonly List<CameraPass> _passes = [];
    private int _passCount;

    /// <summary>Output pixels to a screen unit: rasterise text and sprites at this scale and they are sharp.</summary>
    public float PixelScale { get; set; } = 0.5f;

    public ReadOnlySpan<CameraPass> Passes => CollectionsMarshal.AsSpan(_passes)[.._passCount];

    public UiStream Ui { get; } = new();

    public CameraPass AddPass()
    {
        if (_passCount == _passes.Count)
            _passes.Add(new CameraPass());
        return _passes[_passCount++];
    }

    public void Clear()
    {
        foreach (var pass in Passes)
            pass.Clear();
        _passCount = 0;
        Ui.Clear();
    }
}
