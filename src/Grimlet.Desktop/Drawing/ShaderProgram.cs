using System.Runtime.InteropServices;
using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>One variant of an embedded pair of shaders. Every uniform is a vec4 or an array of them.</summary>
internal sealed class ShaderProgram : IDisposable
{
    private readonly Shader _shader;

    public ShaderProgram(string name, params string[] defines)
    {
        string header = "#version 330\n" + string.Concat(defines.Select(define => $"#define {define}\n"));
        _shader = Raylib.LoadShaderFromMemory(header + Source(name + ".vert"), header + Source(name + ".frag"));
        if (_shader.Id == 0 || _shader.Id == Rlgl.GetShaderIdDefault())
            throw new WindowException($"the graphics driver cannot compile the '{name}' shader; OpenGL 3.3 is needed");
        Data = Location("data");
    }

    /// <summary>The location of the array that carries a draw's values.</summary>
    public int Data { get; }

    public static unsafe void Set(int location, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Rlgl.SetUniform(location, first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>Sets a vec4 array from a struct that is laid out like it.</summary>
    public static void SetBlock<T>(int location, in T values) where T : struct =>
        Set(location, MemoryMarshal.Cast<T, Vector4>(new ReadOnlySpan<T>(in values)));

    public int Location(string uniform) => Raylib.GetShaderLocation(_shader, uniform);

    public void Use() => Rlgl.EnableShader(_shader.Id);

    public void Dispose() => Raylib.UnloadShader(_shader);

    private static string Source(string file)
    {
        using var reader = new StreamReader(typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }
}
