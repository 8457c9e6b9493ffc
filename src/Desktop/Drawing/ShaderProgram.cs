/*
 * Builds one program for the graphics card from one GLSL file and sets its uniforms by name. The
 * constructor pastes in included files, puts the version and the defined words in front, and
 * compiles the text once for each stage. After that, Use must come before Slot or Set, because a
 * uniform goes to whichever program is in use.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// A shader from <c>assets/shaders</c>. One file has both stages: VERTEX is defined for the first, and VARYING marks what it passes on.
/// </summary>
sealed unsafe partial class ShaderProgram
{
    readonly uint id;
    readonly Dictionary<string, int> locations = [];

    /// <param name="definitions">Words for which the file asks with #ifdef.</param>
    public ShaderProgram(string folder, string name, params ReadOnlySpan<string> definitions)
    {
        string text = Including(folder, name + ".glsl");
        // GLSL wants #version before all other code, so the files themselves must not have one.
        string head = "#version 330\n" + string.Concat(definitions.ToArray().Select(word => $"#define {word}\n"));
        id = Load(head + "#define VERTEX\n#define VARYING out\n" + text, head + "#define VARYING in\n" + text);
        // After an error, raylib may return its default program instead of 0, so both count as
        // failure.
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new InvalidDataException($"The shader {name} has errors; the log says which.");
        Gl.ConnectBlock(id, "Frame"u8);
    }

    public void Use() => Rlgl.EnableShader(id);

    public void Slot(string name, int slot) => Rlgl.SetUniform(Location(name), &slot, (int)ShaderUniformDataType.Int, 1);

    public void Set(string name, Vector4 value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Rlgl.SetUniform(Location(name), first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    int Location(string name)
    {
        if (locations.TryGetValue(name, out int location))
            return location;
        nint text = Marshal.StringToCoTaskMemUTF8(name);
        // A name that the linked program doesn't use gives -1, which is remembered too. OpenGL
        // ignores values sent there.
        location = Rlgl.GetLocationUniform(id, (sbyte*)text);
        Marshal.FreeCoTaskMem(text);
        return locations[name] = location;
    }

    static uint Load(string vertex, string fragment)
    {
        nint first = Marshal.StringToCoTaskMemUTF8(vertex);
        nint second = Marshal.StringToCoTaskMemUTF8(fragment);
        uint program = Rlgl.LoadShaderCode((sbyte*)first, (sbyte*)second);
        Marshal.FreeCoTaskMem(first);
        Marshal.FreeCoTaskMem(second);
        return program;
    }

    /// <summary>
    /// Replace doesn't search the text that it inserts, hence the recursion. Files must not include
    /// each other in a circle.
    /// </summary>
    static string Including(string folder, string file) =>
        Include().Replace(File.ReadAllText(Path.Combine(folder, file)), match => Including(folder, match.Groups[1].Value));

    /// <summary>
    /// In .NET, $ matches before \n but not before \r\n, so these lines must end in \n alone.
    /// </summary>
    [GeneratedRegex("""^#include "([a-z]+\.glsl)"$""", RegexOptions.Multiline)]
    private static partial Regex Include();
}
