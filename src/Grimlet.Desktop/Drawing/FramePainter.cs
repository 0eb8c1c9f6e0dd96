using System.Runtime.InteropServices;
using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>Turns a draw list into pixels in the window's back buffer.</summary>
internal sealed class FramePainter : IDisposable
{
    /// <summary>How far marks on the ground count as nearer, in world units: enough to lie on a kerb.</summary>
    private const float GroundLift = 0.35f;

    /// <summary>How far quads in the air count as nearer, so that the ground and the figure they belong to do not cut them.</summary>
    private const float AirLift = 0.6f;

    /// <summary>How far a model in the UI may reach in front of and behind the canvas, in screen units.</summary>
    private const float UiDepth = 4096;

    private readonly MeshPainter _meshes = new();
    private readonly QuadPainter _quads = new();
    private readonly Rehearsal _rehearsal;

    public FramePainter() => _rehearsal = new Rehearsal(_meshes, _quads);

    public void Paint(DrawList list, Viewport viewport, bool hasBars)
    {
        _quads.Refresh(list.Ui);

        // Clearing a whole buffer is far cheaper than clearing a part, so the first background doubles as the frame's clear.
        bool clearedByPass = !hasBars && list.Passes is [{ Background.A: > 0 }, ..];
        if (!clearedByPass)
            Gl.Clear(default);

        // Culling is on from the start, and would drop mirrored quads and clockwise rings until the first mesh has been drawn.
        Rlgl.DisableBackfaceCulling();
        Rlgl.Viewport(viewport.X, viewport.Y, viewport.Width, viewport.Height);
        if (hasBars)
            Clip(viewport, ScreenRect.Whole);

        bool depthIsClear = !clearedByPass;
        foreach (var pass in list.Passes)
        {
            if (pass.Background.A > 0)
                Gl.Clear(pass.Background);
            else if (!depthIsClear && pass.Meshes.Count + pass.Ground.QuadCount + pass.Air.QuadCount > 0)
                Gl.ClearDepth();
            Paint(pass);
            depthIsClear &= pass.Meshes.Count == 0;
        }

        if (!depthIsClear && !list.Ui.Meshes.IsEmpty)
            Gl.ClearDepth();
        Paint(list.Ui, viewport);

        _rehearsal.TryNext();
        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
        _meshes.EndFrame();
        _quads.EndFrame();
    }

    public void Dispose()
    {
        _meshes.Dispose();
        _quads.Dispose();
    }

    private static Matrix4x4 ScreenToClip(float depthScale = 0, float depth = 0) =>
        Matrix4x4.CreateScale(2f / Screen.Width, 2f / Screen.Height, depthScale) * Matrix4x4.CreateTranslation(-1, -1, depth);

    private static void Clip(Viewport viewport, ScreenRect clip)
    {
        clip = clip.Intersect(ScreenRect.Whole);
        var min = Vector2.Round(viewport.ToPixels(clip.Min));
        var size = Vector2.Max(Vector2.Round(viewport.ToPixels(clip.Max)) - min, Vector2.Zero);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)min.X, (int)min.Y, (int)size.X, (int)size.Y);
    }

    private void Paint(CameraPass pass)
    {
        var meshes = CollectionsMarshal.AsSpan(pass.Meshes);
        _meshes.Begin(pass.ViewProjection, pass.Light, pass.Eye, pass.Forward);
        _meshes.Draw(meshes, scenery: true);
        _quads.Draw(pass.Ground, pass.ViewProjection, depthTest: true, -pass.Forward * GroundLift);
        _meshes.Draw(meshes, scenery: false);
        _quads.Draw(pass.Air, pass.ViewProjection, depthTest: true, -pass.Forward * AirLift);
        _quads.Draw(pass.Overlay, pass.ViewProjection, depthTest: false);
        _quads.Draw(pass.Screen, ScreenToClip(), depthTest: false);
    }

    private void Paint(UiStream ui, Viewport viewport)
    {
        // Each run of models has a slice of the depth range to itself, nearer than the one before, which saves a clear each.
        int slices = 0;
        foreach (ref readonly var batch in ui.Batches)
            slices += batch.IsMeshes ? 1 : 0;

        int slice = 0;
        _quads.Begin(ui, ScreenToClip());
        foreach (ref readonly var batch in ui.Batches)
        {
            Clip(viewport, batch.Clip);
            if (!batch.IsMeshes)
            {
                Gl.SetDepth(test: false, write: false);
                _quads.Draw(batch);
                continue;
            }

            var toClip = ScreenToClip(1f / slices / UiDepth, 1 - (2f * slice++ + 1) / slices);
            var meshes = ui.Meshes.Slice(batch.First, batch.Count);
            _meshes.Begin(toClip, Light.Studio, Vector3.Zero, Vector3.UnitZ, batch.Paint.Grey);
            _meshes.Draw(meshes, scenery: true);
            _meshes.Draw(meshes, scenery: false);
        }
    }
}
