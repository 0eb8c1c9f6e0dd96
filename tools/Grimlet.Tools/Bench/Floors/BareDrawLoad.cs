/*
 * Copies the meshes, matrices and bones of one camera pass into Raylib when constructed, and Frame
 * then replays the same draws each time. Upload stores each vertex's bone number in its texture
 * coordinate, by which the vertex shader finds the bone in a uniform array. Construction and
 * drawing both need an open window with its graphics context.
 */
using System.Runtime.InteropServices;
using Raylib_cs;
using Mesh = Grimlet.Engine.Mesh;

namespace Grimlet.Tools;

/// <summary>The meshes of one frame, drawn over and over by plain Raylib calls with the least shader that skins and lights them.</summary>
internal sealed class BareDrawLoad : IDisposable
{
    /// <summary>
    /// A bone takes four entries, so the array has room for 48 bones, and bone 3 starts at entry
    /// 12. The rows from Rows become the columns of the mat4, which is the transpose that bone *
    /// position needs.
    /// </summary>
    private const string VertexShader = """
        #version 330
        in vec3 vertexPosition; in vec3 vertexNormal; in vec2 vertexTexCoord; in vec4 vertexColor;
        uniform mat4 mvp; uniform vec4 bones[192];
        out vec4 color;
        void main()
        {
            int i = int(vertexTexCoord.x) * 4;
            mat4 bone = mat4(bones[i], bones[i + 1], bones[i + 2], bones[i + 3]);
            color = vec4(vertexColor.rgb * (0.6 + 0.4 * max(0.0, -(mat3(bone) * vertexNormal).z)), 1.0);
            gl_Position = mvp * (bone * vec4(vertexPosition, 1.0));
        }
        """;

    private const string FragmentShader = """
        #version 330
        in vec4 color; out vec4 pixel;
        void main() { pixel = color; }
        """;

    private readonly (Raylib_cs.Mesh Mesh, Matrix4x4 Matrix, Vector4[] Bones)[] _draws;
    private readonly Matrix4x4 _viewProjection;
    private readonly Material _material = Raylib.LoadMaterialDefault();
    private readonly int _bonesLocation;

    public BareDrawLoad(CameraPass frame)
    {
        // Uploads each distinct mesh once, however many draws share it.
        var uploaded = frame.Meshes.Select(draw => draw.Mesh).Distinct().ToDictionary(mesh => mesh, Upload);
        // System.Numerics keeps a translation in the last row and Raylib in the last column, hence
        // the transposing here and for the view projection.
        _draws = [.. frame.Meshes.Select(draw => (uploaded[draw.Mesh], Matrix4x4.Transpose(draw.Matrix), Rows(draw.Bones.Span)))];
        _viewProjection = Matrix4x4.Transpose(frame.ViewProjection);
        _material.Shader = Raylib.LoadShaderFromMemory(VertexShader, FragmentShader);
        _bonesLocation = Raylib.GetShaderLocation(_material.Shader, "bones");
        Triangles = frame.Meshes.Sum(draw => draw.Mesh.TriangleCount);
    }

    public int Triangles { get; }

    public void Frame()
    {
        Raylib.BeginDrawing();
        // Set in every frame, because the engine's frames use the same window and may leave other
        // state behind.
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        // Holds view and projection in one, as no 3D mode is begun to supply a view.
        Rlgl.SetMatrixProjection(_viewProjection);
        foreach (var (mesh, matrix, bones) in _draws)
        {
            // The draws share one shader, so without this a mesh would take the pose of the draw
            // before it.
            Raylib.SetShaderValueV(_material.Shader, _bonesLocation, bones, ShaderUniformDataType.Vec4, bones.Length);
            Raylib.DrawMesh(mesh, _material, matrix);
        }

        Raylib.EndDrawing();
    }

    public void Dispose()
    {
        // Draws of the same mesh hold copies of one handle, which must be released only once.
        foreach (var draw in _draws.DistinctBy(draw => draw.Mesh.VaoId))
            Raylib.UnloadMesh(draw.Mesh);
        Raylib.UnloadMaterial(_material);
    }

    /// <summary>
    /// Gives four vectors to a matrix. A draw without bones gets one identity, so that bone 0
    /// leaves its vertices in place.
    /// </summary>
    private static Vector4[] Rows(ReadOnlySpan<Matrix4x4> bones) =>
        MemoryMarshal.Cast<Matrix4x4, Vector4>(bones.IsEmpty ? [Matrix4x4.Identity] : bones).ToArray();

    /// <summary>
    /// The mesh has no indices, so each three vertices in a row form a triangle. Reversed, 0 1 2
    /// and 3 4 5 become 5 4 3 and 2 1 0.
    /// </summary>
    private static Raylib_cs.Mesh Upload(Mesh source)
    {
        var mesh = new Raylib_cs.Mesh(source.Vertices.Length, source.TriangleCount);
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocTexCoords();
        mesh.AllocColors();

        // Backwards, which also turns each triangle's winding into OpenGL's.
        foreach (var (index, vertex) in source.Vertices.AsEnumerable().Reverse().Index())
        {
            mesh.VerticesAs<Vector3>()[index] = vertex.Position;
            mesh.NormalsAs<Vector3>()[index] = vertex.Normal;
            mesh.TexCoordsAs<Vector2>()[index] = new Vector2(vertex.Bone, 0);
            mesh.ColorsAs<Color32>()[index] = vertex.Color;
        }

        Raylib.UploadMesh(ref mesh, false);
        return mesh;
    }
}
