/*
 * Sorts mesh draws into passes by how they must blend and hide each other, and submits them with
 * one of two shader programs, rigid or skinned. Begin stores the view and light, which stay in
 * force until the next Begin; Draw then runs the passes. Each draw goes through Prepare, which
 * fills the shared uniforms and sets the culling, and then Submit, which sends them. Since the
 * uniforms are shared, a draw has to be submitted before another is prepared. EndFrame lets the
 * mesh cache free what has gone undrawn.
 */
using Raylib_cs;
using Mesh = Grimlet.Engine.Mesh;

namespace Grimlet.Desktop;

/// <summary>Draws lit meshes, rigid or skinned, with their tint, flash, outline and haze.</summary>
internal sealed class MeshPainter : IDisposable
{
    private const int CullFront = 0;
    private const int CullBack = 1;

    private readonly GpuCache<Mesh, GpuMesh> _meshes = new(mesh => new GpuMesh(mesh));
    private readonly SoftwareDriver _driver = new();
    private readonly ShaderProgram _rigid = new("mesh");
    private readonly ShaderProgram _skinned = new("mesh", "SKINNED", $"MAX_BONES {Mesh.MaxBones}");
    /// <summary>
    /// Uniforms belong to a program, so the haze colour has to be set in both.
    /// </summary>
    private readonly (ShaderProgram Program, int Location)[] _hazeUniforms;
    private readonly int _bonesLocation;
    private readonly Vector4[] _boneColumns = new Vector4[Mesh.MaxBones * 3];

    private Matrix4x4 _viewProjection;
    private Vector4 _hazePlane;
    private Uniforms _uniforms;

    public MeshPainter()
    {
        _hazeUniforms = [(_rigid, _rigid.Location("haze")), (_skinned, _skinned.Location("haze"))];
        _bonesLocation = _skinned.Location("bones");
    }

    /// <summary>Sets the view and the light of the draws that follow.</summary>
    public void Begin(in Matrix4x4 viewProjection, in Light light, Vector3 eye, Vector3 forward, bool grey = false)
    {
        _viewProjection = viewProjection;
        // The dot product with a point gives its haze: 0 at the start distance, 1 at the end. With
        // start 10 and end 30, a point 20 ahead of the eye gets 0.5. The minimum keeps equal
        // distances from dividing by zero.
        _hazePlane = new Vector4(forward, -Vector3.Dot(eye, forward) - light.HazeStart) / MathF.Max(light.HazeEnd - light.HazeStart, 0.01f);
        _uniforms.ToSunAndGrey = new Vector4(light.ToSun, grey ? 1 : 0);
        _uniforms.Sun = light.Sun.ToVector() * Light.SunStrength;
        _uniforms.Ambient = light.Ambient.ToVector();
        foreach (var (program, location) in _hazeUniforms)
        {
            program.Use();
            ShaderProgram.Set(location, [light.Haze.ToVector()]);
        }
    }

    /// <summary>Draws those of the meshes that are, or are not, scenery: plain ones that cover others, other plain ones, then those to blend.</summary>
    public void Draw(ReadOnlySpan<MeshDraw> draws, bool scenery)
    {
        Rlgl.EnableBackfaceCulling();
        DrawPlain(draws, scenery, covers: true);
        DrawPlain(draws, scenery, covers: false);
        // Blended draws come after the plain ones, in list order, and still test and write depth
        // as DrawPlain left it.
        Gl.SetBlend(Blend.Normal);
        foreach (ref readonly var draw in draws)
        {
            if (draw.IsScenery == scenery && !IsPlain(draw))
                DrawBlended(draw);
        }

        Rlgl.DisableBackfaceCulling();
    }

    public void EndFrame()
    {
        _meshes.EndFrame();
        _driver.EndFrame();
    }

    public void Dispose()
    {
        _meshes.Dispose();
        _rigid.Dispose();
        _skinned.Dispose();
    }

    /// <summary>
    /// Asking the cache uploads a mesh not seen before and marks it as drawn in this frame.
    /// </summary>
    private bool IsPlain(in MeshDraw draw) => draw.Tint.A >= 1 && draw.Outline.A <= 0 && !_meshes.Get(draw.Mesh).IsSeeThrough;

    private void DrawPlain(ReadOnlySpan<MeshDraw> draws, bool scenery, bool covers)
    {
        // The shapes ignore depth, so they must come before the meshes of their own group. Those
        // of the second group land on top of the covers already drawn, which is how a figure shows
        // through them.
        if (!scenery)
            DrawShapes(draws, covers);

        Gl.SetDepth(test: true, write: true);
        Gl.SetBlend(Blend.Opaque);
        foreach (ref readonly var draw in draws)
        {
            if (draw.IsScenery == scenery && draw.IsCover == covers && IsPlain(draw))
                Submit(Prepare(draw));
        }
    }

    /// <summary>
    /// Draws the shapes that show through, over all of the picture so far. The meshes themselves then cover whatever of them is in view.
    /// </summary>
    private void DrawShapes(ReadOnlySpan<MeshDraw> draws, bool covers)
    {
        Gl.SetDepth(test: false, write: false);
        Gl.SetBlend(Blend.Normal);
        foreach (ref readonly var draw in draws)
        {
            if (draw.ShowThrough.A > 0 && draw.IsCover == covers && IsPlain(draw))
                Submit(Prepare(draw with { Tint = draw.ShowThrough, Flash = draw.ShowThrough, IgnoresHaze = true }));
        }
    }

    private void DrawBlended(in MeshDraw draw)
    {
        if (draw.Outline.A > 0)
            DrawOutline(draw);

        // Prepared only after the outline, which overwrites the shared uniforms, program and
        // culling.
        var prepared = Prepare(draw);

        // With its depth laid down first, a fading figure shows its nearest surface only, not its own insides.
        if (draw.Tint.A < 1)
        {
            Gl.WriteColor(false);
            // Both submissions use the same uniforms, so the second meets exactly the depths that
            // the first laid down.
            Submit(prepared);
            Gl.WriteColor(true);
        }

        Submit(prepared);
    }

    /// <summary>The hull leaves no depth, so the mesh itself then covers all of it but the rim.</summary>
    private void DrawOutline(in MeshDraw draw)
    {
        Gl.SetDepth(test: true, write: false);
        // The rim fades with its mesh: an outline alpha of 0.8 and a tint alpha of 0.5 give 0.4.
        Submit(Prepare(draw with { Mesh = draw.Mesh.Hull, Tint = draw.Outline.WithAlpha(draw.Outline.A * draw.Tint.A), Flash = default }));
        Gl.SetDepth(test: true, write: true);
    }

    private Prepared Prepare(in MeshDraw draw)
    {
        var mesh = _meshes.Get(draw.Mesh);
        var program = draw.Bones.IsEmpty ? _rigid : _skinned;
        program.Use();
        // The bones go to the program in use, so it has to be chosen before.
        if (!draw.Bones.IsEmpty)
            SetBones(draw.Bones.Span);

        var matrix = draw.Matrix;
        _uniforms.ToClip = matrix * _viewProjection;
        (_uniforms.WorldX, _uniforms.WorldY, _uniforms.WorldZ) = (matrix.X, matrix.Y, matrix.Z);
        // Brings the plane into the mesh's own space, where untransformed positions can be
        // measured against it. A zero plane gives no haze anywhere.
        _uniforms.HazePlane = draw.IgnoresHaze ? default : Vector4.Transform(_hazePlane, Matrix4x4.Transpose(matrix));
        _uniforms.Tint = draw.Tint.ToVector();
        _uniforms.Flash = draw.Flash.ToVector();
        // A mirroring matrix, such as a scale of -1 along one axis, has a negative determinant and
        // reverses the winding, so the other side must be culled.
        Rlgl.SetCullFace(matrix.GetDeterminant() < 0 ? CullFront : CullBack);
        return new Prepared(mesh, program);
    }

    /// <summary>
    /// Sends three vectors a bone, leaving out the matrix's last column, which is 0, 0, 0, 1 for an
    /// affine transform. Bones beyond the shader's limit are ignored.
    /// </summary>
    private void SetBones(ReadOnlySpan<Matrix4x4> bones)
    {
        int count = Math.Min(bones.Length, Mesh.MaxBones);
        for (int bone = 0; bone < count; bone++)
        {
            var columns = Matrix4x4.Transpose(bones[bone]);
            (_boneColumns[bone * 3], _boneColumns[bone * 3 + 1], _boneColumns[bone * 3 + 2]) = (columns.X, columns.Y, columns.Z);
        }

        ShaderProgram.Set(_bonesLocation, _boneColumns.AsSpan(0, count * 3));
    }

    private void Submit(Prepared prepared)
    {
        ShaderProgram.SetBlock(prepared.Program.Data, _uniforms);
        prepared.Mesh.Draw();
        _driver.Count(prepared.Mesh.TriangleCount);
    }

    private readonly record struct Prepared(GpuMesh Mesh, ShaderProgram Program);

    /// <summary>The <c>data</c> array of mesh.vert.</summary>
    private struct Uniforms
    {
        /// <summary>
        /// The block is sent as it lies in memory, so the order of the fields must match the
        /// shader's array: four vectors for this matrix, then nine more.
        /// </summary>
        public Matrix4x4 ToClip;
        public Vector4 WorldX;
        public Vector4 WorldY;
        public Vector4 WorldZ;
        public Vector4 ToSunAndGrey;
        public Vector4 Sun;
        public Vector4 Ambient;
        public Vector4 HazePlane;
        public Vector4 Tint;
        public Vector4 Flash;
    }
}
